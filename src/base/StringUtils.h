#pragma once

#include <QString>

#include "engine/data/Decimal.h"

/// How every screen writes numbers, names and versions.
namespace Trovenna::StringUtils {

/// "1234567", but "1,234.5": only numbers with a fraction are grouped. At most five decimals.
QString GetNumberFormat(double value);
/// At most five decimals, cut off and not rounded, so that nobody is shown more than they have.
QString GetNumberFormatWithoutThousandComma(double value);
/// Grouped, with all decimals as they are: "1,234.50".
QString GetNumberFormatDecimal(const engine::Decimal& value);

/// A name cut to so many characters with "..." at its end; a wallet address keeps both its ends.
QString GetStringName(const QString& text, int length);
/// A name as it is, "---" for none; a wallet address keeps both its ends.
QString GetStringName(const QString& text);
/// The coloured "[TAG] " in front of names, as rich text.
QString GetGuildTagFormat(const QString& tag);
/// "Tue".
QString GetShortDayOfWeek(Qt::DayOfWeek day);

/// Every blank as an ordinary one: the keyboards of some languages type wider ones.
QString WithPlainBlanks(QString text);
/// Keeps letters of any script with their marks and joiners, digits and blanks, which become ordinary ones. A
/// joiner may also end the text: the letter behind it is yet to be typed.
QString RemoveSpecialCharacters(const QString& text);
/// Keeps A to Z, a to z, digits and blanks, which become ordinary ones.
QString RemoveSpecialAndNonEnglishCharacters(const QString& text);
/// A name that nobody types on: without a joiner at its end.
QString FinishedName(QString text);
/// Turns escapes such as \u1F600 into the eight-digit form that labels show as a character.
QString ToUTF32(const QString& text);

/// The version that the server is told: "2.3".
QString GetVersionCode();
/// The version that players see: "1.0.2", with the code "v1.0.2.3".
QString GetVersionCodeString(bool withCode);

}  // namespace Trovenna::StringUtils
