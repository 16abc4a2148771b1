#pragma once

#include <QString>

namespace engine {
class Text;
}

/// What the windows of the guild farm write alike. All of it is rich text.
namespace Trovenna::GuildFarmTexts {

/// A player's or a horse's name; "---" for none.
QString Name(const QString& name);

/// "25%", "12.5%".
QString Share(double percent);

/// Writes where in the farm a horse is, in that place's colour.
void ShowStatus(engine::Text& label, const QString& lendingStatus);

}  // namespace Trovenna::GuildFarmTexts
