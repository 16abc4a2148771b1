#include "guild/list/GuildDetailWindow.h"

#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/ranking/GuildRankingProperties.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "routes/GuildRoutes.h"

namespace Trovenna {

void GuildDetailWindow::AddListeners() {
    btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildDetailWindow); });
    btnPutHorseToGuildFarm.clicked.AddListener(this, [this] {
        GuildController::Instance()->ResetValue();
        OpenMenuWindow(ScreenIds::GuildInfoWindow, std::make_shared<GuildInfoProperties>(Shown().id));
    });
    btnRanking.clicked.AddListener(this, [this] {
        OpenMenuWindow(ScreenIds::GuildRankingWindow,
                       std::make_shared<GuildRankingProperties>(Shown().id, Shown().total_horse));
    });
    btnApplyGuild.clicked.AddListener(this,
                                      [this] { GuildController::Instance()->ApplyToGuild(Shown().id); });
    btnJoinGuild.clicked.AddListener(this, &GuildDetailWindow::Join);
}

void GuildDetailWindow::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    informationElement.Init(Shown());
    ShowCareer(Shown().career);
    ShowMoney(Shown());
    ShowWayIn(Shown());
}

void GuildDetailWindow::ShowCareer(const Career& career) {
    const int races = career.total_number_of_races;
    const auto showRate = [races](Text& rate, Image& bar, int count) {
        rate.SetText(Texts::Percent(count, races));
        bar.SetFill(races > 0 ? double(count) / races : 0);
    };
    txtTotalRace.SetText(QString::number(races));
    txtFirstCount.SetText(QString::number(career.first_count));
    txtSecondCount.SetText(QString::number(career.second_count));
    txtThirdCount.SetText(QString::number(career.third_count));
    showRate(txtWinRate, winProgress, career.first_count);
    showRate(txtPlaceRate, placeProgress, career.first_count + career.second_count + career.third_count);
}

void GuildDetailWindow::ShowMoney(const GuildRecord& guild) {
    const auto plain = [](double number) { return QString::number(number, 'g', 15); };
    txtPrizeOrva.SetText(plain(guild.prize_orva));
    txtPrizeTalin.SetText(plain(guild.prize_talin));
    txtPrizeZomi.SetText(plain(guild.prize_zomi_old));
    txtPrizeTalinOld.SetText(plain(guild.prize_talin_old));
    txtIncomeOwner.SetText(plain(guild.profit_owner) + '%');
    txtIncomeMember.SetText(plain(guild.profit_renter) + '%');
}

void GuildDetailWindow::ShowWayIn(const GuildRecord& guild) {
    const bool isFree = !GuildController::Instance()->IsJoinedGuild();
    const int races = guild.guild_policy.total_race;
    btnApplyGuild.SetShown(isFree && guild.private_guild);
    btnApplyGuild.SetInteractable(GameApp::Instance()->UserInfomation.total_race >= races);
    btnJoinGuild.SetShown(isFree && !guild.private_guild);
    btnJoinGuild.SetInteractable(guild.total_member < guild.master_guild_level.max_member);
    objConditionOfJoin.SetShown(races > 0);
    txtCondition.SetText(QString::number(races));
}

void GuildDetailWindow::Join() {
    const auto enter = [id = Shown().id] {
        Signals::Get<OnCloseAllMenuWindow>().Dispatch();
        OpenMenuWindow(ScreenIds::GuildWindow, std::make_shared<GuildProperties>(id));
    };
    GuildController::Instance()->JoinGuild(Shown().id, {this, enter});
}

}  // namespace Trovenna
