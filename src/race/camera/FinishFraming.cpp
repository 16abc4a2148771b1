#include "race/camera/FinishFraming.h"

namespace Trovenna {

namespace {

// Metres.
constexpr float HalfWidthAtLeader = 11.43f;  // of a picture that a horse and its rider fill by a sixth
constexpr float LooksAhead = 36, ShowsLine = 8.02f;  // before the line

// In the picture: from -1 at its left and bottom to 1. The ranking has the left quarter.
constexpr float LeaderAt = -0.44f, LastAt = 0.92f, Ground = -0.6f;
constexpr float LineComesAt = -0.497f, LineStaysAt = -0.14f;

constexpr float WidestBeyond = 1.55f;  // the line, of the picture before it: a tenth is enough there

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
    if (left >= LooksAhead) return withLeader(left);
    if (left >= ShowsLine)
        return Glide(left - ShowsLine, LooksAhead - ShowsLine, comes, slope, withLeader(LooksAhead), 1);
    const float part = left / ShowsLine;
    return stays + (comes - stays) * part * part;
}

/// Whoever is about to lead counts too: the picture has changed by then.
float DistanceTo(const std::vector<QVector3D>& horses, QVector3D eye) {
    constexpr float AboutToLead = 2.5f;
    float distance = 0;
    for (const QVector3D& horse : horses)
        if (horses.front().z() - horse.z() < AboutToLead)
            distance = std::max(distance, std::abs(eye.x() - horse.x()));
    return distance;
}

/// By how much the picture has to widen for the next one to come, once the leader is across. Nobody waits for
/// one who is far: the horses at the line would become too small.
float Wider(const std::vector<QVector3D>& horses, float line, float halfWidth) {
    const auto next = std::ranges::find_if(horses, [=](QVector3D horse) { return horse.z() < line; });
    if (next == horses.begin() || next == horses.end()) return 0;
    const float wanted = (line - next->z() + HorseLength) / (LastAt - LineStaysAt);
    return std::clamp(wanted, halfWidth, WidestBeyond * halfWidth) - halfWidth;
}

/// What a leash of this length leaves of a way: it tightens gently.
float OnLeash(float metres, float leash) {
    return metres - leash * (1 - std::exp(-metres / leash));
}

/// Nearly: it has no corners.
float LeastOf(float a, float b, float c) {
    return 1 / std::sqrt(1 / (a * a) + 1 / (b * b) + 1 / (c * c));
}

/// How far the picture goes along with whoever has crossed the line last. It is back for the next one.
float Beyond(const std::vector<QVector3D>& horses, float line) {
    constexpr float Furthest = 12, Near = 18, Leash = 5;
    constexpr float Faster = 1.25f;  // than the horse, or the ranking would hide it
    const auto next = std::ranges::find_if(horses, [=](QVector3D horse) { return horse.z() < line; });
    if (next == horses.begin()) return 0;
    const float along = Faster * OnLeash((next - 1)->z() - line, Leash);
    if (next == horses.end()) return along;
    const float back = OnLeash(std::max(line - next->z() - Near, 0.f), Leash);
    return LeastOf(along, back, Furthest);
}

}  // namespace

void FinishFraming::Frame(const Field& field, double seconds) {
    if (field.horses.empty()) return;
    const float line = m_finish.WorldPosition().z(), leader = field.horses.front().z();
    QVector3D eye = OwnCamera().WorldPosition();
    eye.setZ(std::min(leader, line) + Nose);
    OwnCamera().SetWorldPosition(eye);

    const float middleLane = std::abs(eye.x() - MiddleLane), left = std::max(line - leader, 0.f);
    float halfWidth =
        HalfWidthAtLeader * middleLane / m_distance.Follow(DistanceTo(field.horses, eye), seconds);
    halfWidth += m_wider.Follow(Wider(field.horses, line, halfWidth), seconds);
    const float ahead = left - MiddleBeforeLine(left, halfWidth) + Beyond(field.horses, line);
    LookAcross(std::atan(ahead / middleLane), Ground, halfWidth / middleLane);
}

}  // namespace Trovenna
