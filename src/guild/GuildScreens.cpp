#include "guild/GuildScreens.h"

#include "guild/GuildController.h"
#include "guild/entry/EntryScreens.h"
#include "guild/farm/GuildFarmScreens.h"

namespace Trovenna {

Screens GuildScreens() {
    Screens screens;
    screens.menuObjects = {
        {"GuildController", [](Object& object) { object.Add<GuildController>().m_IsNeedDestroy = true; }}};
    screens += GuildEntryScreens();
    screens += GuildFarmScreens();
    return screens;
}

}  // namespace Trovenna
