#include "race/camera/FightFraming.h"

#include <QtMath>

namespace Trovenna {

namespace {

// Metres.
constexpr float NeckAndNeck = 0.7f;
constexpr float InTouch = 6;  // from the first to the last who takes part
constexpr float Tail = -1, Elbow = 0.5f;

// Radians.
constexpr float Narrowest = 0.34f;
constexpr float Together = 0.48f;  // a picture in which horses still look close

// In the picture, from its middle to its edge. The ranking has the left quarter.
constexpr float LeftEnd = 0.48f, RightEnd = 0.94f;
constexpr float HoovesAt = 0.66f;

constexpr double Patience = 0.6;  // seconds

}  // namespace

FightFraming::FightFraming(std::optional<float> ahead)
    : m_ahead(ahead), m_left(-0.2f, Patience), m_right(0.2f, Patience), m_below(0, Patience) {}

void FightFraming::Frame(const std::vector<QVector3D>& horses, double seconds) {
    if (horses.empty()) return;
    Camera& camera = OwnCamera();
    QVector3D eye = camera.WorldPosition();
    if (m_ahead) {
        eye.setZ(horses.front().z() + *m_ahead);
        camera.SetWorldPosition(eye);
    }

    const float middle = std::atan2(MiddleLane - eye.x(), eye.z() - horses.front().z());
    const auto [fight, fighters] = FightOf(horses);
    const float spare = std::max(Narrowest - fight.Width(), 0.f) / 2;
    const float left = middle + m_left.Follow(fight.left - spare - middle, seconds);
    const float right = middle + m_right.Follow(fight.right + spare - middle, seconds);

    const float halfWidth = HalfWidth(right - left, LeftEnd, RightEnd);
    const float turn = left + std::atan(LeftEnd * halfWidth);
    const auto below = [&](QVector3D hooves) {
        const QVector3D way = eye - hooves;
        return std::atan(way.y() / (way.z() * std::cos(turn) - way.x() * std::sin(turn)));
    };
    const float leader = below(horses.front());
    const float lowest = below(std::ranges::max(fighters, {}, below));
    const float up =
        std::atan(HoovesAt * halfWidth / Aspect) - leader - m_below.Follow(lowest - leader, seconds);
    camera.place.SetEuler({-qRadiansToDegrees(up), 180 - qRadiansToDegrees(turn), 0});
    camera.optics.fieldOfView = 2 * qRadiansToDegrees(std::atan(halfWidth / Aspect));
}

FightFraming::Span FightFraming::SpanOf(QVector3D horse) const {
    const QVector3D eye = OwnCamera().WorldPosition();
    const auto at = [&](float x, float z) {
        return std::atan2(horse.x() + x - eye.x(), eye.z() - horse.z() - z);
    };
    return {std::min(at(-Elbow, Nose), at(-Elbow, Tail)), std::max(at(Elbow, Nose), at(Elbow, Tail))};
}

FightFraming::Fight FightFraming::FightOf(const std::vector<QVector3D>& horses) const {
    Fight fight{SpanOf(horses.front()), {}};
    for (const QVector3D& horse : horses) {
        const float gap = horses.front().z() - horse.z();
        const Span wider = fight.span.With(SpanOf(horse));
        if (gap > NeckAndNeck && (gap > InTouch || wider.Width() > Together)) continue;
        fight.span = wider;
        fight.horses.push_back(horse);
    }
    return fight;
}

}  // namespace Trovenna
