/*
 * Gathers the screens for a guild's races, tying each class to its id and its QML file.
 */
#include "guildvault/races/GuildRaceScreens.h"

#include "guildvault/races/GuildCreateRaceWindow.h"
#include "guildvault/races/GuildJoinRequirementsWindow.h"
#include "guildvault/races/GuildListRaceWindow.h"
#include "guildvault/rewards/GuildChooseItemFromListItemsPopup.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens GuildRaceScreens() {
    using namespace Templates;
    Screens screens;
    screens.popups = {
        Popup<GuildChooseItemFromListItemsPopup>(ScreenIds::GuildChooseItemFromListItemsPopup,
                                                 "guildvault/rewards/GuildChooseItemFromListItemsPopup.qml")};
    // GuildCreateRaceWindow and GuildJoinRequirementsWindow close themselves with CloseMenuWindow
    // under these ids, so they belong here and not among the popups. The class, id and file in
    // each entry have to match.
    screens.menuScreens = {
        Window<GuildCreateRaceWindow>(ScreenIds::GuildCreateRaceWindow,
                                      "guildvault/races/GuildCreateRaceWindow.qml"),
        Window<GuildListRaceWindow>(ScreenIds::GuildListRaceWindow,
                                    "guildvault/races/GuildListRaceWindow.qml"),
        Window<GuildJoinRequirementsWindow>(ScreenIds::GuildJoinRequirementsWindow,
                                            "guildvault/races/GuildJoinRequirementsWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
