#include "guild/entry/EntryScreens.h"

#include "guild/entry/GuildWindow.h"
#include "guild/entry/SelectOptionGuildWindow.h"
#include "guild/form/CreateGuildWindow.h"
#include "guild/list/GuildDetailWindow.h"
#include "guild/list/JoinGuildGuildListWindow.h"
#include "guild/settings/GuildSettingWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens GuildEntryScreens() {
    using Templates::Window;

    Screens screens;
    screens.menuScreens = {
        Window<GuildWindow>("guild/entry/GuildWindow.qml"),
        Window<SelectOptionGuildWindow>("guild/entry/SelectOptionGuildWindow.qml"),
        Window<JoinGuildGuildListWindow>("guild/list/JoinGuildGuildListWindow.qml"),
        Window<GuildDetailWindow>("guild/list/GuildDetailWindow.qml"),
        Window<CreateGuildWindow>("guild/form/CreateGuildWindow.qml"),
        Window<GuildSettingWindow>("guild/settings/GuildSettingWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
