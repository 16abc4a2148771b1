// The ways into a guild, its hub, its form and its settings.
#include "engine/controls/Toggle.h"
#include "gallery/SignIn.h"
#include "guild/list/GuildDetailWindow.h"
#include "kit/Navigation.h"
#include "support/SampleGuilds.h"

namespace {

/// From the home panel's button, through the controls named.
Sample GuildSample(const QString& name, const QString& role, const QStringList& way,
                   const std::function<void(TestGame&)>& then = {}) {
    // The lambda copies its captures because it runs after GuildSample has returned, when the
    // references to name, role, way and then may no longer be valid.
    return {"guild-" + name, [=](TestGame& game) {
                using namespace Trovenna;
                // An empty role gives a default GuildRecord, which the samples for joining and
                // creating a guild start from. Any other role is held in guild 1.
                const GuildRecord guild = role.isEmpty() ? GuildRecord() : GuildSamples::Guild(1, role);
                Gallery::SignIn(game, [&] { GuildSamples::ServeMembership(*game.http, guild); });
                // The end of the name picks the data, so renaming a sample can change what it
                // shows: "list-empty" and "create-empty" are both served 0 guilds, the others 10.
                // In the same way "top" asks for level 3 instead of 4.
                GuildSamples::ServeGuilds(*game.http, name.endsWith("empty") ? 0 : 10, 3);
                GuildSamples::ServeLevels(*game.http, GuildSamples::Level(name.endsWith("top") ? 3 : 4));
                // The 1 in the path is the id that the member's guild gets above. The answer has
                // to be in place before btnGuild is pressed below.
                if (name.endsWith("failed")) game.http->Always("/guilds/information/1", 500, {});
                // "settings-income" presses btnGuild, btnGuildSetting, tgIncome as a Toggle, then
                // settingIncome.btnEdit. The prefix is tested on the whole path, so a toggle
                // nested under another control would be pressed as a button. Running the game
                // after each press gives the next control time to appear.
                for (const QString& control : QStringList{"btnGuild"} + way) {
                    control.startsWith("tg") ? Player::On<Toggle>(control).Press() : Player::Press(control);
                    game.Run(2);
                }
                // Calling an empty std::function throws, and most samples pass none.
                if (then) then(game);
            }};
}

void ShowPrivateGuild(TestGame&) {
    using namespace Trovenna;
    GuildRecord guild = GuildSamples::Guild(4);
    guild.private_guild = true;
    guild.guild_policy = {true, 10};
    // The window is opened directly with a record made here, after GuildSample has already pressed
    // btnGuild.
    OpenMenuWindow(ScreenIds::GuildDetailWindow,
                   std::make_shared<GuildDetailProperties>(guild, "Guild detail"));
}

void FillGuildForm(TestGame&) {
    Trovenna::Player::Type("form._ipfGuildName", "Sunday Sprinters");
    Trovenna::Player::Type("form._ipfGuildTag", "SUN");
    // The line break shows how the description field copes with more than one line.
    Trovenna::Player::Type("form._ipfGuildDescription", "We race on Sundays.\nMostly.");
}

void OverdoShares(TestGame&) {
    Trovenna::Player::Type("settingIncome.guildIncome.inputField", "21");
}

Samples GuildEntrySamples() {
    return {
        GuildSample("options", "", {}),
        GuildSample("list", "", {"_btnJoinGuild"}),
        GuildSample("list-empty", "", {"_btnJoinGuild"}),
        GuildSample("detail", "", {}, ShowPrivateGuild),
        GuildSample("detail-own", "MEMBER", {"btnMyGuild"}),
        GuildSample("create", "", {"_btnCreateGuild"}, FillGuildForm),
        GuildSample("create-empty", "", {"_btnCreateGuild"}),
        GuildSample("hub", "MEMBER", {}),
        GuildSample("hub-master", "MASTER", {"btnGuildRace"}),
        GuildSample("hub-failed", "MEMBER", {}),
        GuildSample("settings", "MASTER", {"btnGuildSetting"}),
        GuildSample("settings-denied", "MANAGER", {"btnGuildSetting"}),
        GuildSample("settings-income", "MASTER", {"btnGuildSetting", "tgIncome", "settingIncome.btnEdit"},
                    OverdoShares),
        GuildSample("settings-disband", "MASTER", {"btnGuildSetting", "tgDisbandGuild"}),
        GuildSample("settings-upgrade", "MASTER", {"btnGoUpgradeGuildScreen"}),
        GuildSample("settings-upgrade-top", "MASTER", {"btnGoUpgradeGuildScreen"}),
    };
}

const Gallery::Room guildEntryRoom(GuildEntrySamples);

}  // namespace
