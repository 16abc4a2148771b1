#pragma once

#include <QString>

namespace engine {

/// What somebody else wrote, as it can be shown: without the signs that turn the direction of writing, by
/// which one name could pass for another. Joiners stay, because emoji and some scripts need them. A text of
/// nothing but unseen signs gives `otherwise`.
QString Readable(const QString& text, const QString& otherwise);

}  // namespace engine
