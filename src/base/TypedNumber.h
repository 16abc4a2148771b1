#pragma once

#include <QString>

/// How numbers are read that players type or paste, whatever their keyboard and their habits.
namespace Trovenna::TypedNumber {

/// The digits of any script as 0 to 9, and the signs between them as "." and ",". All else is left out.
QString Characters(const QString& text);

/// Whether the characters are an amount, or may still become one.
bool IsAmountSoFar(const QString& characters);

/// An amount with "." as its decimal sign and without groups. "1,704.6" and "1,000" mean what they mean where
/// the game writes them; in any other text the last sign is the decimal one, be it a point or a comma.
QString Amount(const QString& text);

/// A whole number: "1,000" and "1.000" are 1000. Any other sign ends it: "12,50" is 12.
QString Whole(const QString& text);

}  // namespace Trovenna::TypedNumber
