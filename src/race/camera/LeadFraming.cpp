#include "race/camera/LeadFraming.h"

#include <QtMath>

namespace Trovenna {

namespace {

constexpr float Widest = 1.9f;
constexpr float HorseLength = 2.5f;
constexpr double Patience = 0.9;  // seconds

}  // namespace

LeadFraming::LeadFraming(float reach, float aim)
    : m_camera(*Owner().Get<Camera>()),
      m_reach(reach),
      m_aim(aim),
      m_fieldOfView(m_camera.optics.fieldOfView),
      m_position(m_camera.place.GetPosition()) {}

void LeadFraming::Frame(const std::vector<float>& gaps, double seconds) {
    float needed = 1;
    for (const float gap : gaps)
        if (const float width = (gap + HorseLength) / m_reach; width <= Widest)
            needed = std::max(needed, width);

    const auto part = float(1 - std::exp(-seconds / Patience));
    m_wanted += (needed - m_wanted) * part;
    m_width += (m_wanted - m_width) * part;
    m_camera.optics.fieldOfView =
        2 * qRadiansToDegrees(qAtan(qTan(qDegreesToRadians(m_fieldOfView / 2)) * m_width));
    // The leader's nose keeps its share of the way from the middle to the edge.
    m_camera.place.SetPosition(m_position - QVector3D(0, 0, (m_aim + HorseLength / 2) * (m_width - 1)));
}

}  // namespace Trovenna
