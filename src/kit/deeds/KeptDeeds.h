#pragma once

#include <QString>

/// What costs each time, or has gone to the wallet, and may have been done without the player knowing. It
/// stands on the device from before it is sent, so that it outlives the game and the sign-in. Each player has
/// their own.
namespace Trovenna::KeptDeeds {

void Add(const QString& deed);
void Remove(const QString& deed);
void RemoveAll(const QString& beginning);  ///< of their names
bool Has(const QString& deed);

}  // namespace Trovenna::KeptDeeds
