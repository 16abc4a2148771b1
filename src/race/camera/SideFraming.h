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
    /// Where things are held: from -1 at the picture's left and bottom to 1.
    struct Layout {
        float leader, last;  ///< how far the chasers may go
        float ground;        ///< of the middle lane
    };
    explicit SideFraming(Layout layout, const Transform* finish = nullptr);

    void Frame(const std::vector<QVector3D>& horses, double seconds) override;

private:
    /// In metres from the camera, along the track.
    struct Stretch {
        float ahead, behind;
    };

    Stretch BeforeTheLine(float left, float behind) const;
    void Show(Stretch stretch);

    const Transform* const m_finish;
    const Layout m_layout;
    SoftNumber m_behind;
};

}  // namespace Trovenna
