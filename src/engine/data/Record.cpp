/*
 * Fills plain structs from JSON and writes them back by walking a DataType, the run-time
 * description of a type, alongside untyped memory. ReadData hands the text to a Reader, which
 * first sets the optionals and then descends through Read and its helpers for records, lists and
 * maps; Write makes the same descent for output. Nothing checks the memory against its DataType,
 * so the two must belong together, as they do when the templates in Record.h pass them.
 */
#include "engine/data/Record.h"

#include <algorithm>
#include <limits>

#include "engine/data/Decimal.h"
#include "engine/data/JsonReading.h"
#include "engine/data/JsonWriter.h"

namespace engine {
namespace {

using Kind = DataType::Kind;
namespace ondemand = simdjson::ondemand;

std::byte* At(void* record, std::size_t offset) {
    return static_cast<std::byte*>(record) + offset;
}
const std::byte* At(const void* record, std::size_t offset) {
    return static_cast<const std::byte*>(record) + offset;
}

// Gives optionals a value before reading, nested ones included, because Read reaches into an
// optional without creating it. ReadList does the same for the elements it appends.
void SetOptionals(const DataType& type, void* data) {
    if (type.kind == Kind::Optional) {
        SetOptionals(type.element(), type.append(data));
    } else if (type.hasOptionals) {
        for (const auto& field : type.fields) SetOptionals(*field.type, At(data, field.offset));
    }
}

// A number with a fraction or exponent, or one too long for 64 bits, fails as an integer and is
// tried again as a double. For an int, 3.9 becomes 3 and 3000000000 becomes 2147483647; a text
// leaves the data as it was.
template <class Number>
void ReadWholeNumber(ondemand::value& value, void* data) {
    constexpr auto lowest = std::numeric_limits<Number>::min(), highest = std::numeric_limits<Number>::max();
    std::int64_t whole;
    double number;
    if (!value.get_int64().get(whole)) {
        *static_cast<Number*>(data) = static_cast<Number>(std::clamp<std::int64_t>(whole, lowest, highest));
    } else if (!value.get_double().get(number)) {
        // The highest qint64 rounds up to 2^63 as a double, which no longer fits, so the
        // comparison must be strict: a cast out of range is undefined. 1e19 therefore gives the
        // highest value.
        const bool fits = number > static_cast<double>(lowest) && number < static_cast<double>(highest);
        *static_cast<Number*>(data) = fits ? static_cast<Number>(number) : number < 0 ? lowest : highest;
    }
}

// Reads JSON into data of any type. Values of the wrong kind are passed over; the errors returned are those
// of a text that isn't JSON.
class Reader {
public:
    simdjson::error_code ReadDocument(ondemand::parser& parser, const simdjson::padded_string& text,
                                      const DataType& type, void* data) {
        ondemand::document document;
        if (const auto error = parser.iterate(text).get(document)) return error;
        ondemand::value root;
        if (const auto error = document.get_value().get(root)) return error;
        const auto wanted =
            type.kind == Kind::List ? ondemand::json_type::array : ondemand::json_type::object;
        // Further down, a wrong kind counts as success, so the root has to be checked here. This
        // also comes before SetOptionals, so that a wrong root leaves the data untouched.
        if (root.type().value_unsafe() != wanted) return simdjson::INCORRECT_TYPE;
        if (type.hasOptionals) SetOptionals(type, data);
        if (const auto error = Read(root, type, data)) return error;
        // Once the root is read, only the end of the text may follow: "{} 1" is refused.
        const bool isWhole = document.current_location().error() == simdjson::OUT_OF_BOUNDS;
        return isWhole ? simdjson::SUCCESS : simdjson::TRAILING_CONTENT;
    }

