/*
 * Gathers the guild's way-in, list, form and settings windows into one Screens value. Each row
 * ties a ScreenId to the window class that runs it and the QML file that draws it, so the three
 * must be changed together.
 */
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
    // These ids go into menuScreens because the guild code opens them with OpenMenuWindow, not
    // OpenPopup. A window added to this group needs its row here too.
    screens.menuScreens = {
        Window<GuildWindow>(ScreenIds::GuildWindow, "guild/entry/GuildWindow.qml"),
        Window<SelectOptionGuildWindow>(ScreenIds::SelectOptionGuildWindow,
                                        "guild/entry/SelectOptionGuildWindow.qml"),
        Window<JoinGuildGuildListWindow>(ScreenIds::JoinGuildGuildListWindow,
                                         "guild/list/JoinGuildGuildListWindow.qml"),
        Window<GuildDetailWindow>(ScreenIds::GuildDetailWindow, "guild/list/GuildDetailWindow.qml"),
        Window<CreateGuildWindow>(ScreenIds::CreateGuildWindow, "guild/form/CreateGuildWindow.qml"),
        Window<GuildSettingWindow>(ScreenIds::GuildSettingWindow, "guild/settings/GuildSettingWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
