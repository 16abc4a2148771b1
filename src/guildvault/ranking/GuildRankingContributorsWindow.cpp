/*
 * Shows a paged list of guild vault donors, for this month or for all time, together with the
 * player's own standing. Opening the window or switching a toggle leads to ShowRanking, which
 * starts the list at page 1. The list gets its data through FetchListRanking, which also asks for
 * the player's own row. Hiding the window clears the list and drops the reading of that row.
 */
#include "guildvault/ranking/GuildRankingContributorsWindow.h"

#include "api/GuildApiHelper.h"
#include "guildvault/vault/OwnGuild.h"
#include "kit/Navigation.h"

namespace Trovenna {

void GuildRankingContributorsWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildRankingContributorsWindow); });
    _textNoticeTheTimeToRankReset.SetText("Rank will be reset on the first day of the month");
    for (Toggle* tab : {&_tgThisMonth, &_tgAllTime}) {
        tab->SetGroup(&m_kinds);
        tab->changed.AddListener(this, [this](bool isOn) {
            // A toggle that goes off reports a change too, so isOn lets just the newly chosen one
            // start a load.
            if (isOn) ShowRanking(_tgThisMonth.IsOn() ? RankingKind::ThisMonth : RankingKind::AllTime);
        });
        QObject::connect(&donors, &PagedListBase::stateChanged, tab,
                         [this, tab] { tab->SetInteractable(!donors.IsLoading()); });
    }

    donors.ComplainWith("Can't Load");
    donors.From(
        [this](const ParameterTable& query, const CallbackFor<GuildVaultRankingDonationResponse>& answer) {
            FetchListRanking(query, answer);
        },
        [](const GuildVaultRankingDonationRecord& donor, int) {
            return donor.user_id > 0 ? std::make_shared<GuildVaultRankingDonationRecord>(donor) : nullptr;
        });
}

void GuildRankingContributorsWindow::OnPropertiesSet() {
    ShowRanking(RankingKind::ThisMonth);
}

void GuildRankingContributorsWindow::WhileHiding() {
    donors.Clear();
    m_ownPlace.Drop();
}

void GuildRankingContributorsWindow::ShowRanking(RankingKind kind) {
    // Set silently, because the listener on changed would call ShowRanking again.
    const bool isMonth = kind == RankingKind::ThisMonth;
    (isMonth ? _tgThisMonth : _tgAllTime).SetOnSilently(true);
    _textNoticeTheTimeToRankReset.SetShown(isMonth);
    // With guild id 0 no ranking is requested.
    if (OwnGuild::Id() != 0) donors.Start({{"limit", 10}, {"page", 1}, {"filterByMonth", isMonth}});
}

void GuildRankingContributorsWindow::FetchListRanking(
    const ParameterTable& query, const CallbackFor<GuildVaultRankingDonationResponse>& answer) {
    const auto showOwn = [this](const GuildVaultRankingDonationRecord& own) {
        // The first answer adds the row and later answers fill that same one, so the player is not
        // listed twice.
        GuildRankingContributorElement* row = _myRankingElement.At(0);
        (row ? *row : _myRankingElement.Add()).Setup(own, true);
    };
    GuildApiHelper::GetGuildVaultRankingDonation(OwnGuild::Id(), query, answer);
    // The same query goes along, so filterByMonth holds for the player's row as it does for the
    // list.
    GuildApiHelper::GetGuildVaultMyRankingDonation(OwnGuild::Id(), query,
                                                   m_ownPlace.Into(Reading::Quiet, showOwn));
}

}  // namespace Trovenna
