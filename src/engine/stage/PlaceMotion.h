#pragma once

#include "engine/stage/Place.h"
#include "engine/time/Tween.h"

/// Tweens that move and turn a place from where it is when they start. They end with it and can be killed by
/// it.
namespace engine::PlaceMotion {

Tween Move(Place& place, QVector3D to, double seconds);
Tween Turn(Place& place, const QQuaternion& to, double seconds);  ///< the shortest way
/// In straight lines, at an even speed.
Tween Along(Place& place, std::vector<QVector3D> points, double seconds);

/// How long a way through these points takes at a speed.
double SecondsAtSpeed(const std::vector<QVector3D>& points, double metresASecond);

/// Many points on a smooth, closed curve through a few; the last one is the first again.
std::vector<QVector3D> RoundThrough(const std::vector<QVector3D>& points);

}  // namespace engine::PlaceMotion
