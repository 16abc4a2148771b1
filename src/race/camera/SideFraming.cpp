#include "race/camera/SideFraming.h"

#include <QtMath>
#include <span>

namespace Trovenna {

namespace {

// Metres.
constexpr float Length = 3;  // of a horse
constexpr float LeastBehind = 9;
constexpr float MostBehind = 18, MostBehindTheLine = 27, MostBehindForTheNext = 60;
constexpr float FarFromTheLine = 38, CloseToTheLine = 12;

constexpr std::size_t InTheFight = 4;

float SmoothShare(float value, float from, float to) {
    const float t = std::clamp((value - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

/// How far the last of those who can still win is behind the first.
float BehindLeader(const std::vector<QVector3D>& horses) {
    float behind = LeastBehind;
    for (const QVector3D& horse : std::span(horses).first(std::min(horses.size(), InTheFight)))
        if (const float gap = horses.front().z() - horse.z() + Length; gap <= MostBehind)
            behind = std::max(behind, gap);
    return behind;
}

/// How far before the line the last of the next horses is, once the first is across. However large the gap
/// before it, the first after those who are soon through counts: else nobody would be in the picture then.
float BehindLine(const std::vector<QVector3D>& horses, float line) {
    float behind = LeastBehind, most = MostBehindForTheNext;
    for (const QVector3D& horse : horses) {
        if (const float gap = line - horse.z() + Length; gap <= most) behind = std::max(behind, gap);
        if (horse.z() < line - LeastBehind) most = MostBehindTheLine;
    }
    return behind;
}

/// The second has to be in the picture before the winner leaves it.
float BehindWinner(const std::vector<QVector3D>& horses) {
    const float gap = horses.size() < 2 ? 0 : horses[0].z() - horses[1].z() + Length;
    return std::max(BehindLeader(horses), gap <= MostBehindForTheNext ? gap : 0);
}

float Behind(const std::vector<QVector3D>& horses, float line) {
    const float left = line - horses.front().z();
    if (left <= 0) return BehindLine(horses, line);
    return left < FarFromTheLine ? BehindWinner(horses) : BehindLeader(horses);
}

/// By how much the camera stays behind the last horse, which it follows from the line: it starts gently.
float LeftBehind(float metres) {
    constexpr float Most = 4;
    return Most * (1 - std::exp(-metres / Most));
}

}  // namespace

SideFraming::SideFraming(Layout layout, const Transform* finish)
    : m_finish(finish), m_layout(layout), m_behind(LeastBehind, 0.5) {}

void SideFraming::Frame(const std::vector<QVector3D>& horses, double seconds) {
    if (horses.empty()) return;
    const float leader = horses.front().z();
    const float line = m_finish ? m_finish->WorldPosition().z() : leader + 2 * FarFromTheLine;
    const bool isBefore = leader < line;
    const float behind = m_behind.Follow(Behind(horses, line), seconds);

    const float beyond = std::max(horses.back().z() - line, 0.f), late = LeftBehind(beyond);
    const QVector3D now = OwnCamera().WorldPosition();
    OwnCamera().SetWorldPosition({now.x(), now.y(), (isBefore ? leader : line + beyond - late) + Nose});
    Show(isBefore ? BeforeTheLine(line - leader, behind) : Stretch{late * 0.7f, behind});
}

SideFraming::Stretch SideFraming::BeforeTheLine(float left, float behind) const {
    constexpr float Closest = 8;  // behind the leader, while the picture has to reach to the line
    const float share = SmoothShare(left, FarFromTheLine, CloseToTheLine);
    const float reach = left * share;
    return {reach, behind + (Closest - behind) * std::min(reach / CloseToTheLine, 1.f)};
}

void SideFraming::Show(Stretch stretch) {
    constexpr float AtTheEdge =
        0.012f;  // for each metre ahead: the further, the closer to the picture's edge
    Camera& camera = OwnCamera();
    const QVector3D eye = camera.WorldPosition();
    const float distance = std::abs(eye.x() - MiddleLane);
    const float front = std::abs(m_layout.leader) + stretch.ahead * AtTheEdge;
    const float halfWidth =
        HalfWidth(std::atan(stretch.ahead / distance) + std::atan(stretch.behind / distance), front,
                  std::abs(m_layout.last));

    const float turn = std::atan(stretch.ahead / distance) - std::atan(front * halfWidth);
    const float down = std::atan(eye.y() / distance) + std::atan(m_layout.ground * halfWidth / Aspect);
    const float side = eye.x() > MiddleLane ? 1 : -1;
    const QVector3D way =
        QQuaternion::fromEulerAngles(qRadiansToDegrees(down), side * (qRadiansToDegrees(turn) - 90), 0)
            .rotatedVector({0, 0, 1});
    // Held a little askew, so that what is level on the track stands upright in the picture.
    camera.place.SetRotation(QQuaternion::fromDirection(way, side * QVector3D::crossProduct(way, {0, 0, 1})));
    camera.optics.fieldOfView = 2 * qRadiansToDegrees(std::atan(halfWidth / Aspect));
}

}  // namespace Trovenna
