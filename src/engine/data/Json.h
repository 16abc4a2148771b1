#pragma once

#include <QByteArray>
#include <QList>
#include <QString>
#include <variant>

namespace engine {

class JsonWriter;

/// A JSON text as a tree, for texts whose shape isn't known beforehand. It keeps the order of the members and
/// the exact text of every number, so that any part can be written again as it came:
///
///     const QByteArray data = Json::Parse(answer)["data"].Write();
class Json {
public:
    struct Member;

    /// Null.
    Json() = default;
    /// A text that isn't JSON gives null, and `error` says why.
    static Json Parse(const QByteArray& text, QString* error = nullptr);

    bool IsNull() const { return value_.index() == 0; }
    bool IsText() const { return std::holds_alternative<QString>(value_); }
    bool IsArray() const { return std::holds_alternative<QList<Json>>(value_); }
    bool IsObject() const { return std::holds_alternative<QList<Member>>(value_); }

    /// The member with this key; null when there is none.
    const Json& operator[](const QString& key) const;
    bool Contains(const QString& key) const { return Find(key) != nullptr; }
    /// Empty for anything but an object or an array.
    const QList<Member>& Members() const;
    const QList<Json>& Elements() const;

    /// A text as it is, a number or bool as written, anything else as JSON; null is empty.
    QString ToText() const;
    /// 0 or false when the value is of another kind.
    double ToDouble() const;
    qint64 ToLong() const;
    bool ToBool() const;

    /// Compact JSON.
    QByteArray Write() const;

private:
    struct Number {
        QByteArray text;
    };
    using Value = std::variant<std::monostate, bool, Number, QString, QList<Json>, QList<Member>>;
    friend class JsonParser;

    const Json* Find(const QString& key) const;
    void WriteTo(JsonWriter& out) const;

    Value value_;
};

struct Json::Member {
    QString key;
    Json value;
};

}  // namespace engine
