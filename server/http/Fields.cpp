/*
 * Turns the top level of a JSON object into a map of texts with simdjson's on-demand parser, which
 * lets numbers keep the spelling they were sent in.
 */
#include "server/http/Fields.h"

#include <simdjson.h>

namespace server {

namespace {

QString Text(std::string_view text) {
    return QString::fromUtf8(text.data(), qsizetype(text.size()));
}

QString TextOf(simdjson::ondemand::value value) {
    using Type = simdjson::ondemand::json_type;
    switch (value.type()) {
        case Type::string:
            return Text(value.get_string());
        case Type::null:
            return {};
        case Type::object:
        case Type::array:
            return Text(simdjson::to_json_string(value));
        default:
            // The raw token of a number or a boolean can bring the white space that follows it.
            return Text(value.raw_json_token()).trimmed();
    }
}

}  // namespace

QMap<QString, QString> ReadFields(const QByteArray& json) {
    QMap<QString, QString> fields;
    try {
        // simdjson reads a little past the end of its input, so it needs this padded copy.
        const simdjson::padded_string text(json.data(), std::size_t(json.size()));
        simdjson::ondemand::parser parser;
        auto document = parser.iterate(text);
        for (auto field : document.get_object()) {
            const QString name = Text(field.unescaped_key());
            fields.insert(name, TextOf(field.value()));
        }
    } catch (const simdjson::simdjson_error&) {
        // Fields read before the error are dropped too, so a broken body never counts as half a
        // request.
        return {};
    }
    return fields;
}

}  // namespace server
