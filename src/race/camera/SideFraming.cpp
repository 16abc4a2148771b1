#include "race/camera/SideFraming.h"

#include <span>

namespace Trovenna {

namespace {

// Metres.
constexpr float LeastBehind = 9;
constexpr float MostBehind = 18, MostBehindForOwn = 40, TooFarForOwn = 46;
constexpr float OuterLane = 5.5f;  // from the middle one

// In the picture, from its bottom at -1 to 1. The marker needs some room below the clock.
constexpr float ButtonsAt = -0.76f, HighestCap = 0.6f;

constexpr std::size_t InTheFight = 4;

/// How far the last of those who can still win is behind the first.
float BehindLeader(const std::vector<QVector3D>& horses) {
    float behind = LeastBehind;
    for (const QVector3D& horse : std::span(horses).first(std::min(horses.size(), InTheFight)))
        if (const float gap = horses.front().z() - horse.z() + HorseLength; gap <= MostBehind)
            behind = std::max(behind, gap);
    return behind;
}

float Behind(const Field& field, QVector3D eye) {
    const float fight = BehindLeader(field.horses);
    if (!field.own) return fight;
    // In a lane close to the camera it is further to the side.
    const float closeness = (eye.x() - MiddleLane) / (eye.x() - field.own->x());
    const float own = std::max(fight, (field.horses.front().z() - field.own->z() + HorseLength) * closeness);
    const float share = std::clamp((TooFarForOwn - own) / (TooFarForOwn - MostBehindForOwn), 0.f, 1.f);
    return fight + (own - fight) * share;
}

/// By how much a camera has to rise so that a horse is seen over those beside it.
float RiseFor(QVector3D seen, const std::vector<QVector3D>& horses, QVector3D eye) {
    constexpr float Body = 2, ToSeeOverANeighbour = 9, Lane = 1;
    float rise = 0;
    for (const QVector3D& horse : horses) {
        const QVector3D sight = eye - seen, away = horse - seen;
        const float part = away.x() / sight.x();  // of the way to the camera
        if (part <= 0 || part >= 1) continue;
        const float beside = std::abs(away.z() - sight.z() * part);
        const float hidden = std::clamp(Body - beside, 0.f, 1.f);
        rise = std::max(rise, hidden * ToSeeOverANeighbour / std::max(std::abs(away.x()), Lane));
    }
    return rise;
}

/// For the player's horse and for those who fight for the lead.
float Rise(const Field& field, QVector3D eye) {
    constexpr float Fight = 2, LetGo = 2;  // metres behind the leader
    float rise = field.own ? RiseFor(*field.own, field.horses, eye) : 0;
    for (const QVector3D& horse : field.horses) {
        const float share = std::clamp(1 - (field.horses.front().z() - horse.z() - Fight) / LetGo, 0.f, 1.f);
        if (share > 0) rise = std::max(rise, share * RiseFor(horse, field.horses, eye));
    }
    return rise;
}

/// From the horizon down to what is so high above a lane, which is so far behind the middle one: radians.
float Down(QVector3D eye, float lane, float height = 0) {
    return std::atan((eye.y() - height) / (std::abs(eye.x() - MiddleLane) + lane));
}

}  // namespace

SideFraming::SideFraming(Layout layout)
    : m_layout(layout), m_behind(LeastBehind, 0.5), m_height(layout.height, 0.8) {}

void SideFraming::Frame(const Field& field, double seconds) {
    if (field.horses.empty()) return;
    QVector3D eye = OwnCamera().WorldPosition();
    eye.setZ(field.horses.front().z() + Nose);
    constexpr double Sinks = 0.4;  // metres a second: rivals come and go, the camera doesn't bob with them
    m_rise = std::max(Rise(field, eye), m_rise - float(Sinks * seconds));
    eye.setY(m_height.Follow(m_layout.height + m_rise, seconds));
    OwnCamera().SetWorldPosition(eye);

    const float behind = m_behind.Follow(Behind(field, eye), seconds);
    const float front = std::abs(m_layout.leader), apart = std::atan(behind / std::abs(eye.x() - MiddleLane));
    const float nearest = Down(eye, -OuterLane), farthest = Down(eye, OuterLane, Cap);
    const float halfHeight = std::max(HalfWidth(apart, front, std::abs(m_layout.last)) / Aspect,
                                      (nearest - farthest) / (HighestCap - ButtonsAt));
    const float ground = std::max(m_layout.ground, ButtonsAt + (nearest - Down(eye, 0)) / halfHeight);
    LookAcross(-std::atan(front * halfHeight * Aspect), ground, halfHeight * Aspect);
}

}  // namespace Trovenna
