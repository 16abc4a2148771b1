#include "guild/entry/EntryScreens.h"

#include "guild/entry/GuildWindow.h"
#include "guild/entry/SelectOptionGuildWindow.h"
#include "guild/form/CreateGuildWindow.h"
#include "guild/list/GuildDetailWindow.h"
#include "guild/list/JoinGuildGuildListWindow.h"
#include "guild/settings/GuildSettingWindow.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens GuildEntryScreens() {
    using Templates::Window;
    namespace Id = ScreenIds;

    Screens screens;
    screens.menuScreens = {
        Window<GuildWindow>(Id::GuildWindow, "guild/entry/GuildWindow.qml"),
        Window<SelectOptionGuildWindow>(Id::SelectOptionGuildWindow,
                                        "guild/entry/SelectOptionGuildWindow.qml"),
        Window<JoinGuildGuildListWindow>(Id::JoinGuildGuildListWindow,
                                         "guild/list/JoinGuildGuildListWindow.qml"),
        Window<GuildDetailWindow>(Id::GuildDetailWindow, "guild/list/GuildDetailWindow.qml"),
        Window<CreateGuildWindow>(Id::CreateGuildWindow, "guild/form/CreateGuildWindow.qml"),
        Window<GuildSettingWindow>(Id::GuildSettingWindow, "guild/settings/GuildSettingWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
