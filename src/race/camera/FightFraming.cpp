#include "race/camera/FightFraming.h"

#include <QtMath>

namespace Trovenna {

namespace {

// Metres.
constexpr float Fighting = 2.5f;  // behind the leader; who is further back is let go step by step
constexpr float Narrowest = 6.2f;
constexpr float Tail = -1, Elbow = 0.5f;
constexpr float Across = 5;      // where a horse looks best from
constexpr float Gap = 0.45f;     // through which a horse is seen between two others
constexpr float Closest = 1.5f;  // behind another horse that may hide it

// Radians.
constexpr float Widest = 0.6f;  // a picture in which horses still look large
constexpr float TooWide = 0.8f;

// In the picture, from its middle to its edge. The ranking has the left quarter.
constexpr float LeftEnd = 0.48f, RightEnd = 0.94f;
constexpr float HoovesAt = 0.66f;

constexpr double Patience = 0.6, PatienceAcross = 1.2;  // seconds

}  // namespace

FightFraming::FightFraming(std::optional<float> ahead)
    : m_ahead(ahead), m_across(Across, PatienceAcross), m_left(-0.2f, Patience), m_right(0.2f, Patience) {}

void FightFraming::Frame(const Field& field, double seconds) {
    if (field.horses.empty()) return;
    const QVector3D leader = field.horses.front();
    Camera& camera = OwnCamera();
    QVector3D eye = camera.WorldPosition();
    if (m_ahead) {
        eye.setX(m_across.Follow(PlaceAcross(field), seconds));
        eye.setZ(leader.z() + *m_ahead);
        camera.SetWorldPosition(eye);
    }

    const float middle = std::atan2(MiddleLane - eye.x(), eye.z() - leader.z());
    const Span wanted = SpanOf(field);
    const float spare = std::max(Narrowest / (leader - eye).length() - wanted.Width(), 0.f) / 2;
    const float left = middle + m_left.Follow(wanted.left - spare - middle, seconds);
    const float right = middle + m_right.Follow(wanted.right + spare - middle, seconds);

    const float halfWidth = HalfWidth(right - left, LeftEnd, RightEnd);
    const float turn = left + std::atan(LeftEnd * halfWidth);
    const auto below = [&](QVector3D hooves) {
        const QVector3D way = eye - hooves;
        return std::atan(way.y() / (way.z() * std::cos(turn) - way.x() * std::sin(turn)));
    };
    // The leader's hooves would jump with each change of the lead; the track below him doesn't.
    const float up = std::atan(HoovesAt * halfWidth / Aspect) -
                     std::max(below({MiddleLane - 5, 0, leader.z()}), below({MiddleLane + 5, 0, leader.z()}));
    camera.place.SetEuler({-qRadiansToDegrees(up), 180 - qRadiansToDegrees(turn), 0});
    camera.optics.fieldOfView = 2 * qRadiansToDegrees(std::atan(halfWidth / Aspect));
}

/// The further back a horse is, the more exactly the camera has to stand in its lane to see it between those
/// before it.
float FightFraming::PlaceAcross(const Field& field) const {
    const QVector3D leader = field.horses.front(), horse = field.own.value_or(leader);
    const float behind = std::max(leader.z() - horse.z(), Closest);
    const float aside = Gap * (*m_ahead + behind) / behind;
    return horse.x() + std::clamp(Across - horse.x(), -aside, aside);
}

FightFraming::Span FightFraming::SpanOf(QVector3D horse) const {
    const QVector3D eye = OwnCamera().WorldPosition();
    const auto at = [&](float x, float z) {
        return std::atan2(horse.x() + x - eye.x(), eye.z() - horse.z() - z);
    };
    return {std::min(at(-Elbow, Nose), at(-Elbow, Tail)), std::max(at(Elbow, Nose), at(Elbow, Tail))};
}

FightFraming::Span FightFraming::SpanOf(const Field& field) const {
    constexpr float Letting = 0.2f;  // radians for each metre
    const float leader = field.horses.front().z();
    Span fight = SpanOf(field.horses.front());
    for (const QVector3D& horse : field.horses) {
        const float slack = Letting * std::max(leader - horse.z() - Fighting, 0.f);
        const Span span = SpanOf(horse);
        fight = fight.With({span.left + slack, span.right - slack});
    }
    if (!field.own) return fight;
    const Span all = fight.With(SpanOf(*field.own));
    const float share = std::clamp((TooWide - all.Width()) / (TooWide - Widest), 0.f, 1.f);
    return {fight.left + (all.left - fight.left) * share, fight.right + (all.right - fight.right) * share};
}

}  // namespace Trovenna
