#pragma once

#include "api/records/CommonRecords.h"

namespace Trovenna {

/// How names, money and careers are written. All of it is rich text.
namespace Texts {

inline const QString None = "---";

/// A name that a player chose, behind the tag of their guild, if any.
QString Name(const QString& name, const QString& guildTag = {});
QString Coloured(const QString& text, const QString& colour);

/// "12.5" and the icon of the currency, such as "ORVA_NEW".
QString Coins(double amount, const QString& currency);

/// 1 to 7 for "Class 1" to "Class 7"; 0 for any other name, which is free style.
int ClassNumber(const QString& className);

/// "12 3/2/1": the races, and how often first, second and third.
QString Career(const Trovenna::Career& career, const QString& racesColour = "#E8A106");
/// The same in three colours.
QString BrightCareer(const Trovenna::Career& career);

/// "33.33%"; 0 of nothing is "0%".
QString Percent(int part, int whole);
/// "25% - 50%", or none without a whole.
QString Rates(int first, int second, int whole);
/// The same in two colours.
QString BrightRates(int first, int second, int whole);
/// Of all races, how many were won and how many ended among the first three.
QString WinRates(const Trovenna::Career& career);

/// "1-4-2", each place in its colour.
QString LastRaces(const QList<int>& positions);

}  // namespace Texts

}  // namespace Trovenna
