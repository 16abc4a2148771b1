#pragma once

#include "server/profile/Horses.h"

namespace server {

/// For sample data: a horse that has run so many races and is another for each turn. It has no name or owner
/// yet.
Horse VariedHorse(int turn, int races);

}  // namespace server
