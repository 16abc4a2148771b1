#pragma once

#include <QString>

/// Amounts as players type them, and look-ups by the server's codes.
namespace Trovenna::FunctionUtils {

/// Reads an amount with "." or "," as its decimal point; `value` is 0 when the text is none.
bool TryParseInputToDouble(const QString& input, double& value);
/// Whether an amount is greater by at least what five decimals show.
bool IsGreaterThan(double amount, double compareAmount);
/// At most two decimals: "33.33".
QString FormatNumberTo2Decimal(double value);

/// Line breaks as the two characters "\n", as the server keeps them.
QString FormatNewLineCharacter(const QString& text);
/// The text cut to so many characters, with the suffix behind what was cut.
QString ConvertLongString(const QString& text, int limit, const QString& suffix);
/// The name of an item set as it stands in the names of its files.
QString ConvertCorrectItemSetName(const QString& name);

/// The icon of a currency such as ORVA_NEW inside a label's text.
QString GetIconCurrency(const QString& currency);
/// The currency behind an icon, by its old code.
QString GetStringCoin(const QString& icon);

/// How far a race has come: "OPEN" is 1, "CANCEL" is 7, unknown texts are 0.
int GetStatusStep(const QString& status);
/// The colour that stands for a short, a middle or a long race.
QString GetColorBasedOnRaceDistance(int distance);

}  // namespace Trovenna::FunctionUtils
