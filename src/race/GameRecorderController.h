#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

struct SocketRaceData;

/// Turns what the server tells of a live race into steps to play.
class GameRecorderController : public Component {
public:
    /// Frames may come in any order and more than once.
    virtual void RecordSocketUpdate(const SocketRaceData& frame, bool isFirst) {
        Q_UNUSED(frame)
        Q_UNUSED(isFirst)
    }
};

}  // namespace Trovenna
