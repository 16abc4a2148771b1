#include "race/camera/FightFraming.h"

#include <QtMath>
#include <functional>

namespace Trovenna {

namespace {

// Metres.
constexpr float Fighting = 2.5f;  // behind the leader; who is further back is let go step by step
constexpr float Chasing = 9;      // these keep at least their heads
constexpr float Narrowest = 6.2f;
constexpr float Tail = -1, Elbow = 0.5f;
constexpr float Across = 5;      // where a horse looks best from
constexpr float Gap = 0.45f;     // through which a horse is seen between two others
constexpr float Closest = 1.5f;  // behind another horse that may hide it

// Radians.
constexpr float Widest = 0.6f;  // a picture in which horses still look large
constexpr float TooWide = 0.8f;
constexpr float WidestLens = 1.2f;  // beyond the line the field runs past the camera

// In the picture, from its middle to its edge. The ranking has the left quarter.
constexpr float LeftEnd = 0.48f, RightEnd = 0.94f;
constexpr float HoovesAt = 0.66f, CapsAt = 0.75f;

constexpr double Patience = 0.6, PatienceAcross = 1.2;  // seconds

/// Between which two directions something is seen, in radians.
struct Span {
    float low, high;
    Span With(Span other) const { return {std::min(low, other.low), std::max(high, other.high)}; }
    Span Towards(Span other, float share) const {
        return {low + (other.low - low) * share, high + (other.high - high) * share};
    }
    float Width() const { return high - low; }
};

using SpanOfHorse = std::function<Span(QVector3D)>;

/// For who looks back along the track: growing to the right.
SpanOfHorse AcrossFrom(QVector3D eye) {
    return [=](QVector3D horse) -> Span {
        const auto at = [&](float x, float z) {
            return std::atan2(horse.x() + x - eye.x(), eye.z() - horse.z() - z);
        };
        return {std::min(at(-Elbow, Nose), at(-Elbow, Tail)), std::max(at(Elbow, Nose), at(Elbow, Tail))};
    };
}

/// From the rider's cap down to the hooves, for who has turned so far.
SpanOfHorse DownFrom(QVector3D eye, float turn) {
    return [=](QVector3D horse) -> Span {
        const QVector3D way = eye - horse;
        const float away = way.z() * std::cos(turn) - way.x() * std::sin(turn);
        return {std::atan((way.y() - Cap) / away), std::atan(way.y() / away)};
    };
}

/// Of all who are so many metres behind the leader.
Span OfFight(const Field& field, float reach, const SpanOfHorse& spanOf) {
    constexpr float Letting = 0.2f;  // radians for each metre
    Span fight = spanOf(field.horses.front());
    for (const QVector3D& horse : field.horses) {
        const float slack = Letting * std::max(field.horses.front().z() - horse.z() - reach, 0.f);
        const Span span = spanOf(horse);
        fight = fight.With({span.low + slack, span.high - slack});
    }
    return fight;
}

/// How much the player's horse counts: less and less where the picture would become too wide with it.
float ShareOfOwn(const Field& field, QVector3D eye) {
    if (!field.own) return 0;
    const SpanOfHorse across = AcrossFrom(eye);
    const float width = OfFight(field, Fighting, across).With(across(*field.own)).Width();
    return std::clamp((TooWide - width) / (TooWide - Widest), 0.f, 1.f);
}

Span OfThoseWhoMatter(const Field& field, float reach, float ownShare, const SpanOfHorse& spanOf) {
    const Span fight = OfFight(field, reach, spanOf);
    return ownShare > 0 ? fight.Towards(fight.With(spanOf(*field.own)), ownShare) : fight;
}

}  // namespace

FightFraming::FightFraming(std::optional<float> ahead)
    : m_ahead(ahead),
      m_across(Across, PatienceAcross),
      m_left(-0.2f, Patience),
      m_right(0.2f, Patience),
      m_caps(-0.1f, Patience),
      m_hooves(0, Patience) {}

void FightFraming::Frame(const Field& field, double seconds) {
    if (field.horses.empty()) return;
    if (m_ahead) GoAlong(field, seconds);
    Camera& camera = OwnCamera();
    const QVector3D leader = field.horses.front(), eye = camera.WorldPosition();

    const float ownShare = ShareOfOwn(field, eye);
    const float middle = std::atan2(MiddleLane - eye.x(), eye.z() - leader.z());
    const Span wanted = OfThoseWhoMatter(field, Fighting, ownShare, AcrossFrom(eye));
    const float spare = std::max(Narrowest / (leader - eye).length() - wanted.Width(), 0.f) / 2;
    const float left = middle + m_left.Follow(wanted.low - spare - middle, seconds);
    const float right = middle + m_right.Follow(wanted.high + spare - middle, seconds);
    const float widthForThem = HalfWidth(std::min(right - left, WidestLens), LeftEnd, RightEnd);
    const float turn = left + std::atan(LeftEnd * widthForThem);

    const SpanOfHorse down = DownFrom(eye, turn);
    const float ground = down({MiddleLane, 0, leader.z()}).high;
    const Span upright = OfThoseWhoMatter(field, Chasing, ownShare, down);
    const float caps = ground + m_caps.Follow(upright.low - ground, seconds);
    const float hooves = ground + m_hooves.Follow(upright.high - ground, seconds);
    const float halfHeight = std::max(widthForThem / Aspect, HalfWidth(hooves - caps, HoovesAt, CapsAt));
    const float up = std::atan(HoovesAt * halfHeight) - hooves;
    camera.place.SetEuler({-qRadiansToDegrees(up), 180 - qRadiansToDegrees(turn), 0});
    camera.optics.fieldOfView = 2 * qRadiansToDegrees(std::atan(halfHeight));
}

void FightFraming::GoAlong(const Field& field, double seconds) {
    QVector3D eye = OwnCamera().WorldPosition();
    eye.setX(m_across.Follow(PlaceAcross(field), seconds));
    eye.setZ(field.horses.front().z() + *m_ahead);
    OwnCamera().SetWorldPosition(eye);
}

/// The further back a horse is, the more exactly the camera has to stand in its lane to see it between those
/// before it.
float FightFraming::PlaceAcross(const Field& field) const {
    const QVector3D leader = field.horses.front(), horse = field.own.value_or(leader);
    const float behind = std::max(leader.z() - horse.z(), Closest);
    const float aside = Gap * (*m_ahead + behind) / behind;
    return horse.x() + std::clamp(Across - horse.x(), -aside, aside);
}

}  // namespace Trovenna
