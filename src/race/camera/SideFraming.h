#pragma once

#include "race/camera/Framing.h"

namespace Trovenna {

/// Films the leader from beside the track, and widens until those who chase him are in the picture. A horse
/// that is too far behind to matter is let go.
///
/// The camera is always level with the leader's nose: from anywhere else a horse in another lane would seem
/// to be further ahead or back than it is. It may know the finish: then it shows the line in time, waits
/// there until the whole field is across, and goes along with the last.
class SideFraming : public Framing {
public:
    /// Where the leader is held and how far the chasers may go: from -1 at the picture's left edge to 1.
    SideFraming(float leaderAt, float lastAt, const Transform* finish = nullptr);

    void Frame(const std::vector<QVector3D>& horses, double seconds) override;

private:
    /// In metres from the camera, along the track.
    struct Stretch {
        float ahead, behind;
    };

    Stretch BeforeTheLine(float left, float behind) const;
    void Show(Stretch stretch);

    const Transform* const m_finish;
    const float m_leaderAt, m_lastAt;
    const float m_pitch;  ///< as the camera was set up
    SoftNumber m_behind;
};

}  // namespace Trovenna
