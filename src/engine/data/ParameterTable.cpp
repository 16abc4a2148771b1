/*
 * Holds values of several kinds under text keys, in the order in which the keys were first added.
 * Lookups go through the entries one by one. Numbers are read by way of a value's text, so a text
 * "12.5" counts as a number too.
 */
#include "engine/data/ParameterTable.h"

#include <algorithm>
#include <limits>

#include "engine/data/NumberText.h"

namespace engine {
namespace {

auto HasKey(const QString& key) {
    // Holds the key by reference, so the result must not outlive it; the callers use it up at
    // once.
    return [&key](const ParameterTable::Entry& entry) { return entry.first == key; };
}

}  // namespace

QString ParameterValue::ToText() const {
    struct {
        QString operator()(std::monostate) const { return {}; }
        QString operator()(bool value) const {
            return value ? QStringLiteral("True") : QStringLiteral("False");
        }
        QString operator()(int value) const { return QString::number(value); }
        QString operator()(qint64 value) const { return QString::number(value); }
        QString operator()(double value) const { return NumberText(value); }
        QString operator()(const Decimal& value) const { return value.ToText(); }
        QString operator()(const QString& value) const { return value; }
    } text;
    return std::visit(text, value_);
}

double ParameterValue::ToDouble() const {
    return ToText().toDouble();
}

int ParameterValue::ToInt() const {
    using Int = std::numeric_limits<int>;
    const double value = ToDouble();
    // NaN fails both comparisons and gives 0, as does a number out of range, whose conversion
    // would be undefined. A fraction is cut off: 2.9 gives 2.
    return value >= Int::min() && value <= Int::max() ? static_cast<int>(value) : 0;
}

ParameterTable::ParameterTable(std::initializer_list<Entry> entries) {
    // A key listed twice keeps its first place and takes the last value.
    for (const auto& [key, value] : entries) (*this)[key] = value;
}

ParameterValue& ParameterTable::operator[](const QString& key) {
    const auto found = std::find_if(entries_.begin(), entries_.end(), HasKey(key));
    // A missing key is added at the end with an empty value, so even reading this way changes the
    // table; Value doesn't.
    return found != entries_.end() ? found->second : entries_.emplaceBack(key, ParameterValue()).second;
}

ParameterValue ParameterTable::Value(const QString& key) const {
    const auto found = std::find_if(entries_.begin(), entries_.end(), HasKey(key));
    return found != entries_.end() ? found->second : ParameterValue();
}

bool ParameterTable::Contains(const QString& key) const {
    return std::any_of(entries_.begin(), entries_.end(), HasKey(key));
}

void ParameterTable::Remove(const QString& key) {
    entries_.removeIf(HasKey(key));
}

}  // namespace engine
