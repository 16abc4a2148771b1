/*
 * Does decimal arithmetic on a 128-bit integer and a count of decimals, so 12.50 is held as 1250
 * with scale 2. Results that may be too long or too fine go through the private constructor, which
 * rounds them to 28 digits and caps them. The other methods rely on that limit for the headroom in
 * their intermediate steps. Doubles pass through text in both directions.
 */
#include "engine/data/Decimal.h"

#include <QRegularExpression>
#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr int kMostDigits = 28;

__int128 PowerOfTen(int exponent) {
    __int128 power = 1;
    for (; exponent > 0; --exponent) power *= 10;
    return power;
}

__int128 Magnitude(__int128 digits) {
    return digits < 0 ? -digits : digits;
}

// Drops the last digits; a half goes away from zero.
__int128 DropDigits(__int128 digits, int count) {
    const __int128 unit = PowerOfTen(count);
    return (digits + (digits < 0 ? -unit : unit) / 2) / unit;
}

}  // namespace

// Takes as many digits as the type holds and keeps those that a decimal may have.
Decimal::Decimal(Digits digits, int scale) : digits_(digits), scale_(scale) {
    static const Digits limit = PowerOfTen(kMostDigits);
    while (scale_ > 0 && (scale_ > kMostDigits || Magnitude(digits_) >= limit)) {
        digits_ = DropDigits(digits_, 1);
        --scale_;
    }
    // With no decimals left to give up, a number that is still too large becomes the largest one
    // of its sign.
    digits_ = std::clamp(digits_, 1 - limit, limit - 1);
}

Decimal Decimal::FromDouble(double value) {
    return std::isfinite(value) ? FromText(QString::number(value, 'g', 15)) : Decimal();
}

Decimal Decimal::FromText(const QString& text) {
    static const QRegularExpression form(
        QStringLiteral("^\\s*([+-]?)0*([0-9]*)\\.?([0-9]*)(?:[eE]([+-]?[0-9]{1,3}))?\\s*$"));
    const auto parts = form.match(text);
    if (!parts.hasMatch()) return {};

    // "-12.50" gives the digits 1250 and scale 2. "1.5e3" gives 15 and scale 1 - 3 = -2, which the
    // next step turns into 1500 and scale 0.
    QString digits = parts.captured(2) + parts.captured(3);
    int scale = parts.captured(3).size() - parts.captured(4).toInt();
    if (scale < 0) {
        digits += QString(-scale, u'0');
        scale = 0;
    }
    constexpr int room = 37;  // any number of so many digits fits into the type
    // Digits beyond the room are cut off the end, so the scale shrinks with them: 40 decimals
    // after "0." become 37, and the constructor rounds those to 28.
    scale -= std::max<int>(digits.size() - room, 0);
    Digits value = 0;
    for (const QChar digit : digits.left(room)) value = value * 10 + digit.digitValue();
    return Decimal(parts.captured(1) == u"-" ? -value : value, std::max(scale, 0));
}

QString Decimal::ToText() const {
    QString text;
    for (Digits rest = Magnitude(digits_); rest > 0; rest /= 10) text.prepend(QChar(u'0' + int(rest % 10)));
    // Zeros in front leave one digit before the point: 5 with scale 2 becomes "005", then "0.05".
    // Zero itself comes out of the loop empty and gets its "0" here.
    text = text.rightJustified(scale_ + 1, u'0');
    if (scale_ > 0) text.insert(text.size() - scale_, u'.');
    return digits_ < 0 ? u'-' + text : text;
}

double Decimal::ToDouble() const {
    return ToText().toDouble();
}

Decimal Decimal::Floor(int decimals) const {
    if (scale_ <= decimals) return *this;
    const Digits unit = PowerOfTen(scale_ - decimals);
    const Digits cut = digits_ / unit;
    // Division has cut towards zero, which for a negative number is upwards, so a remainder takes
    // one more off: -1.25 to one decimal is -12, then -13, thus -1.3.
    return Decimal(digits_ < 0 && digits_ % unit != 0 ? cut - 1 : cut, decimals);
}

Decimal Decimal::Round(int decimals) const {
    return scale_ <= decimals ? *this : Decimal(DropDigits(digits_, scale_ - decimals), decimals);
}

Decimal Decimal::Trimmed() const {
    Decimal trimmed = *this;
    while (trimmed.scale_ > 0 && trimmed.digits_ % 10 == 0) {
        trimmed.digits_ /= 10;
        --trimmed.scale_;
    }
    return trimmed;
}

Decimal operator+(Decimal a, Decimal b) {
    if (a.scale_ > b.scale_) std::swap(a, b);
    // The coarser number gets the decimals of the finer one. Those that don't fit, the sum couldn't keep.
    static const Decimal::Digits room = PowerOfTen(36);
    for (; a.scale_ < b.scale_ && Magnitude(a.digits_) < room; ++a.scale_) a.digits_ *= 10;
    // If the loop stopped early for lack of room, b is rounded to the scale that a reached.
    // Otherwise Round leaves it as it is.
    return Decimal(a.digits_ + b.Round(a.scale_).digits_, a.scale_);
}

Decimal operator*(Decimal a, Decimal b) {
    Decimal::Digits product;
    // While the product overflows, the factor with more decimals gives up its last one, which
    // costs the least precision.
    while (__builtin_mul_overflow(a.digits_, b.digits_, &product)) {
        Decimal& finer = a.scale_ > b.scale_ ? a : b;
        if (finer.scale_ == 0) {  // too large for any decimal: the largest there is
            const bool negative = (a.digits_ < 0) != (b.digits_ < 0);
            return Decimal((negative ? -1 : 1) * PowerOfTen(kMostDigits), 0);
        }
        finer = finer.Round(finer.scale_ - 1);
    }
    return Decimal(product, a.scale_ + b.scale_);
}

Decimal operator/(Decimal a, Decimal b) {
    if (b.digits_ == 0) return {};
    // By hand: whole part first, then digit by digit until nothing is left.
    Decimal::Digits quotient = a.digits_ / b.digits_;
    Decimal::Digits rest = a.digits_ % b.digits_;
    int scale = a.scale_ - b.scale_;
    // A negative scale needs more digits even when nothing is left over: 6 / 0.25 starts as 6 / 25
    // with scale -2 and ends as 24 with scale 0. Otherwise the loop may go one digit past the
    // limit, so that the constructor can round.
    while (scale < 0 ||
           (rest != 0 && scale <= kMostDigits && Magnitude(quotient) < PowerOfTen(kMostDigits))) {
        rest *= 10;
        quotient = quotient * 10 + rest / b.digits_;
        rest %= b.digits_;
        ++scale;
    }
    return Decimal(quotient, scale);
}

std::strong_ordering operator<=>(Decimal a, Decimal b) {
    const auto unitA = PowerOfTen(a.scale_), unitB = PowerOfTen(b.scale_);
    // Whole parts come first, because bringing a large number to 28 decimals would overflow. The
    // fractions alone fit, and they keep their sign, so -0.5 stands below 0.25 and 1.5 equals
    // 1.50.
    if (const auto order = a.digits_ / unitA <=> b.digits_ / unitB; order != 0) return order;
    return a.digits_ % unitA * PowerOfTen(kMostDigits - a.scale_) <=>
           b.digits_ % unitB * PowerOfTen(kMostDigits - b.scale_);
}

}  // namespace engine
