/*
 * Builds the list of four guild windows, each of which joins a window class to its screen id and
 * its QML file.
 */
#include "guild/members/MemberScreens.h"

#include "guild/info/GuildInfoWindow.h"
#include "guild/management/GuildManagementWindow.h"
#include "guild/members/GuildMemberProfileWindow.h"
#include "guild/ranking/GuildRankingWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens MemberScreens() {
    using namespace Templates;
    Screens screens;
    // A window's class, id and file belong together in one entry; the profile window that the
    // members' code opens is registered here too, beside the three larger ones.
    screens.menuScreens = {
        Window<GuildInfoWindow>(ScreenIds::GuildInfoWindow, "guild/info/GuildInfoWindow.qml"),
        Window<GuildRankingWindow>(ScreenIds::GuildRankingWindow, "guild/ranking/GuildRankingWindow.qml"),
        Window<GuildManagementWindow>(ScreenIds::GuildManagementWindow,
                                      "guild/management/GuildManagementWindow.qml"),
        Window<GuildMemberProfileWindow>(ScreenIds::GuildMemberProfileWindow,
                                         "guild/members/GuildMemberProfileWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
