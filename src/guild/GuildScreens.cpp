#include "guild/GuildScreens.h"

namespace Trovenna {

Screens GuildScreens() {
    Screens screens;
    return screens;
}

}  // namespace Trovenna
