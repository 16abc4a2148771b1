#pragma once

#include "race/camera/Framing.h"

namespace Trovenna {

/// Films the fight for the lead from before it, so that the whole field is lined up behind the leader. It
/// turns after those who fight and widens until all of them are in the picture, and the player's own horse.
class FightFraming : public Framing {
public:
    /// On the object of a camera, which goes its own way or stays so far before the leader. Such a one goes
    /// across the track to where no rival hides the player's horse.
    explicit FightFraming(std::optional<float> ahead = {});

    void Frame(const Field& field, double seconds) override;

private:
    void GoAlong(const Field& field, double seconds);
    float PlaceAcross(const Field& field) const;

    const std::optional<float> m_ahead;
    SoftNumber m_across;          ///< where the camera stands
    SoftNumber m_left, m_right;   ///< from the middle of the track beside the leader
    SoftNumber m_caps, m_hooves;  ///< below the ground there
};

}  // namespace Trovenna
