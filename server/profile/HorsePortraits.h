#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The small pictures of horses in lists and gates: each as it is dressed. The large ones the game puts
/// together by itself.
class HorsePortraits {
public:
    static void AddTo(Router& rest, Game& game);
    static QString AddressOf(const Files& files, const Horse& horse);
};

}  // namespace server
