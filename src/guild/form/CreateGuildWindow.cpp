/*
 * Founds a guild in one or two requests. The first carries the form's texts and a standard logo; a
 * picture from the device can only follow once the new guild's id is known. The create button
 * starts out disabled and is judged again at each change in the form. Once the guild is founded
 * the player enters it, whether or not the picture arrives.
 */
#include "guild/form/CreateGuildWindow.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "guild/actions/SendGuildInformation.h"
#include "guild/entry/MembershipCheck.h"

namespace Trovenna {

void CreateGuildWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::CreateGuildWindow); });
    _btnCreate.clicked.AddListener(this, &CreateGuildWindow::Create);
    form.changed.AddListener(this, [this] { _btnCreate.SetInteractable(form.IsValidAllInput()); });
}

void CreateGuildWindow::OnPropertiesSet() {
    const auto& terms = GuildController::Instance()->GetGuildMasterData();
    form.Reset();
    _btnCreate.SetInteractable(false);
    _txtCreateGuildFee.SetShown(terms.has_value());
    // Without terms there is no fee to write, and its text stays hidden.
    if (!terms) return;
    _txtCreateGuildFee.SetText(StringUtils::GetNumberFormat(terms->fee) + ' ' +
                               FunctionUtils::GetIconCurrency(GuildController::FeeCurrency));
}

/// A guild is always founded with a standard logo. A picked picture follows it.
void CreateGuildWindow::Create() {
    GuildController& guilds = *GuildController::Instance();
    const WebRequestManager::GuildInfo guild = form.Content();
    // A picked picture leaves avatar empty, so the first standard logo stands in for it.
    const QString logo = guild.avatar.isEmpty() ? guilds.GetGuildMasterData()->logos.value(0) : guild.avatar;
    guilds.CreateGuild({{"avatar", logo},
                        {"description", guild.description},
                        {"guild_tag", guild.tag},
                        {"name", guild.name},
                        {"need_approval", guild.needApproval ? "true" : "false"},
                        {"total_race", guild.totalRace}},
                       {this, &CreateGuildWindow::OnFounded},
                       {this, [this] { EnterOwnGuild(m_membership); }});
}

void CreateGuildWindow::OnFounded(int guildId) {
    // The player's data takes the new id before the guild is entered on either path below.
    GameApp::Instance()->UserInfomation.guild_id = guildId;
    GameApp::Instance()->LoadUserResource(false);
    const auto enter = [guildId] { EnterGuild(guildId); };
    if (form.logo.Picture().isNull()) return enter();

    // The content, picture and extension are copied here, so later changes to the form do not
    // reach the request.
    const auto send = std::bind_front(SendGuildInformation, guildId, form.Content(), form.logo.Picture(),
                                      form.logo.Extension());
    // A failed upload also leads into the guild, which exists by now with its standard logo.
    m_sendPicture.Run({.deed = GuildDeed("edit guild", guildId),
                       .send = send,
                       .done = [enter](const QByteArray&) { enter(); },
                       .failed = enter});
}

}  // namespace Trovenna
