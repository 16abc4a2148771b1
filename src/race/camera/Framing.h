#pragma once

#include <cmath>
#include <optional>
#include <vector>

#include "engine/stage/Camera.h"

namespace Trovenna {

inline constexpr float MiddleLane = -0.5f;  ///< of the twelve, across the track in metres
inline constexpr float HorseLength = 3;     ///< with some room around it
inline constexpr float Nose = 1.5f;         ///< of a horse, before its place
inline constexpr float Cap = 2.2f;          ///< of its rider, above the ground
using namespace engine;

/// The places of the horses in a race.
struct Field {
    std::vector<QVector3D> horses;  ///< the leader's first
    std::optional<QVector3D> own;   ///< the player's best, if one runs
};

/// Points its object's camera at the horses that matter, as a cameraman would.
class Framing : public Component {
public:
    /// Once a frame, after they have moved.
    virtual void Frame(const Field& field, double seconds) = 0;

protected:
    static constexpr float Aspect = 16.f / 9;

    /// Of the picture, as a tangent, when what is so many radians apart shall be at these two places on
    /// either side of its middle.
    static float HalfWidth(float apart, float one, float other) {
        const float tangent = std::tan(apart), sum = one + other, product = 2 * tangent * one * other;
        return (std::sqrt(sum * sum + 2 * tangent * product) - sum) / product;
    }

    /// Looks across the track, turned ahead by so many radians, with the middle lane at this height in the
    /// picture, whose half width is a tangent.
    void LookAcross(float ahead, float ground, float halfWidth);

    Camera& OwnCamera() const { return *Owner().Get<Camera>(); }
};

/// A number that glides after its goal without a sudden move.
class SoftNumber {
public:
    SoftNumber(float value, double patience) : m_wanted(value), m_shown(value), m_patience(patience) {}

    float Follow(float goal, double seconds) {
        const auto part = float(1 - std::exp(-seconds / m_patience));
        m_wanted += (goal - m_wanted) * part;
        return m_shown += (m_wanted - m_shown) * part;
    }

private:
    float m_wanted, m_shown;
    double m_patience;  ///< seconds
};

}  // namespace Trovenna
