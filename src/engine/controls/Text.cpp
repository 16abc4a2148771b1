#include "engine/controls/Text.h"

#include "engine/data/ForeignText.h"

namespace engine {

void Text::SetText(const QString& text) {
    constexpr qsizetype Longest = 50'000;  // to lay out a name of megabytes would take minutes
    const QString shown = Readable(text.left(Longest), "(no name)");  // only names are typed by somebody
    if (m_text == shown) return;
    m_text = shown;
    Q_EMIT changed();
}

void Text::SetColour(const QColor& colour) {
    m_colour = colour;
    Q_EMIT changed();
}

void Text::SetAlignment(Alignment alignment) {
    m_alignment = alignment;
    Q_EMIT changed();
}

void Text::SetSprites(const SpriteSet& sprites) {
    m_sprites = sprites;
    Q_EMIT changed();
}

}  // namespace engine
