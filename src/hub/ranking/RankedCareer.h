#pragma once

#include "kit/Texts.h"

/// How the leaderboard writes what a horse or a stable has run. Its races are its wins and its losses.
namespace Trovenna::RankedCareer {

inline const QString Orange = "#FB8D00";
inline constexpr int LongestName = 20;

template <class Ranked>
QString Places(const Ranked& rival, const QString& gap) {
    return Texts::Coloured(QString::number(rival.win_count + rival.lose_count), Orange) + gap +
           QString("%1/%2/%3").arg(rival.first_count).arg(rival.second_count).arg(rival.third_count);
}

template <class Ranked>
QString WinRates(const Ranked& rival) {
    return Texts::Rates(rival.first_count, rival.first_count + rival.second_count + rival.third_count,
                        rival.win_count + rival.lose_count);
}

}  // namespace Trovenna::RankedCareer
