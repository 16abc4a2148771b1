#pragma once

#include <QString>

/// What a player reads who looks at a race that is being called off.
namespace Trovenna::Cancellation {

struct Notice {
    const char* title;
    const char* message;
};
inline constexpr Notice BySystem{"Information",
                                 "This race did not have enough participants, so it was canceled"};
inline constexpr Notice ByAdmin{"Warning", "The race has been canceled by Admin.\nPlease join another race"};

/// `canceller` as a push names it.
inline bool IsBySystem(const QString& canceller) {
    return canceller == "SYSTEM";
}

}  // namespace Trovenna::Cancellation
