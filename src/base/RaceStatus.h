#pragma once

#include <QString>

/// The statuses of a race, as its record spells them, in their order.
namespace Trovenna::RaceStatus {

inline constexpr QLatin1String OPEN("OPEN"), SCHEDULE("SCHEDULING"), WAITING("WAITING"), LIVE("LIVE"),
    RESULT("RESULT"), CLOSE("CLOSED"), CANCEL("CANCEL");

inline constexpr QLatin1String All[] = {OPEN, SCHEDULE, WAITING, LIVE, RESULT, CLOSE, CANCEL};

inline bool HasResult(const QString& status) {
    return status == RESULT || status == CLOSE;
}

}  // namespace Trovenna::RaceStatus
