#pragma once

#include <QByteArray>
#include <QString>
#include <string_view>

namespace engine {

class Decimal;

/// Writes compact JSON piece by piece and sets the commas itself.
class JsonWriter {
public:
    void BeginObject() { Open('{'); }
    void EndObject() { Close('}'); }
    void BeginArray() { Open('['); }
    void EndArray() { Close(']'); }

    void Key(const QString& key);
    void Key(std::string_view key);

    void Value(bool value);
    void Value(int value);
    void Value(qint64 value);
    void Value(float value);
    void Value(double value);
    void Value(const Decimal& value);
    void Value(const QString& text);
    void Null() { Raw("null"); }
    /// A value that is JSON already.
    void Raw(std::string_view json);

    const QByteArray& Text() const { return text_; }

private:
    void Open(char bracket);
    void Close(char bracket);

    QByteArray text_;
    bool needsComma_ = false;
};

/// The text as a JSON string, in quotation marks and escaped.
QByteArray JsonString(const QString& text);

}  // namespace engine
