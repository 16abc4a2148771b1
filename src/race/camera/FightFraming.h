#pragma once

#include <optional>

#include "race/camera/Framing.h"

namespace Trovenna {

/// Films the fight for the lead from before it, so that the whole field is lined up behind the leader. It
/// turns after those who fight and widens until all of them are in the picture.
class FightFraming : public Framing {
public:
    /// On the object of a camera, which goes its own way or stays so far before the leader.
    explicit FightFraming(std::optional<float> ahead = {});

    void Frame(const std::vector<QVector3D>& horses, double seconds) override;

private:
    /// Where something is for who looks back along the track: radians, growing to the right.
    struct Span {
        float left, right;
        Span With(Span other) const { return {std::min(left, other.left), std::max(right, other.right)}; }
        float Width() const { return right - left; }
    };

    struct Fight {
        Span span;
        std::vector<QVector3D> horses;
    };

    Span SpanOf(QVector3D horse) const;
    Fight FightOf(const std::vector<QVector3D>& horses) const;

    const std::optional<float> m_ahead;
    SoftNumber m_left, m_right;  ///< from the middle of the track beside the leader
    SoftNumber m_below;          ///< from the leader's hooves to the lowest of the fight
};

}  // namespace Trovenna
