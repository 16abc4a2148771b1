#pragma once

#include "server/profile/Horses.h"

namespace server {

/// For sample data: another horse for each turn. It has no name or owner yet.
Horse VariedHorse(int turn);

}  // namespace server
