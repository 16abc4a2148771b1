#pragma once

#include "content/decoration/Decoration.h"
#include "engine/time/Tween.h"

namespace Trovenna {

/// Where something is at a moment of its round.
struct AnimationData {
    QVector3D Position;
    QVector3D Rotation;  ///< degrees
    double Time = 0;     ///< seconds since the round began
};

/// The ship that passes a course by the sea again and again. It rests between its second and third node.
class TitanicAnimation : public Decoration {
public:
    AnimationData mDataNode_1{{25.013f, -315.89f, 1890}, {0, -91.303f, 0}, 300};
    AnimationData mDataNode_2{{-2273.8f, -315.89f, 1889.9f}, {0, -91.425f, 0}, 711.3};
    AnimationData mDataNode_3{{-2273.8f, -315.89f, 1889.9f}, {0, -91.425f, 0}, 998.85};
    AnimationData mDataNode_4{{-183.21f, -315.89f, 1889}, {0, -270, 0}, 1398.4};
    AnimationData mDataNode_5{{2186, -315.89f, 1815.6f}, {0, -269.25f, 0}, 2224.73};
    AnimationData mDataNode_6{{25.013f, -315.89f, 1890}, {0, -91.303f, 0}, 2400.28};

    void OnStarted() override;

private:
    Tween Sail(const AnimationData& from, const AnimationData& to);
};

}  // namespace Trovenna
