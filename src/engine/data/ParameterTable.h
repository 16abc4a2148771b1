#pragma once

#include <QList>
#include <QString>
#include <concepts>
#include <initializer_list>
#include <type_traits>
#include <utility>
#include <variant>

#include "engine/data/Decimal.h"
#include "engine/data/EnumNames.h"

namespace engine {

/// A value for a request: a number, a text, a bool, an enumeration's value (kept as its name), or nothing.
class ParameterValue {
public:
    ParameterValue() = default;
    ParameterValue(int value) : value_(value) {}
    ParameterValue(qint64 value) : value_(value) {}
    ParameterValue(double value) : value_(value) {}
    ParameterValue(const Decimal& value) : value_(value) {}
    ParameterValue(const QString& value) : value_(value) {}
    ParameterValue(QLatin1String value) : value_(QString(value)) {}
    ParameterValue(const char* value) : value_(QString::fromUtf8(value)) {}
    ParameterValue(std::same_as<bool> auto value) : value_(value) {}
    template <class Enum>
        requires std::is_enum_v<Enum>
    ParameterValue(Enum value) : value_(EnumName(value)) {}

    bool IsNone() const { return value_.index() == 0; }
    bool IsBool() const { return std::holds_alternative<bool>(value_); }
    /// "1.5", "True", "Bolt"; nothing gives an empty text.
    QString ToText() const;
    /// The number, also of a text that holds one; 0 for anything else.
    double ToDouble() const;
    int ToInt() const;
    bool ToBool() const { return IsBool() && std::get<bool>(value_); }

private:
    std::variant<std::monostate, int, qint64, double, Decimal, bool, QString> value_;
};

/// The parameters of a request, in the order in which their keys were first set:
///
///     ParameterTable filter{{"page", 1}, {"type", RaceType::FREE}};
///     filter["page"] = 2;
class ParameterTable {
public:
    using Entry = std::pair<QString, ParameterValue>;

    ParameterTable() = default;
    ParameterTable(std::initializer_list<Entry> entries);

    /// The value under the key, which is added at the end when it is new.
    ParameterValue& operator[](const QString& key);
    /// The value under the key, or nothing.
    ParameterValue Value(const QString& key) const;
    bool Contains(const QString& key) const;
    void Remove(const QString& key);
    void Clear() { entries_.clear(); }

    bool IsEmpty() const { return entries_.isEmpty(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

private:
    QList<Entry> entries_;
};

}  // namespace engine
