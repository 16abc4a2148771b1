#include "guild/members/MemberScreens.h"

#include "guild/info/GuildInfoWindow.h"
#include "guild/management/GuildManagementWindow.h"
#include "guild/members/GuildMemberProfileWindow.h"
#include "guild/ranking/GuildRankingWindow.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens MemberScreens() {
    using namespace Templates;
    namespace Id = ScreenIds;
    Screens screens;
    screens.menuScreens = {
        Window<GuildInfoWindow>(Id::GuildInfoWindow, "guild/info/GuildInfoWindow.qml"),
        Window<GuildRankingWindow>(Id::GuildRankingWindow, "guild/ranking/GuildRankingWindow.qml"),
        Window<GuildManagementWindow>(Id::GuildManagementWindow,
                                      "guild/management/GuildManagementWindow.qml"),
        Window<GuildMemberProfileWindow>(Id::GuildMemberProfileWindow,
                                         "guild/members/GuildMemberProfileWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
