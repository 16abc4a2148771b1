#include "race/camera/FinishFraming.h"

namespace Trovenna {

namespace {

// Metres.
constexpr float HalfWidthAtLeader = 7.55f;  // of a picture that a horse and its rider fill by a quarter
constexpr float ShowsLine = 8.05f, SlowsDown = 45;  // before it

// In the picture: from -1 at its left and bottom to 1. The ranking has the left quarter.
constexpr float LeaderAt = -0.36f, LastAt = 0.92f, Ground = -0.6f;
constexpr float LineComesAt = -0.497f, LineStaysAt = 0.06f;

/// A smooth way from one number to another, with the slopes that it has at its ends.
float Glide(float t, float length, float from, float slopeFrom, float to, float slopeTo) {
    const float s = t / length, s2 = s * s, s3 = s2 * s;
    return (2 * s3 - 3 * s2 + 1) * from + (s3 - 2 * s2 + s) * length * slopeFrom + (3 * s2 - 2 * s3) * to +
           (s3 - s2) * length * slopeTo;
}

/// How far the middle of the picture is before the line, when the leader has so much left.
float MiddleBeforeLine(float left, float halfWidth) {
    const float stays = -LineStaysAt * halfWidth, comes = -LineComesAt * halfWidth;
    const float slope = 2 * (comes - stays) / ShowsLine;
    const auto withLeader = [=](float left) { return left - LeaderAt * halfWidth; };
    if (left >= SlowsDown) return withLeader(left);
    if (left >= ShowsLine)
        return Glide(left - ShowsLine, SlowsDown - ShowsLine, comes, slope, withLeader(SlowsDown), 1);
    const float part = left / ShowsLine;
    return stays + (comes - stays) * part * part;
}

/// Whoever is about to lead counts too: the picture has changed by then.
float DistanceTo(const std::vector<QVector3D>& horses, QVector3D eye) {
    constexpr float AboutToLead = 1.5f;
    float distance = 0;
    for (const QVector3D& horse : horses)
        if (horses.front().z() - horse.z() < AboutToLead)
            distance = std::max(distance, std::abs(eye.x() - horse.x()));
    return distance;
}

/// By how much the picture has to widen for the next one to come, once the leader is across.
float Wider(const std::vector<QVector3D>& horses, float line, float halfWidth) {
    const auto next = std::ranges::find_if(horses, [=](QVector3D horse) { return horse.z() < line; });
    if (next == horses.begin() || next == horses.end()) return 0;
    return std::max((line - next->z() + HorseLength) / (LastAt - LineStaysAt) - halfWidth, 0.f);
}

/// By how much the camera stays behind the last horse, which it follows from the line: it starts gently.
float LeftBehind(float metres) {
    constexpr float Most = 4;
    return Most * (1 - std::exp(-metres / Most));
}

}  // namespace

void FinishFraming::Frame(const Field& field, double seconds) {
    if (field.horses.empty()) return;
    const float line = m_finish.WorldPosition().z(), leader = field.horses.front().z();
    const float beyond = std::max(field.horses.back().z() - line, 0.f);

    QVector3D eye = OwnCamera().WorldPosition();
    eye.setZ(std::min(leader, line + beyond - LeftBehind(beyond)) + Nose);
    OwnCamera().SetWorldPosition(eye);

    const float middleLane = std::abs(eye.x() - MiddleLane), left = std::max(line - leader, 0.f);
    float halfWidth =
        HalfWidthAtLeader * middleLane / m_distance.Follow(DistanceTo(field.horses, eye), seconds);
    halfWidth += m_wider.Follow(Wider(field.horses, line, halfWidth), seconds);
    const float ahead = left - MiddleBeforeLine(left, halfWidth);
    LookAcross(std::atan(ahead / middleLane), Ground, halfWidth / middleLane);
}

}  // namespace Trovenna
