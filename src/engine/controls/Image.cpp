/*
 * Holds a picture, its tint and its fill, and emits changed for the view.
 */
#include "engine/controls/Image.h"

namespace engine {

void Image::SetSprite(const Sprite& sprite) {
    ++m_turn;
    m_sprite = sprite;
    Q_EMIT changed();
}

Callback<const Sprite&> Image::Later() {
    // SetSprite and Later both raise m_turn: a picture awaited at turn 3 is dropped once the turn
    // is 4.
    return {this, [this, turn = ++m_turn](const Sprite& sprite) {
                if (turn == m_turn) SetSprite(sprite);
            }};
}

void Image::SetTint(const QColor& tint) {
    if (m_tint == tint) return;
    m_tint = tint;
    Q_EMIT changed();
}

void Image::SetFill(double fill) {
    const double kept = fill > 0 ? qMin(fill, 1.0) : 0;  // also for not-a-number
    if (m_fill == kept) return;
    m_fill = kept;
    Q_EMIT changed();
}

}  // namespace engine
