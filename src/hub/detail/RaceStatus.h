#pragma once

#include <QString>

/// The statuses of a race, as its record spells them.
namespace Trovenna::RaceStatus {

inline constexpr QLatin1String OPEN("OPEN"), SCHEDULE("SCHEDULING"), WAITING("WAITING"), LIVE("LIVE"),
    RESULT("RESULT"), CLOSE("CLOSED"), CANCEL("CANCEL");

inline bool HasResult(const QString& status) {
    return status == RESULT || status == CLOSE;
}

}  // namespace Trovenna::RaceStatus
