#pragma once

#include "race/camera/Framing.h"

namespace Trovenna {

/// Films the leader from beside the track, and widens until those who chase him and the player's own horse
/// are in the picture. A horse that is too far behind to matter is let go. The camera rises where a rival
/// would hide the player's horse.
///
/// It is always level with the leader's nose: from anywhere else a horse in another lane would seem to be
/// further ahead or back than it is.
class SideFraming : public Framing {
public:
    /// Where things are held: from -1 at the picture's left and bottom to 1.
    struct Layout {
        float leader, last;  ///< how far the chasers may go
        float ground;        ///< of the middle lane
        float height;        ///< of the camera, in metres
    };
    explicit SideFraming(Layout layout);

    void Frame(const Field& field, double seconds) override;

private:
    const Layout m_layout;
    float m_rise = 0;  ///< metres
    SoftNumber m_behind, m_height;
};

}  // namespace Trovenna
