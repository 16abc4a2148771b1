#pragma once

#include <QVector2D>

#include "engine/stage/Camera.h"

namespace Trovenna {
using namespace engine;

/// Pans and zooms a side view as a cameraman would: the leader keeps its place in the picture, whatever its
/// lane, and the view widens until those who chase it are in it. A horse that is too far behind to matter is
/// let go.
class LeadFraming : public Component {
public:
    /// On the object of a camera, which it never makes narrower than it is. Where the leader is held and how
    /// far the chasers may go: from -1 at the picture's left edge to 1.
    LeadFraming(float leaderAt, float lastAt);

    /// Once a frame, with the places of the first few horses in the scene, the leader's first.
    void Frame(const std::vector<QVector3D>& horses, double seconds);

private:
    float YawTo(QVector3D point) const;

    Camera& m_camera;
    const float m_leaderAt;
    const float m_lastAt;
    const QVector3D m_turn;   ///< as the camera was set up
    const float m_narrowest;  ///< degrees from the middle of the picture to its side
    // The yaw to the leader, and the half width. The first follows the field and the second the first, so
    // that no move is sudden.
    QVector2D m_wanted;
    QVector2D m_shown;
};

}  // namespace Trovenna
