#pragma once

#include "engine/stage/Camera.h"

namespace Trovenna {
using namespace engine;

/// Widens a side view until those who chase the leader are in it, as a cameraman would, and leaves the leader
/// where it is in the picture. A horse that is too far behind to matter is let go.
class LeadFraming : public Component {
public:
    /// On the object of a camera that rides with the leader. As it stands, it sees `reach` metres behind the
    /// leader and is aimed `aim` metres behind it.
    LeadFraming(float reach, float aim);

    /// Once a frame, with how far the next horses are behind.
    void Frame(const std::vector<float>& gaps, double seconds);

private:
    Camera& m_camera;
    const float m_reach;
    const float m_aim;
    const double m_fieldOfView;
    const QVector3D m_position;
    float m_wanted =
        1;  ///< times as wide; it follows the field, and the camera follows it, so that no move is sudden
    float m_width = 1;
};

}  // namespace Trovenna
