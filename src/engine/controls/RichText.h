#pragma once

#include <QString>
#include <QStringList>

namespace engine {

/// Inline pictures by number, as addresses.
using SpriteSet = QStringList;

/// The markup of the game's texts: <color=#RRGGBB, #RRGGBBAA or name>, <size=n or n%>, <b>, <i>, <u>,
/// <link="id">, <sprite=n>, real line breaks, the two characters backslash-n, and \UXXXXXXXX for a character.
namespace RichText {

bool HasMarkup(const QString& text);

/// Whether it changes the font's size. Only that needs a whole text document, which is slow and can't elide.
bool HasSizes(const QString& text);

/// For the views, whose font is `fontSize` high. Unclosed and stray tags do no harm; unknown ones show as
/// they are.
QString ToHtml(const QString& text, const SpriteSet& sprites, double fontSize = 34);

/// Makes a text that somebody else wrote show literally.
QString Escape(const QString& foreignText);

/// What `<sprite=n>` means where a label has no set of its own.
void SetCommonSprites(const SpriteSet& sprites);

}  // namespace RichText
}  // namespace engine
