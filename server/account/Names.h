#pragma once

#include <QString>

namespace server {

/// Refuses a name in which nothing can be seen, and signs that turn the direction of writing: with them one
/// name reads like another. Joiners may stay, for emoji and Persian names need them.
void RequireReadable(const QString& name);

}  // namespace server
