/*
 * Lists the guild farm's five menu windows, pairing each id with its class and its QML file. The
 * function builds the value afresh on every call and keeps no state.
 */
#include "guild/farm/GuildFarmScreens.h"

#include "guild/farm/GuildLendingWindow.h"
#include "guild/farm/GuildMyHorseWindow.h"
#include "guild/farm/GuildRegisterHorseToGuildWindow.h"
#include "guild/farm/horse/GuildHorseInBlackListInfoWindow.h"
#include "guild/farm/horse/GuildHorseInfoWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens GuildFarmScreens() {
    using Templates::Window;
    Screens screens;
    // The ordinary and the blacklist view of a horse take the same properties type, yet each has
    // an id, a class and a QML file of its own. Giving one the other's id would still fit the type
    // but open the wrong view.
    screens.menuScreens = {
        Window<GuildMyHorseWindow>(ScreenIds::GuildMyHorseWindow, "guild/farm/GuildMyHorseWindow.qml"),
        Window<GuildRegisterHorseToGuildWindow>(ScreenIds::GuildRegisterHorseToGuildWindow,
                                                "guild/farm/GuildRegisterHorseToGuildWindow.qml"),
        Window<GuildLendingWindow>(ScreenIds::GuildLendingWindow, "guild/farm/GuildLendingWindow.qml"),
        Window<GuildHorseInfoWindow>(ScreenIds::GuildHorseInfoWindow,
                                     "guild/farm/horse/GuildHorseInfoWindow.qml"),
        Window<GuildHorseInBlackListInfoWindow>(ScreenIds::GuildHorseInBlackListInfoWindow,
                                                "guild/farm/horse/GuildHorseInBlackListInfoWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