    // A scalar of the wrong kind still returns success and its field keeps its value; simdjson
    // skips what wasn't taken when the loop around it moves on.
    simdjson::error_code Read(ondemand::value value, const DataType& type, void* data) {
        switch (type.kind) {
            case Kind::Bool: {
                bool flag;
                if (!value.get_bool().get(flag)) *static_cast<bool*>(data) = flag;
                return simdjson::SUCCESS;
            }
            case Kind::Int:
                ReadWholeNumber<int>(value, data);
                return simdjson::SUCCESS;
            case Kind::Long:
                ReadWholeNumber<qint64>(value, data);
                return simdjson::SUCCESS;
            case Kind::Float: {
                // Casting a double beyond the range of float is undefined, so 1e39 is held at the
                // largest float.
                constexpr double most = std::numeric_limits<float>::max();
                double number;
                if (!value.get_double().get(number))
                    *static_cast<float*>(data) = static_cast<float>(std::clamp(number, -most, most));
                return simdjson::SUCCESS;
            }
            case Kind::Double: {
                double number;
                if (!value.get_double().get(number)) *static_cast<double*>(data) = number;
                return simdjson::SUCCESS;
            }
            case Kind::Decimal:
                // The double only proves that this is a number. The Decimal is made from the
                // digits in the text, so 0.1 doesn't pass through a binary fraction.
                if (double number; !value.get_double().get(number)) {
                    const std::string_view token = value.raw_json_token();
                    *static_cast<Decimal*>(data) =
                        Decimal::FromText(QString::fromLatin1(token.data(), token.size()));
                }
                return simdjson::SUCCESS;
            case Kind::Text:
                GetText(value, *static_cast<QString*>(data));
                return simdjson::SUCCESS;
            case Kind::TextMap:
                return ReadTextMap(value, *static_cast<QMap<QString, QString>*>(data));
            case Kind::Record:
                return ReadFields(value, type, data);
            case Kind::List:
                return ReadList(value, type, data);
            case Kind::Optional:
                // SetOptionals has already put a value at index 0. A null therefore doesn't unset
                // the optional.
                return Read(value, type.element(), const_cast<void*>(type.at(data, 0)));
        }
        return simdjson::SUCCESS;
    }

private:
    simdjson::error_code ReadFields(ondemand::value& value, const DataType& type, void* record) {
        ondemand::object object;
        if (const auto error = value.get_object().get(object)) return Passable(error);
        // The index of the field expected next. With fields id, name, lanes and a text that leaves
        // out name, "lanes" fails the quick comparison at 1, is found at 2, and 3 is expected
        // after it. A key written with escapes also fails that comparison and is found by its
        // unescaped text.
        std::size_t next = 0;
        for (auto member : object) {
            ondemand::raw_json_string key;
            if (const auto error = member.key().get(key)) return error;
            // Members mostly come in the order of the fields: then the key needn't be read at all.
            if (next == type.fields.size() || !key.unsafe_is_equal(type.fields[next].key)) {
                std::string_view text;
                if (const auto error = member.unescaped_key().get(text)) return error;
                const auto field =
                    std::find_if(type.fields.begin(), type.fields.end(),
                                 [text](const DataType::Field& each) { return each.key == text; });
                // An unknown key leaves `next` alone, so the key after it can still match at once.
                if (field == type.fields.end()) continue;
                next = field - type.fields.begin();
            }
            const DataType::Field& field = type.fields[next++];
            if (const auto error = Read(member.value(), *field.type, At(record, field.offset))) return error;
        }
        return simdjson::SUCCESS;
    }

    simdjson::error_code ReadList(ondemand::value& value, const DataType& type, void* list) {
        ondemand::array array;
        if (const auto error = value.get_array().get(array)) return Passable(error);
        const DataType& elementType = type.element();
        for (auto element : array) {
            ondemand::value item;
            if (const auto error = element.get(item)) return error;
            // Both limits are checked before the element is made. Going over either fails the
            // whole read instead of cutting the list short.
            if (type.count(list) == type.most || !CanAfford(elementType)) return simdjson::CAPACITY;
            void* data = type.append(list);
            if (elementType.hasOptionals) SetOptionals(elementType, data);
            if (const auto error = Read(item, elementType, data)) return error;
        }
        return simdjson::SUCCESS;
    }

