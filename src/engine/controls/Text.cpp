#include "engine/controls/Text.h"

#include "engine/data/ForeignText.h"

namespace engine {

namespace {

/// A name can be all unseen signs, pass for another, or cover its neighbours.
QString Readable(const QString& text) {
    const auto isPlain = [](QChar sign) { return sign.unicode() < 0x7f; };
    if (std::ranges::all_of(text, isPlain)) return text;  // the game's own mostly is
    return HasVisible(text) ? WithoutTowers(WithoutTurns(text)) : "(no name)";
}

}  // namespace

void Text::SetText(const QString& text) {
    constexpr qsizetype Longest = 50'000;  // to lay out a name of megabytes would take minutes
    const QString shown = Readable(text.left(Longest));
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
