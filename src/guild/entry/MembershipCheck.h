#pragma once

#include "api/MainMenuApiHelper.h"
#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "kit/Reading.h"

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

}  // namespace Trovenna
