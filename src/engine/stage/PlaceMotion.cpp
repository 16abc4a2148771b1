/*
 * Makes tweens that drive a place through its setters, and works out the paths and durations for
 * them. A curve from RoundThrough can go to Along, with SecondsAtSpeed giving its duration.
 */
#include "engine/stage/PlaceMotion.h"

namespace engine::PlaceMotion {

Tween Move(Place& place, QVector3D to, double seconds) {
    const auto start = [&place, to] {
        // The start is read when this outer function runs, not when the tween is made.
        return [&place, to, from = place.GetPosition()](double part) {
            place.SetPosition(from + (to - from) * float(part));
        };
    };
    return Tween::FromThere(seconds, start).For(place);
}

Tween Turn(Place& place, const QQuaternion& to, double seconds) {
    const auto start = [&place, to] {
        return [&place, to, from = place.GetRotation()](double part) {
            // slerp stops at its ends, so a part above 1 stays at the target, whereas Move would
            // go past it.
            place.SetRotation(QQuaternion::slerp(from, to, float(part)));
        };
    };
    return Tween::FromThere(seconds, start).For(place);
}

Tween Along(Place& place, std::vector<QVector3D> points, double seconds) {
    return Tween::Path(std::move(points), seconds, [&place](QVector3D at) { place.SetPosition(at); })
        .For(place);
}

// Ways of 3 and 4 metres at 2 metres a second take 3.5 seconds. Fewer than two points, or a speed
// of zero or less, give 0.
double SecondsAtSpeed(const std::vector<QVector3D>& points, double metresASecond) {
    double metres = 0;
    for (std::size_t i = 1; i < points.size(); ++i) metres += points[i].distanceToPoint(points[i - 1]);
    return metresASecond > 0 ? metres / metresASecond : 0;
}

std::vector<QVector3D> RoundThrough(const std::vector<QVector3D>& points) {
    constexpr int Steps = 32;
    std::vector<QVector3D> round;
    const auto at = [&](std::size_t i) { return points[i % points.size()]; };
    for (std::size_t i = 0; i < points.size(); ++i) {
        // Adding the size before taking 1 keeps the unsigned index from wrapping below zero at the
        // first point.
        const QVector3D a = at(i + points.size() - 1), b = at(i), c = at(i + 1), d = at(i + 2);
        for (int step = 0; step < Steps; ++step) {
            // Step 0 gives b itself, and c comes as step 0 of the next stretch, so no point is
            // doubled. Four points give 4 * 32 + 1 = 129.
            const float t = float(step) / Steps;  // Catmull-Rom
            round.push_back(b +
                            0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
        }
    }
    if (!points.empty()) round.push_back(points.front());
    return round;
}

}  // namespace engine::PlaceMotion
