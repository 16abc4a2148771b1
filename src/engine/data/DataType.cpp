/*
 * Supplies the type tables that the reader and the writer of records work from. Plain types get a
 * table holding just their kind, built at first use; a record's table is worked out from the
 * addresses of the fields in a sample record.
 */
#include "engine/data/DataType.h"

using TextMap = QMap<QString, QString>;

// The type must be a single name: the comma in QMap<QString, QString> would split it into two
// macro arguments, hence TextMap.
#define TROVENNA_PLAIN_TYPE(type, typeKind)                            \
    template <>                                                        \
    const engine::DataType& engine::DataTypeOf<type>::Get() {          \
        static const DataType table{.kind = DataType::Kind::typeKind}; \
        return table;                                                  \
    }

TROVENNA_PLAIN_TYPE(bool, Bool)
TROVENNA_PLAIN_TYPE(int, Int)
TROVENNA_PLAIN_TYPE(qint64, Long)
TROVENNA_PLAIN_TYPE(engine::UnixSeconds, Long)
TROVENNA_PLAIN_TYPE(float, Float)
TROVENNA_PLAIN_TYPE(double, Double)
TROVENNA_PLAIN_TYPE(engine::Decimal, Decimal)
TROVENNA_PLAIN_TYPE(QString, Text)
TROVENNA_PLAIN_TYPE(TextMap, TextMap)

engine::DataType engine::DataType::OfRecord(const void* record, const std::vector<FieldPlace>& fields) {
    DataType type{.kind = Kind::Record};
    for (const FieldPlace& field : fields) {
        // The distance in bytes holds for every record of the type: a field at 1008 in a record at
        // 1000 has offset 8.
        const auto offset = static_cast<const char*>(field.place) - static_cast<const char*>(record);
        type.fields.push_back({field.key, static_cast<std::size_t>(offset), &field.type()});
        type.hasOptionals |= field.type().hasOptionals;
    }
    return type;
}
