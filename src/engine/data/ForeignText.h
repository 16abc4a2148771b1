#pragma once

#include <QString>

/// Texts that somebody else wrote, such as names.
namespace engine {

/// Whether there is anything to see in it.
bool HasVisible(const QString& text);

/// Leaves out the signs that turn the direction of writing, by which one name could pass for another. Joiners
/// stay, because emoji and some scripts need them.
QString WithoutTurns(QString text);

/// Leaves out the marks that pile up on one letter beyond what any script needs: a tower of them covers all
/// that stands above.
QString WithoutTowers(const QString& text);

}  // namespace engine
