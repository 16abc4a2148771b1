#pragma once

#include "api/MainMenuApiHelper.h"
#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "kit/Navigation.h"
#include "kit/Reading.h"
#include "routes/GuildRoutes.h"

namespace Trovenna {

/// Asks the server, behind the overlay, which guild the player is in by now: they may have been admitted or
/// expelled since the game last heard. `known` gets the guild's id, or 0.
inline void CheckMembership(Reading& reading, std::function<void(int guildId)> known,
                            std::function<void()> failed = {}) {
    const auto keep = [known](const UserInfomation& player) {
        GameApp::Instance()->UserInfomation = player;
        Signals::Get<ReloadTopBar>().Dispatch();
        auto& guild = GuildController::Instance()->MyGuildInfo;
        if (guild && guild->id != player.guild_id) guild.reset();
        known(player.guild_id);
    };
    MainMenuApiHelper::GetUserInfo(reading.Into(Reading::Covered, keep, failed), false);
}

inline void EnterGuild(int guildId) {
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();  // closed one by one, the options would come back
    OpenMenuWindow(ScreenIds::GuildWindow, std::make_shared<GuildProperties>(guildId));
}

/// For who was refused a way into a guild: one that has admitted them meanwhile opens.
inline void EnterOwnGuild(Reading& reading) {
    CheckMembership(reading, [](int guildId) {
        if (guildId != 0) EnterGuild(guildId);
    });
}

}  // namespace Trovenna
