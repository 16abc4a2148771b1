#pragma once

#include <QString>

#include "engine/data/Decimal.h"

namespace engine {

// Numbers as text, always with "." as decimal point and "," between thousands, whatever the device's
// language.

/// The shortest text that reads back as the same number: "0.1", "1000000". Very large and very small numbers
/// get an exponent.
QString NumberText(double value);
QString NumberText(float value);

enum class Thousands { Plain, Grouped };

/// The nearest number with at most so many decimals and no trailing zeros: 1234.5 gives "1,234.5" when
/// grouped.
QString ShortNumberText(const Decimal& value, int mostDecimals, Thousands thousands = Thousands::Plain);
QString ShortNumberText(double value, int mostDecimals, Thousands thousands = Thousands::Plain);

/// A decimal as it is, trailing zeros included, with "," between thousands.
QString GroupedText(const Decimal& value);

/// At least two digits: 7 gives "07".
QString TwoDigits(qint64 value);

}  // namespace engine
