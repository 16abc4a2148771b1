#pragma once

#include "race/camera/Framing.h"

namespace Trovenna {

/// Films the last stretch from beside the track, with the leader always as large: so small that those who
/// chase him are in the picture. Before the line it looks ahead, so that the post comes into the picture and
/// the field runs past it. There it stays until everybody is across; it only turns a little after a horse
/// while the next one is far, and goes along with the last.
///
/// It is level with the leader's nose, and later with the line: from anywhere else a horse in another lane
/// would seem to be further ahead or back than it is.
class FinishFraming : public Framing {
public:
    explicit FinishFraming(const Transform& finish) : m_finish(finish) {}

    void Frame(const Field& field, double seconds) override;

private:
    const Transform& m_finish;
    SoftNumber m_distance{95, 0.4};  ///< of the leader
    SoftNumber m_wider{0, 0.4};      ///< than before the line, in metres
};

}  // namespace Trovenna
