#include "guild/GuildScreens.h"

#include "guild/GuildController.h"

namespace Trovenna {

Screens GuildScreens() {
    Screens screens;
    screens.menuObjects = {
        {"GuildController", [](Object& object) { object.Add<GuildController>().m_IsNeedDestroy = true; }}};
    return screens;
}

}  // namespace Trovenna
