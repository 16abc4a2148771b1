/*
 * Fills one row of the donor ranking, with a donor's gifts or with the player's own standing.
 * Setup chooses between the two, and both ways set mContributorUserId. The button reads that id
 * only when tapped, so a cell that is filled again opens the user it shows now.
 */
#include "guildvault/ranking/GuildRankingContributorElement.h"

#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildRankingContributorElement::OnCreated() {
    _btnShowUserInfo.clicked.AddListener(this, [this] { ShowUserInfo(mContributorUserId); });
}

void GuildRankingContributorElement::Setup(const GuildVaultRankingDonationRecord& record, bool isMyRank) {
    // The player's own record may be without a user, so their avatar comes from the local profile.
    const QString avatar = isMyRank ? GameApp::Instance()->UserInfomation.avatar : record.avatar;
    DownloadSpriteManager::Instance()->GetUserAvatar(avatar, Awaited(_imgAvatar));
    // A player who has given something has a user id in the record and is shown like any other
    // donor.
    if (isMyRank && record.user_id <= 0)
        ShowPlayerWithoutPlace();
    else
        ShowDonor(record);
}

void GuildRankingContributorElement::ShowDonor(const GuildVaultRankingDonationRecord& donor) {
    mContributorUserId = donor.user_id;
    // 0 stands for having no place, so a donor's rank is never shown below 1.
    place.Show(std::max(donor.rank_index, 1));
    _textName.SetText(Texts::Name(donor.user_name));
    _textAmountNft.SetText(QString::number(donor.item_donate));
    _textAmountNftTicket.SetText(QString::number(donor.ticket_donate));
    _textAmountNonNft.SetText(QString::number(donor.booster_donate));
    _textAmountSeko.SetText(StringUtils::GetNumberFormat(donor.seko_donate));
    _textAmountOrva.SetText(StringUtils::GetNumberFormat(donor.orva_donate));
    _textAmountTalin.SetText(StringUtils::GetNumberFormat(donor.talin_donate));
}

void GuildRankingContributorElement::ShowPlayerWithoutPlace() {
    const QString none = "--";
    const UserInfomation& player = GameApp::Instance()->UserInfomation;
    mContributorUserId = player.id;
    place.Show(0);
    // Written after place.Show, so that the dashes are what remains in the rank text.
    place.txtRank.SetText(none);
    _textName.SetText(Texts::Name(player.name));
    for (Text* amount : {&_textAmountNft, &_textAmountNftTicket, &_textAmountNonNft, &_textAmountSeko,
                         &_textAmountOrva, &_textAmountTalin})
        amount->SetText(none);
}

}  // namespace Trovenna
