#pragma once

#include "api/RequestCallback.h"

/// What the game itself does about a request that no feature can do anything about: it tells the player,
/// signs them out, or closes for maintenance.
namespace Trovenna::RequestRules {

/// Statuses that a feature acts on itself.
bool IsForCaller(int status);

RequestEnd ActOnLostConnection();
RequestEnd ActOnStatus(int status, const QByteArray& body);

}  // namespace Trovenna::RequestRules
