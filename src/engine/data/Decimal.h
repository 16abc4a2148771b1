#pragma once

#include <QString>
#include <compare>

namespace engine {

/// A decimal number for money: exact, with up to 28 digits, and it remembers its trailing zeros (1234.50).
class Decimal {
public:
    Decimal() = default;
    Decimal(int whole) : digits_(whole) {}
    Decimal(qint64 whole) : digits_(whole) {}

    /// The first 15 digits of the number: 0.1 + 0.2 gives 0.3. NaN and infinity give 0.
    static Decimal FromDouble(double value);
    /// Reads "-12.50" or "1.5e3"; any other text gives 0.
    static Decimal FromText(const QString& text);

    QString ToText() const;
    double ToDouble() const;

    /// Cut down to the next lower number with so many decimals.
    Decimal Floor(int decimals) const;
    /// The nearest number with so many decimals; a half goes away from zero.
    Decimal Round(int decimals) const;
    /// Without trailing zeros behind the point.
    Decimal Trimmed() const;

    friend Decimal operator+(Decimal a, Decimal b);
    friend Decimal operator-(Decimal a, Decimal b) { return a + Decimal(-b.digits_, b.scale_); }
    Decimal& operator+=(Decimal other) { return *this = *this + other; }
    Decimal& operator-=(Decimal other) { return *this = *this - other; }
    friend Decimal operator*(Decimal a, Decimal b);
    /// As many digits as are needed, 28 at most; a division by zero gives 0.
    friend Decimal operator/(Decimal a, Decimal b);
    friend std::strong_ordering operator<=>(Decimal a, Decimal b);
    friend bool operator==(Decimal a, Decimal b) { return (a <=> b) == 0; }

private:
    using Digits = __int128;
    Decimal(Digits digits, int scale);

    Digits digits_ = 0;  // the number without its point
    int scale_ = 0;      // how many digits stand behind the point
};

}  // namespace engine
