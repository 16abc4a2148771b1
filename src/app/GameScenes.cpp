/*
 * Gathers the screens of all the rooms into one Screens object and defines each of its scenes by
 * name. Every scene's builder receives the whole collection, so a scene can use what other rooms
 * contribute.
 */
#include "app/GameScenes.h"

#include "core/CoreScreens.h"
#include "economy/EconomyScreens.h"
#include "farm/FarmScreens.h"
#include "guild/GuildScreens.h"
#include "guildvault/GuildVaultScreens.h"
#include "hub/HubScreens.h"
#include "menu/MenuScreens.h"
#include "messaging/MessagingScreens.h"
#include "profile/ProfileScreens.h"
#include "race/RaceScreens.h"
#include "realtime/RealtimeScreens.h"

namespace Trovenna {

Screens AllScreens() {
    Screens all;
    for (const auto room : {
             // A room missing from this list contributes nothing to the game; the rooms are merged
             // in this order.
             CoreScreens,
             RealtimeScreens,
             RaceScreens,
             EconomyScreens,
             ProfileScreens,
             FarmScreens,
             GuildScreens,
             HubScreens,
             GuildVaultScreens,
             MessagingScreens,
             MenuScreens,
         })
        all += room();
    return all;
}

void DefineScenes(Scenes& scenes) {
    // Shared because the builders run after this function may have returned: each lambda holds a
    // reference to the collection, which keeps it alive as long as one of them exists.
    const auto all = std::make_shared<Screens>(AllScreens());
    for (const auto& [name, build] : all->scenes)
        scenes.Define(name, [all, build = build](Scene& scene) { build(scene, *all); });
}

}  // namespace Trovenna
