/*
 * Draws a person's row and answers its buttons, for the info window's lists as well as the
 * management window's. ItemFor packs a record with the tab it belongs to, UpdateContent keeps that
 * item and draws it, and the handlers read it when tapped. They therefore rely on UpdateContent
 * having run first. Approving and removing end in RefreshUISignal, upon which an open management
 * window reloads its list.
 */
#include "guild/members/GuildMemberElement.h"

#include "api/NetworkManager.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "guild/GuildController.h"
#include "guild/members/GuildMemberProperties.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

std::shared_ptr<GuildItemData> GuildMemberElement::ItemFor(const GuildMemberRecord& record, int guildId,
                                                           GuildInfoTab infoTab,
                                                           GuildManagementTab managementTab) {
    // The record is copied, so the item does not depend on how long the caller's record lives.
    return std::make_shared<GuildItemData>(
        GuildItemData{{}, std::make_shared<GuildMemberRecord>(record), infoTab, guildId, managementTab});
}

void GuildMemberElement::OnCreated() {
    btnClick.clicked.AddListener(this, &GuildMemberElement::OnClick);
    btnManage.clicked.AddListener(this, &GuildMemberElement::OnClick);
    btnApprove.clicked.AddListener(this, &GuildMemberElement::OnClickApprove);
    btnCancel.clicked.AddListener(this, &GuildMemberElement::OnClickRemoveBlacklist);
    m_btnShowUserInfo.clicked.AddListener(this, [this] { ShowUserInfo(Member().id); });
}

void GuildMemberElement::UpdateContent(const std::shared_ptr<GuildItemData>& item) {
    constexpr int LongestName = 15;
    // Stored before anything is drawn, because Member() and the tests below read through it.
    m_item = item;
    // The name is shortened before it is coloured, so the cut cannot fall inside the colour's
    // markup.
    const QString name =
        FunctionUtils::ConvertLongString(StringUtils::GetStringName(Member().user_name), LongestName, "...");
    txtName.SetText(Texts::Coloured(Texts::Name(name), IsPlayer() ? "green" : "white"));
    txtCareer.SetText(Member().career.total_number_of_races > 0 ? Texts::Career(Member().career)
                                                                : Texts::None);
    txtWinRate.SetText(Texts::WinRates(Member().career));
    DownloadSpriteManager::Instance()->GetUserAvatar(Member().avatar, Awaited(imgAvatar));
    objVipPassIcon.SetShown(Member().vip_pass);
    ShowStanding();
}

void GuildMemberElement::ShowStanding() {
    // Being a member here means that the row comes from an info window tab, whatever the record
    // says. On the MEMBER tab the count is of rented horses, on the other info tabs of the
    // player's horses in the guild.
    const bool isMember = IsGuildMember(), showsRented = m_item->GuildInfoTab == GuildInfoTab::MEMBER;
    txtRole.SetText(
        isMember
            ? Texts::Coloured(Texts::Name(Member().role), "#FDC101")
            : Texts::Coloured(Texts::Name(StringUtils::GetStringName(Member().wallet_address)), "#FFFFFF"));
    txtGuildHorseTitle.SetShown(isMember);
    txtGuildHorseTitle.SetText(showsRented ? "Rented Guild Horse" : "Guild Farm Horse");
    txtGuildHorse.SetShown(isMember);
    txtGuildHorse.SetText(
        QString::number(showsRented ? Member().total_rented_horse : Member().horse_in_guild));
    btnManage.SetShown(IsManageable());
    // The isMember test matters: ItemFor's default management tab is the enum's first value,
    // APPLICATION, so without it the info window's rows would offer approval too.
    btnApprove.SetShown(!isMember && m_item->GuildManagementTab == GuildManagementTab::APPLICATION);
    btnCancel.SetShown(!isMember && m_item->GuildManagementTab == GuildManagementTab::USER_BLACKLIST);
}

bool GuildMemberElement::IsPlayer() const {
    return Member().id == NetworkManager::Instance()->m_signinInfo.user_id;
}

// The button needs the MEMBER tab, a viewer of the same guild whose role is above plain member,
// and a target who is neither master, guest nor the viewer. A manager therefore gets it on another
// manager's row.
bool GuildMemberElement::IsManageable() const {
    const GuildController& guilds = *GuildController::Instance();
    const GuildRole role = Member().Role();
    return m_item->GuildInfoTab == GuildInfoTab::MEMBER &&
           guilds.LocalUserIsMemberOfGuild(Member().guild_tag) && guilds.MyRole() != GuildRole::MEMBER &&
           role != GuildRole::MASTER && role != GuildRole::GUEST && !IsPlayer();
}

void GuildMemberElement::OnClick() {
    // The answer may come after this cell has been given another person. The item is captured by
    // value and compared by pointer with the present one, so a profile nobody is waiting for does
    // not open.
    const auto open = [this, item = m_item, isHere = ScreenMoves::Watch()](const GuildMemberRecord& record) {
        if (!isHere() || item != m_item) return;  // the player has gone on meanwhile
        const QString title =
            IsGuildMember() ? GuildMemberProperties::MemberProfile : GuildMemberProperties::UserProfile;
        OpenMenuWindow(
            ScreenIds::GuildMemberProfileWindow,
            std::make_shared<GuildMemberProperties>(record, title, item->GuildId, item->GuildManagementTab));
    };
    // Applicants and blacklisted people open at once from the record in hand, while members have
    // their details read first.
    if (!IsGuildMember()) return open(Member());
    GuildController::Instance()->GetGuildMemberDetail(Member().id, m_item->GuildId, {this, open});
}

void GuildMemberElement::OnClickApprove() {
    // The same callback is passed twice, so the list is read anew whichever one runs. It captures
    // nothing and so does not depend on this cell, which may show somebody else by then.
    const auto refresh = [] { Signals::Get<RefreshUISignal>().Dispatch(); };
    GuildController::Instance()->ApproveUserToGuild(m_item->GuildId, Member().id, refresh, refresh);
}

// Reached from btnCancel, which ShowStanding shows on the user blacklist alone.
void GuildMemberElement::OnClickRemoveBlacklist() {
    const auto refresh = [] { Signals::Get<RefreshUISignal>().Dispatch(); };
    GuildController::Instance()->RemoveUserFromBlacklist(m_item->GuildId, Member().id, refresh, refresh);
}

}  // namespace Trovenna
