#pragma once

#include "ui/FadeAnimation.h"

namespace Trovenna {

/// Whether the loading overlay is out of the way. News waits for that, and never takes it down.
inline bool IsScreenUncovered() {
    const FadeAnimation* overlay = FadeAnimation::Instance();
    return !overlay || overlay->IsIdle();
}

}  // namespace Trovenna
