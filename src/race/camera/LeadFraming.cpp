#include "race/camera/LeadFraming.h"

#include <QtMath>

namespace Trovenna {

namespace {

constexpr float Widest = 32;  // degrees from the middle of the picture to its side
constexpr float Aspect = 16.f / 9;
constexpr QVector3D Tail(0, 0, -1.5f);
constexpr double Patience = 0.6;  // seconds

/// The angle whose tangent is so many times that of `degrees`.
float Stretched(float degrees, float times) {
    return qRadiansToDegrees(std::atan(std::tan(qDegreesToRadians(degrees)) * times));
}

}  // namespace

LeadFraming::LeadFraming(float leaderAt, float lastAt)
    : m_camera(*Owner().Get<Camera>()),
      m_leaderAt(leaderAt),
      m_lastAt(lastAt),
      m_turn(m_camera.place.GetEuler()),
      m_narrowest(Stretched(float(m_camera.optics.fieldOfView / 2), Aspect)),
      m_wanted(m_turn.y(), m_narrowest),
      m_shown(m_wanted) {}

float LeadFraming::YawTo(QVector3D point) const {
    const QVector3D way = point - m_camera.WorldPosition();
    return qRadiansToDegrees(std::atan2(way.x(), way.z()));
}

void LeadFraming::Frame(const std::vector<QVector3D>& horses, double seconds) {
    if (horses.empty()) return;
    const float leader = YawTo(horses.front());
    float needed = m_narrowest;
    for (const QVector3D& horse : horses) {
        const float halfWidth =
            (leader - YawTo(horse + Tail)) / (m_lastAt - m_leaderAt);  // yaw grows to the left
        if (halfWidth <= Widest) needed = std::max(needed, halfWidth);
    }

    const auto part = float(1 - std::exp(-seconds / Patience));
    m_wanted += (QVector2D(leader, needed) - m_wanted) * part;
    m_shown += (m_wanted - m_shown) * part;
    const float pitch =
        std::min(m_turn.x(), m_turn.x() * m_shown.y() / m_narrowest);  // one that looks up keeps its horizon
    m_camera.place.SetEuler({pitch, m_shown.x() + Stretched(m_shown.y(), m_leaderAt), 0});
    m_camera.optics.fieldOfView = 2 * Stretched(m_shown.y(), 1 / Aspect);
}

}  // namespace Trovenna
