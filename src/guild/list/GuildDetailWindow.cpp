/*
 * Fills a window from the guild record in its properties and offers the ways into that guild.
 * AddListeners ties the buttons to other windows and to requests of the guild controller, and
 * OnPropertiesSet draws the title, career, money and entry buttons. The handlers call Shown() when
 * tapped, so they act on the guild the properties hold at that moment.
 */
#include "guild/list/GuildDetailWindow.h"

#include "core/GameApp.h"
#include "engine/data/NumberText.h"
#include "guild/GuildCareerFigures.h"
#include "guild/GuildController.h"
#include "guild/entry/MembershipCheck.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/ranking/GuildRankingProperties.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"

namespace Trovenna {

void GuildDetailWindow::AddListeners() {
    btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildDetailWindow); });
    btnPutHorseToGuildFarm.clicked.AddListener(this, [this] {
        OpenMenuWindow(ScreenIds::GuildInfoWindow, std::make_shared<GuildInfoProperties>(Shown().id));
    });
    btnRanking.clicked.AddListener(this, [this] {
        OpenMenuWindow(ScreenIds::GuildRankingWindow,
                       std::make_shared<GuildRankingProperties>(Shown().id, Shown().total_horse));
    });
    // Applying and joining hand over this same callback, which works through m_membership, the
    // reading that is dropped when the window hides.
    const Callback<> refused{this, [this] { EnterOwnGuild(m_membership); }};
    btnApplyGuild.clicked.AddListener(
        this, [=, this] { GuildController::Instance()->ApplyToGuild(Shown().id, {}, refused); });
    btnJoinGuild.clicked.AddListener(this, [=, this] {
        // The id is copied at the tap, so the callback enters the guild that was asked for even if
        // the properties have changed by then.
        const Callback<> enter{this, [id = Shown().id] { EnterGuild(id); }};
        GuildController::Instance()->JoinGuild(Shown().id, enter, refused);
    });
}

void GuildDetailWindow::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    informationElement.Init(Shown());
    ShowCareer(Shown().career);
    ShowMoney(Shown());
    ShowWayIn(Shown());
}

void GuildDetailWindow::ShowCareer(const Career& career) {
    const GuildCareerFigures figures{txtTotalRace,
                                     txtFirstCount,
                                     txtSecondCount,
                                     txtThirdCount,
                                     {txtWinRate, winProgress},
                                     {txtPlaceRate, placeProgress}};
    figures.Show(career);
}

void GuildDetailWindow::ShowMoney(const GuildRecord& guild) {
    const auto plain = [](double number) {
        return ShortNumberText(number, GameConstant::MAX_DIGITS_DECIMAL_PART);
    };
    txtPrizeOrva.SetText(plain(guild.prize_orva));
    txtPrizeTalin.SetText(plain(guild.prize_talin));
    txtPrizeZomi.SetText(plain(guild.prize_zomi_old));
    txtPrizeTalinOld.SetText(plain(guild.prize_talin_old));
    // The sign is added without scaling, so the record must hold percentages: 30 reads as 30%,
    // while 0.3 would not become 30%.
    txtIncomeOwner.SetText(plain(guild.profit_owner) + '%');
    txtIncomeMember.SetText(plain(guild.profit_renter) + '%');
}

void GuildDetailWindow::ShowWayIn(const GuildRecord& guild) {
    // At most one of the two buttons shows: apply for a private guild, join for any other. A
    // player who is already in a guild sees neither.
    const bool isFree = !GuildController::Instance()->IsJoinedGuild();
    const int races = guild.guild_policy.total_race;
    btnApplyGuild.SetShown(isFree && guild.private_guild);
    // Reaching the number is enough: where 5 races are asked for, 5 will do and 4 will not.
    btnApplyGuild.SetInteractable(GameApp::Instance()->UserInfomation.total_race >= races);
    btnJoinGuild.SetShown(isFree && !guild.private_guild);
    // One place must be left: 49 members of 50 leave the button usable, 50 of 50 do not.
    btnJoinGuild.SetInteractable(guild.total_member < guild.master_guild_level.max_member);
    objConditionOfJoin.SetShown(races > 0);
    txtCondition.SetText(QString::number(races));
}

}  // namespace Trovenna
