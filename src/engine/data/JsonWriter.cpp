/*
 * Appends JSON to a single byte array, with one flag that tells whether the next piece needs a
 * comma before it. Keys, values and opening brackets all pass through Raw, which reads and sets
 * that flag. The caller keeps the order: a key before each value in an object, and an end for each
 * beginning.
 */
#include "engine/data/JsonWriter.h"

#include <cmath>

#include "engine/data/Decimal.h"
#include "engine/data/NumberText.h"

namespace engine {

void JsonWriter::Key(const QString& key) {
    Raw(JsonString(key).toStdString());
    text_ += ':';
    // The value belongs right behind the colon, so the comma that Raw has just asked for is called
    // off.
    needsComma_ = false;
}

void JsonWriter::Key(std::string_view key) {
    Key(QString::fromUtf8(key.data(), key.size()));
}

void JsonWriter::Value(bool value) {
    Raw(value ? "true" : "false");
}

void JsonWriter::Value(int value) {
    Value(qint64{value});
}

void JsonWriter::Value(qint64 value) {
    Raw(std::to_string(value));
}

// JSON has no word for NaN and infinity.
void JsonWriter::Value(float value) {
    if (std::isfinite(value))
        Raw(NumberText(value).toStdString());
    else
        Null();
}

void JsonWriter::Value(double value) {
    if (std::isfinite(value))
        Raw(NumberText(value).toStdString());
    else
        Null();
}

void JsonWriter::Value(const Decimal& value) {
    // Written from its digits and not through a double, so 1234.50 keeps its last zero.
    Raw(value.ToText().toStdString());
}

void JsonWriter::Value(const QString& text) {
    Raw(JsonString(text).toStdString());
}

void JsonWriter::Raw(std::string_view json) {
    if (needsComma_) text_ += ',';
    text_.append(json.data(), json.size());
    needsComma_ = true;
}

void JsonWriter::Open(char bracket) {
    Raw({&bracket, 1});
    needsComma_ = false;
}

void JsonWriter::Close(char bracket) {
    // Goes around Raw, as no comma may stand before a closing bracket. The closed list or object
    // is itself a value, so whatever follows needs one.
    text_ += bracket;
    needsComma_ = true;
}

QByteArray JsonString(const QString& text) {
    QByteArray json = "\"";
    for (const char letter : text.toUtf8()) {
        switch (letter) {
            case '"':
                json += "\\\"";
                break;
            case '\\':
                json += "\\\\";
                break;
            case '\n':
                json += "\\n";
                break;
            case '\r':
                json += "\\r";
                break;
            case '\t':
                json += "\\t";
                break;
            default:
                // Bytes of letters beyond ASCII are negative where char is signed. Without the
                // cast they would be taken for control characters.
                if (static_cast<unsigned char>(letter) < 0x20) {
                    json += "\\u00" + QByteArray::number(letter, 16).rightJustified(2, '0');
                } else {
                    json += letter;
                }
        }
    }
    return json + '"';
}

}  // namespace engine
