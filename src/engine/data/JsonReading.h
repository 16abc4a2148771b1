#pragma once

#include <simdjson.h>

#include <QJsonArray>
#include <QJsonDocument>
#include <QString>

// What this folder's readers share; nothing outside of it needs to know the JSON library.
namespace engine {

/// Reads a JSON string; false when the value is of another kind.
inline bool GetText(simdjson::ondemand::value& value, QString& text) {
    std::string_view utf8;
    const auto error = value.get_string().get(utf8);
    if (error == simdjson::INCORRECT_TYPE) return false;
    if (error) {
        // Half an emoji, left by a server that cut a name; Qt reads it, the JSON library doesn't.
        const std::string_view token = value.raw_json_token();
        text = QJsonDocument::fromJson('[' + QByteArray(token.data(), token.size()) + ']')
                   .array()
                   .at(0)
                   .toString();
    } else {
        text = QString::fromUtf8(utf8.data(), utf8.size());
    }
    return true;
}

}  // namespace engine
