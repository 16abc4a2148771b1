/*
 * Turns JSON text into a tree of variants and back. Parsing walks the text once, front to back,
 * and copies each value into a Json, so the tree needs neither the text nor the parser afterwards.
 * Reading a value as the wrong kind gives an empty or zero result instead of an error, which lets
 * lookups be chained without checks. Writing walks the tree again and leaves the commas to
 * JsonWriter.
 */
#include "engine/data/Json.h"

#include <cmath>

#include "engine/data/JsonReading.h"
#include "engine/data/JsonWriter.h"

namespace engine {

namespace ondemand = simdjson::ondemand;

// Builds the tree. The JSON library reports errors as exceptions here; Json::Parse catches them.
class JsonParser {
public:
    static Json Parse(const QByteArray& text) {
        // As the only element of a list, a lone number or text is read like everything else.
        const QByteArray list = '[' + text + ']';
        // The library reads past the end of the text and so wants padding behind it. Values are
        // read from this copy on demand, so it must outlive the document.
        const simdjson::padded_string padded(list.constData(), list.size());
        // Keeps its buffers from one call to the next. A parser serves one document at a time,
        // hence one for each thread.
        thread_local ondemand::parser parser;
        ondemand::document document = parser.iterate(padded);
        const Json parsed = JsonParser().Read(document.get_value(), 0);
        // The added brackets could be closed early by the text itself: "1] [2" leaves something
        // unread and fails here. "1,2" and an empty text are caught by the count of elements,
        // which must be one.
        const bool isWhole = document.current_location().error() == simdjson::OUT_OF_BOUNDS;
        if (!isWhole || parsed.Elements().size() != 1) throw simdjson::simdjson_error(simdjson::TAPE_ERROR);
        return parsed.Elements().first();
    }

private:
    // Bounds the recursion of Read, and with it the use of the stack. The added list is depth 0,
    // so the text's own value stands at depth 1.
    static constexpr int kDeepest = 500;
    static constexpr int kMost = 1'000'000;  // each takes fifty times the room of its digit in the text

    Json Read(ondemand::value value, int depth) {
        if (depth > kDeepest) throw simdjson::simdjson_error(simdjson::DEPTH_ERROR);
        if (++m_values > kMost) throw simdjson::simdjson_error(simdjson::CAPACITY);
        Json json;
        switch (value.type()) {
            case ondemand::json_type::null:
                // The type is told from the first letter alone. Without this check a misspelt word
                // such as "nope" would pass as null.
                if (!value.is_null()) throw simdjson::simdjson_error(simdjson::N_ATOM_ERROR);
                break;
            case ondemand::json_type::boolean:
                json.value_ = bool(value.get_bool());
                break;
            case ondemand::json_type::number: {
                // The token has to be taken before get_double moves on. The double only checks the
                // number; what is kept is the text, so 1.50 stays 1.50 and long numbers lose no
                // digits.
                const std::string_view token = value.raw_json_token();
                const double checked = value.get_double();
                if (std::isfinite(checked)) {
                    json.value_ = Json::Number{QByteArray(token.data(), token.size()).trimmed()};
                }
                break;
            }
            case ondemand::json_type::string: {
                QString text;
                GetText(value, text);
                json.value_ = text;
                break;
            }
            case ondemand::json_type::array: {
                QList<Json> elements;
                for (ondemand::value element : value.get_array()) {
                    elements.append(Read(element, depth + 1));
                }
                json.value_ = elements;
                break;
            }
            case ondemand::json_type::object: {
                QList<Json::Member> members;
                for (ondemand::field member : value.get_object()) {
                    const std::string_view key = member.unescaped_key();
                    // Reading goes forward only, so the key must be taken before its value; the
                    // braces guarantee this order. A repeated key is kept as a further member.
                    members.append(
                        {QString::fromUtf8(key.data(), key.size()), Read(member.value(), depth + 1)});
                }
                json.value_ = members;
                break;
            }
        }
        return json;
    }

    int m_values = 0;
};

Json Json::Parse(const QByteArray& text, QString* error) {
    try {
        return JsonParser::Parse(text);
    } catch (const simdjson::simdjson_error& problem) {
        if (error) *error = QString::fromLatin1(problem.what());
        return {};
    }
}

// Searches from the front, so the first of several equal keys wins. Anything but an object has no
// members and gives nullptr.
const Json* Json::Find(const QString& key) const {
    for (const Member& member : Members()) {
        if (member.key == key) return &member.value;
    }
    return nullptr;
}

const Json& Json::operator[](const QString& key) const {
    // One shared null stands in for a missing member, so that ["a"]["b"] works even without "a".
    static const Json null;
    const Json* found = Find(key);
    return found ? *found : null;
}

const QList<Json::Member>& Json::Members() const {
    static const QList<Member> none;
    const auto* members = std::get_if<QList<Member>>(&value_);
    return members ? *members : none;
}

const QList<Json>& Json::Elements() const {
    static const QList<Json> none;
    const auto* elements = std::get_if<QList<Json>>(&value_);
    return elements ? *elements : none;
}

QString Json::ToText() const {
    // Without this, null would come out as the word "null".
    if (IsNull()) return {};
    const auto* text = std::get_if<QString>(&value_);
    return text ? *text : QString::fromUtf8(Write());
}

double Json::ToDouble() const {
    const auto* number = std::get_if<Number>(&value_);
    return number ? number->text.toDouble() : 0;
}

qint64 Json::ToLong() const {
    const auto* number = std::get_if<Number>(&value_);
    if (!number) return 0;
    bool isWhole = false;
    // Whole numbers are read directly, since a double is exact only up to 2^53. Others, such as
    // 1.5e3, go through a double and lose their fraction: 2.7 gives 2.
    const qint64 whole = number->text.toLongLong(&isWhole);
    if (isWhole) return whole;
    const double value = number->text.toDouble();
    // The limit lies just below 2^63, beyond which the conversion would be undefined; such numbers
    // give 0.
    return std::abs(value) < 9e18 ? static_cast<qint64>(value) : 0;
}

bool Json::ToBool() const {
    const auto* flag = std::get_if<bool>(&value_);
    return flag && *flag;
}

QByteArray Json::Write() const {
    JsonWriter out;
    WriteTo(out);
    return out.Text();
}

void Json::WriteTo(JsonWriter& out) const {
    if (IsNull()) {
        out.Null();
    } else if (const auto* flag = std::get_if<bool>(&value_)) {
        out.Value(*flag);
    } else if (const auto* number = std::get_if<Number>(&value_)) {
        // Goes out unquoted and unchanged, as it was read.
        out.Raw(number->text.toStdString());
    } else if (const auto* text = std::get_if<QString>(&value_)) {
        out.Value(*text);
    } else if (IsArray()) {
        out.BeginArray();
        for (const Json& element : Elements()) element.WriteTo(out);
        out.EndArray();
    } else {
        out.BeginObject();
        for (const Member& member : Members()) {
            out.Key(member.key);
            member.value.WriteTo(out);
        }
        out.EndObject();
    }
}

}  // namespace engine
