/*
 * Builds the guild's screen table by appending the entry, farm and member tables to a menu object
 * that carries the GuildController with its m_IsNeedDestroy flag set.
 */
#include "guild/GuildScreens.h"

#include "guild/GuildController.h"
#include "guild/entry/EntryScreens.h"
#include "guild/farm/GuildFarmScreens.h"
#include "guild/members/MemberScreens.h"

namespace Trovenna {

Screens GuildScreens() {
    Screens screens;
    screens.menuObjects = {
        {"GuildController", [](Object& object) { object.Add<GuildController>().m_IsNeedDestroy = true; }}};
    screens += GuildEntryScreens();
    screens += GuildFarmScreens();
    screens += MemberScreens();
    return screens;
}

}  // namespace Trovenna
