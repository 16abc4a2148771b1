#include "guild/farm/GuildFarmScreens.h"

#include "guild/farm/GuildLendingWindow.h"
#include "guild/farm/GuildMyHorseWindow.h"
#include "guild/farm/GuildRegisterHorseToGuildWindow.h"
#include "guild/farm/horse/GuildHorseInBlackListInfoWindow.h"
#include "guild/farm/horse/GuildHorseInfoWindow.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens GuildFarmScreens() {
    using Templates::Window;
    namespace Id = ScreenIds;
    Screens screens;
    screens.menuScreens = {
        Window<GuildMyHorseWindow>(Id::GuildMyHorseWindow, "guild/farm/GuildMyHorseWindow.qml"),
        Window<GuildRegisterHorseToGuildWindow>(Id::GuildRegisterHorseToGuildWindow,
                                                "guild/farm/GuildRegisterHorseToGuildWindow.qml"),
        Window<GuildLendingWindow>(Id::GuildLendingWindow, "guild/farm/GuildLendingWindow.qml"),
        Window<GuildHorseInfoWindow>(Id::GuildHorseInfoWindow, "guild/farm/horse/GuildHorseInfoWindow.qml"),
        Window<GuildHorseInBlackListInfoWindow>(Id::GuildHorseInBlackListInfoWindow,
                                                "guild/farm/horse/GuildHorseInBlackListInfoWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
