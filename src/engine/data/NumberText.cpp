/*
 * Turns numbers into text in two ways: the shortest form that reads back the same, and a rounded
 * form for display. The display form goes through Decimal, which does the rounding.
 */
#include "engine/data/NumberText.h"

#include <charconv>
#include <cmath>

namespace engine {
namespace {

template <class Number>
QString ShortestText(Number value) {
    const Number size = std::abs(value);
    // Bounds the length for the buffer, as 1e300 written out would need 301 characters. Zero is
    // left out of the test for small numbers and stays "0".
    const bool needsExponent = size != 0 && (size < Number(1e-6) || size >= Number(1e21));
    char text[64];
    const auto end = std::to_chars(std::begin(text), std::end(text), value,
                                   needsExponent ? std::chars_format::scientific : std::chars_format::fixed);
    return QString::fromLatin1(text, end.ptr - text);
}

}  // namespace

QString NumberText(double value) {
    return ShortestText(value);
}

QString NumberText(float value) {
    return ShortestText(value);
}

QString ShortNumberText(const Decimal& value, int mostDecimals, Thousands thousands) {
    // Rounding comes first because it can make new zeros: 1.999 to two decimals is 2.00, then "2".
    const Decimal rounded = value.Round(mostDecimals).Trimmed();
    return thousands == Thousands::Grouped ? GroupedText(rounded) : rounded.ToText();
}

QString ShortNumberText(double value, int mostDecimals, Thousands thousands) {
    return ShortNumberText(Decimal::FromDouble(value), mostDecimals, thousands);
}

QString GroupedText(const Decimal& value) {
    QString text = value.ToText();
    const qsizetype point = text.indexOf(u'.');
    const qsizetype firstDigit = text.startsWith(u'-') ? 1 : 0;
    // Works from right to left, so an insertion doesn't shift the places still to come. Stopping
    // at the first digit keeps "-123" from becoming "-,123".
    for (qsizetype at = (point < 0 ? text.size() : point) - 3; at > firstDigit; at -= 3)
        text.insert(at, u',');
    return text;
}

QString TwoDigits(qint64 value) {
    return QStringLiteral("%1").arg(value, 2, 10, QLatin1Char('0'));
}

}  // namespace engine