    simdjson::error_code ReadTextMap(ondemand::value& value, QMap<QString, QString>& map) {
        ondemand::object object;
        if (const auto error = value.get_object().get(object)) return Passable(error);
        for (auto member : object) {
            std::string_view key;
            if (const auto error = member.unescaped_key().get(key)) return error;
            if (!CanAfford(DataTypeOf<QString>::Get())) return simdjson::CAPACITY;
            // The entry is made before its value is read, so a key stays in the map even when its
            // value is null.
            QString& text = map[QString::fromUtf8(key.data(), key.size())];
            if (const auto error = Read(member.value(), DataTypeOf<QString>::Get(), &text)) return error;
        }
        return simdjson::SUCCESS;
    }

    /// "{}" is short, and what it becomes may be long. No answer that is meant well comes near this.
    bool CanAfford(const DataType& element) {
        // The count runs over the whole document, since ReadData makes a new Reader for each. With
        // elements of 40 fields, 25000 are allowed in all and the next one fails; an element
        // without fields counts as one.
        constexpr std::size_t MostFields = 1'000'000;
        m_fields += std::max<std::size_t>(element.fields.size(), 1);
        return m_fields <= MostFields;
    }

    // Turns a wrong kind into success, so that the field is passed over. Other errors mean broken
    // JSON and end the read.
    static simdjson::error_code Passable(simdjson::error_code error) {
        return error == simdjson::INCORRECT_TYPE ? simdjson::SUCCESS : error;
    }

    std::size_t m_fields = 0;  ///< of all elements so far
};

void Write(JsonWriter& out, const DataType& type, const void* data) {
    switch (type.kind) {
        case Kind::Bool:
            return out.Value(*static_cast<const bool*>(data));
        case Kind::Int:
            return out.Value(*static_cast<const int*>(data));
        case Kind::Long:
            return out.Value(*static_cast<const qint64*>(data));
        case Kind::Float:
            return out.Value(*static_cast<const float*>(data));
        case Kind::Double:
            return out.Value(*static_cast<const double*>(data));
        case Kind::Decimal:
            return out.Value(*static_cast<const Decimal*>(data));
        case Kind::Text:
            return out.Value(*static_cast<const QString*>(data));
        // A QMap iterates in key order, so the output is sorted whatever order the entries were
        // added in.
        case Kind::TextMap: {
            const auto& map = *static_cast<const QMap<QString, QString>*>(data);
            out.BeginObject();
            for (auto entry = map.begin(); entry != map.end(); ++entry) {
                out.Key(entry.key());
                out.Value(entry.value());
            }
            return out.EndObject();
        }
        case Kind::Record:
            out.BeginObject();
            for (const auto& field : type.fields) {
                out.Key(field.key);
                Write(out, *field.type, At(data, field.offset));
            }
            return out.EndObject();
        case Kind::List:
            out.BeginArray();
            for (std::size_t i = 0; i < type.count(data); ++i) Write(out, type.element(), type.at(data, i));
            return out.EndArray();
        case Kind::Optional:
            return type.count(data) ? Write(out, type.element(), type.at(data, 0)) : out.Null();
    }
}

}  // namespace

bool ReadData(const QByteArray& json, const DataType& type, void* data, QString* error) {
    // Reusing the parser saves its buffers from being allocated anew. It serves one document at a
    // time, hence one for each thread.
    thread_local ondemand::parser parser;
    const simdjson::padded_string text(json.constData(), json.size());
    // A failure halfway leaves `data` partly filled, which is why TryReadRecord reads into a fresh
    // record. `error` is written only on failure.
    const auto problem = Reader().ReadDocument(parser, text, type, data);
    if (problem && error) *error = QString::fromLatin1(simdjson::error_message(problem));
    return !problem;
}

QByteArray WriteData(const DataType& type, const void* data) {
    JsonWriter out;
    Write(out, type, data);
    return out.Text();
}

}  // namespace engine
