#pragma once

#include <initializer_list>
#include <optional>

#include "engine/data/DescribeRecords.h"
#include "engine/data/Record.h"
#include "server/state/Database.h"

namespace server {

/// What the database must know of a table. Every one stands in a list, so that a new state file gets them
/// all, and one that was written with other tables is known as such.
class TableLayout {
public:
    static QStringList AllStatements();  ///< that create the tables, in an order that never changes

protected:
    struct Column {
        QString name;
        QString type;
        bool isKey = false;       ///< part of the primary key
        bool isNumbered = false;  ///< the database finds a number for a row that has none
    };

    TableLayout(const char* name, QList<Column> columns, std::initializer_list<const char*> rules);

    int Insert(Database& database, const QVariantList& values, const QString& otherwise) const;
    void Update(Database& database, const QVariantList& values, const QStringList& changed) const;
    QSqlQuery Select(Database& database, const QString& rest, const QVariantList& values) const;

private:
    QString m_name;
    QList<Column> m_columns;
};

namespace detail {

QString ColumnName(std::string_view field);  // "owner_id" for ownerId

// clang-format off
/// A struct inside a row, whose fields are columns like any other. Lists and texts are one column each.
template <class T>
concept Part = std::is_aggregate_v<T> && !requires { std::tuple_size<T>::value; };
template <class T>
concept Number = std::is_arithmetic_v<T>;
template <class T>
concept Numbers = requires { requires Number<typename T::value_type>; } &&
                  !std::is_same_v<T, QString> && !std::is_same_v<T, QByteArray>;
// clang-format on

template <class T>
QVariant ToSql(const T& value) {
    if constexpr (std::is_enum_v<T>)
        return int(value);
    else if constexpr (std::is_floating_point_v<T>)
        return double(value);
    else if constexpr (Number<T>)
        return qint64(value);
    else if constexpr (std::is_same_v<T, QString>)
        return value.isNull() ? QString("") : value;  // Qt would write NULL
    else if constexpr (std::is_same_v<T, QByteArray>)
        return value;
    else if constexpr (std::is_same_v<T, QStringList>)
        return ToSql(value.join(','));
    else if constexpr (Numbers<T>) {
        QStringList texts;
        for (const auto number : value) texts << QString::number(number);
        return ToSql(texts);
    } else {
        return ToSql(QString::fromUtf8(engine::WriteRecord(value)));
    }
}

template <class T>
void FromSql(const QVariant& value, T& field) {
    if constexpr (std::is_enum_v<T> || Number<T>) {
        field = T(std::is_floating_point_v<T> ? value.toDouble() : value.toLongLong());
    } else if constexpr (std::is_same_v<T, QStringList>) {
        field = value.toString().split(',', Qt::SkipEmptyParts);
    } else if constexpr (Numbers<T>) {
        const QStringList texts = value.toString().split(',', Qt::SkipEmptyParts);
        if constexpr (requires { field.append(0); }) field.resize(texts.size());
        for (std::size_t i = 0; i < std::size_t(texts.size()); ++i)
            field[i] = typename T::value_type(texts[qsizetype(i)].toDouble());
    } else if constexpr (std::is_same_v<T, QString> || std::is_same_v<T, QByteArray>) {
        field = value.value<T>();
    } else {
        field = engine::ReadRecord<T>(value.toByteArray());
    }
}

template <class T>
constexpr const char* TypeInSql() {
    if (std::is_floating_point_v<T>) return "REAL";
    if (std::is_same_v<T, QByteArray>) return "BLOB";
    return std::is_enum_v<T> || Number<T> ? "INTEGER" : "TEXT";
}

/// Calls `use` with the name and the value of each column.
template <class Row, class Use>
void ForEachColumn(Row& row, Use&& use) {
    using Plain = std::remove_const_t<Row>;
    boost::pfr::for_each_field(row, [&](auto& field, auto index) {
        using Field = std::remove_cvref_t<decltype(field)>;
        if constexpr (Part<Field>)
            ForEachColumn(field, use);
        else
            use(engine::detail::KeyOf<engine::detail::FieldAddress{
                    &boost::pfr::get<index>(engine::detail::example<Plain>.record)}>(),
                field);
    });
}

}  // namespace detail

/// A table of the state file. The struct `Row` describes it: each field is a column, "owner_id" for ownerId.
/// What the struct can't say stands beside it:
///
///     const Table<Ticket> TicketTable{"tickets", {"id PRIMARY KEY", "owner_id REFERENCES accounts"}};
///     TicketTable.Insert(database, ticket);
///     TicketTable.Select(database, "WHERE owner_id = ? ORDER BY id", {accountId});
///
/// It is made before the program begins, so it must stand at namespace scope.
template <class Row>
class Table : public TableLayout {
public:
    /// A rule that begins with a column's name belongs to that column.
    Table(const char* name, std::initializer_list<const char*> rules) : TableLayout(name, Columns(), rules) {}

    /// Gives the new row's id, whichever the row had. `otherwise` says what to do with a row that is there
    /// already: "ON CONFLICT
    /// ...".
    int Insert(Database& database, const Row& row, const QString& otherwise = {}) const {
        return TableLayout::Insert(database, Values(row), otherwise);
    }
    /// The row keeps its id, if it has one.
    int Replace(Database& database, const Row& row) const { return Insert(database, row, "OR REPLACE"); }
    /// Writes these columns, or all, of the row with the same key.
    void Update(Database& database, const Row& row, const QStringList& changed = {}) const {
        TableLayout::Update(database, Values(row), changed);
    }

    /// `rest` follows "SELECT ... FROM" and the table's name.
    QList<Row> Select(Database& database, const QString& rest = {}, const QVariantList& values = {}) const {
        QList<Row> rows;
        for (QSqlQuery query = TableLayout::Select(database, rest, values); query.next();) {
            int column = 0;
            detail::ForEachColumn(rows.emplaceBack(), [&](std::string_view, auto& field) {
                detail::FromSql(query.value(column++), field);
            });
        }
        return rows;
    }
    std::optional<Row> First(Database& database, const QString& rest, const QVariantList& values = {}) const {
        const QList<Row> found = Select(database, rest, values);
        return found.isEmpty() ? std::nullopt : std::optional(found.first());
    }

private:
    static QList<Column> Columns() {
        QList<Column> columns;
        Row row{};
        detail::ForEachColumn(row, [&](std::string_view name, auto& field) {
            columns.append(
                {detail::ColumnName(name), detail::TypeInSql<std::remove_cvref_t<decltype(field)>>()});
        });
        return columns;
    }
    static QVariantList Values(const Row& row) {
        QVariantList values;
        detail::ForEachColumn(row,
                              [&](std::string_view, const auto& field) { values << detail::ToSql(field); });
        return values;
    }
};

}  // namespace server
