/*
 * Joins the guild's form to the Edit, Save and Cancel of a settings tab. Save opens only when the
 * whole input is valid and differs from what the guild has. After a success OnSaved writes the
 * sent values into MyGuildInfo itself.
 */
#include "guild/settings/GuildSettingInformation.h"

#include "guild/GuildController.h"

namespace Trovenna {

GuildSettingInformation::GuildSettingInformation(Component* owner, const QString& name)
    : GuildSetting(owner, name) {
    form.changed.AddListener(
        this, [this] { btnSave.SetInteractable(form.IsValidAllInput() && form.HasEditedGuildInfo()); });
}

void GuildSettingInformation::Init() {
    form.Init();
    GuildSetting::Init();

    // Without them there are no logos to choose, and nothing can be saved.
    GuildController& guilds = *GuildController::Instance();
    if (guilds.GetGuildMasterData()) return;
    guilds.GetMasterData({this, [this](const GuildMasterData&) {
                              // Edit is hidden while the player edits; filling the form again
                              // would then wipe out their input.
                              if (btnEdit.IsShown()) form.Init();
                          }});
}

void GuildSettingInformation::OnClickSave() {
    // One copy serves the request and OnSaved, so what is stored is what was sent.
    const WebRequestManager::GuildInfo guild = form.Content();
    GuildController::Instance()->UpdateGuildInformation(
        guild.name, guild.avatar, form.logo.Picture(), form.logo.Extension(), guild.description,
        guild.needApproval, guild.tag, guild.totalRace, {this, [this, guild] { OnSaved(guild); }}, Refresh());
}

void GuildSettingInformation::OnSaved(const WebRequestManager::GuildInfo& saved) {
    // Only the base's part, which locks the tab. The override would also run form.Init() while
    // MyGuildInfo still has the old values.
    GuildSetting::Init();
    form.logo.ForgetPicture();
    GuildController& guilds = *GuildController::Instance();
    if (!guilds.MyGuildInfo) return;
    GuildRecord& guild = *guilds.MyGuildInfo;
    guild.name = saved.name;
    guild.guild_tag = saved.tag;
    guild.description = saved.description;
    guild.private_guild = saved.needApproval;
    guild.guild_policy = {saved.needApproval, saved.totalRace};
    if (saved.avatar.isEmpty())
        guilds.GetGuildDetailById(guild.id);  // only the server knows a sent picture's address
    else
        guild.avatar = saved.avatar;
}

}  // namespace Trovenna
