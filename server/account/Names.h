#pragma once

#include <QString>

namespace server {

/// Matches what a name is made of beside blanks: a digit, or a letter with the marks and joiners that belong
/// to it.
inline const QString NameCharacter = R"((?:\p{N}|\p{L}(?:\p{M}|[\x{200C}\x{200D}](?=[\p{L}\p{M}]))*))";

/// Refuses a name in which nothing can be seen, signs that turn the direction of writing, with which one name
/// reads like another, and towers of marks. Joiners may stay, for emoji and Persian names need them.
void RequireReadable(const QString& name);

}  // namespace server
