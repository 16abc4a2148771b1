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
    screens.menuScreens = {
        Window<GuildMyHorseWindow>("guild/farm/GuildMyHorseWindow.qml"),
        Window<GuildRegisterHorseToGuildWindow>("guild/farm/GuildRegisterHorseToGuildWindow.qml"),
        Window<GuildLendingWindow>("guild/farm/GuildLendingWindow.qml"),
        Window<GuildHorseInfoWindow>("guild/farm/horse/GuildHorseInfoWindow.qml"),
        Window<GuildHorseInBlackListInfoWindow>("guild/farm/horse/GuildHorseInBlackListInfoWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
