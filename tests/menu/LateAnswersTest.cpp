/*
 * Checks one rule on many screens: when the data for a window comes after the player has opened
 * something else, that window must stay closed. ExpectNothingOpensLate holds the answer back,
 * opens the settings popup, answers, and compares the screens before and after. It then repeats
 * the press with a prompt answer, to prove that the button does open something. A test brings up
 * the right screen first and, where it runs several cases, closes all windows between them.
 */
#include "kit/Navigation.h"
#include "support/HubTest.h"
#include "support/Lender.h"
#include "support/SampleGuildPeople.h"
#include "support/SamplePage.h"
#include "support/SampleProfile.h"
#include "support/SampleTournament.h"
#include "ui/FadeAnimation.h"
#include "ui/popups/SettingsPopUpProperties.h"

using namespace Trovenna;

namespace {

/// The player presses something that must first be fetched, and opens something else before it comes.
struct LateAnswersTest : HubTest {
    /// The windows, panels and popups that the player sees, besides toasts and the busy sign.
    static QStringList Screens() {
        QStringList ids;
        for (const auto* screen : World::Current().FindAll<IUIScreenController>()) {
            // The cast gives null for screens that are not windows, and those count whenever they
            // are open; only windows marked as notices are left out.
            const auto* window = dynamic_cast<const IWindowController*>(screen);
            if (screen->IsOpen() && !(window && window->isNotice)) ids << screen->ScreenId();
        }
        // Sorting makes two snapshots comparable whatever order FindAll returns.
        ids.sort();
        return ids;
    }

    // Expects the button to be on show already. The path must be the one that its press requests,
    // and the answer must be good enough to open the window, or the second half fails.
    void ExpectNothingOpensLate(const QString& button, const QString& path, const QByteArray& answer) {
        SCOPED_TRACE(button.toStdString());
        // Must come before the press, since an answer prepared earlier for this path would
        // otherwise arrive at once and nothing would be late.
        game->http->Never(path);
        Press(button);
        const auto request = game->http->Find(path);
        // A failed ASSERT leaves only this function, so the calling test goes on with its next
        // case.
        ASSERT_TRUE(request);
        OpenPopup(ScreenIds::SettingsPopup, std::make_shared<SettingsPopUpProperties>(), Opening::Over);
        Run(1);
        // Taken with the settings popup already open, so the popup is in both snapshots and any
        // difference comes from the late answer.
        const QStringList before = Screens();
        request->Answer(200, answer);
        Run(2);
        EXPECT_EQ(Screens(), before);
        // The cover must not stay behind for a window that was given up, as it would block the
        // popup.
        EXPECT_FALSE(FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking());

        ClosePopup(ScreenIds::SettingsPopup);
        Run(1);
        // Without this second half, a button that does nothing at all would pass the check above.
        game->http->Always(path, 200, answer);
        const QStringList under = Screens();
        Press(button);
        Run(2);
        EXPECT_NE(Screens(), under) << "it opens for who waits";
    }
};

}  // namespace

TEST_F(LateAnswersTest, OpenNothingOverWhatThePlayerHasGoneOnTo) {
    const RaceDetailData race = DetailOf(SampleRaceRow(5, "SCHEDULING"));
    const QByteArray races = RacePage({SampleRaceRow(5)});
    const std::tuple<const char*, const char*, QByteArray> fromHome[] = {
        {"m_btnOpenRace", "/races/list", races},
        {"m_btnUserProfile", "/user/information", R"({"data":{"id":7,"name":"Ana"}})"},
        {"m_btnLending", "/lending/market", R"({"data":{"records":[]}})"},
        {"m_btnEmail", "/user/notifications", R"({"data":{"records":[]}})"},
        {"m_btnWatchAndEarn", "/lumacast/reward-boosters", R"({"data":[]})"},
        {"btnRace", "/races/5", RaceAnswer(race)},
    };
    // Puts race 5 into the strip before signing in; the btnRace case needs its cell and requests
    // /races/5.
    Answer("/races/next-race", RacePage({SampleRaceRow(5, "SCHEDULING")}));
    StartSignedIn();
    Answer("/user/horses", HorsesOfAStable(1));
    for (const auto& [button, path, answer] : fromHome) {
        ExpectNothingOpensLate(button, path, answer);
        UIFrameManager::Instance()->CloseAllWindow();
        ReturnHome();
        Run(1);
    }

    // The detail button lies on a card inside the race list, so the list is answered promptly and
    // only the detail is held back.
    Answer("/races/list", races);
    Press("m_btnOpenRace");
    ExpectNothingOpensLate("btnDetail", "/races/5", RaceAnswer(race));
}

TEST_F(LateAnswersTest, OpenNoTicketAndNoFeeEither) {
    StartSignedIn();
    Answer("/user/horses", HorsesOfAStable(1));
    Press("m_btnUserProfile");
    Run(1);
    Choose("tabs", 1);
    TicketRecord ticket;
    // The id reappears in the path of the detail request below.
    ticket.id = 3;
    Answer("/items/users/ticket", PageOf<TicketRecordResponse>(QList{ticket}));
    Choose("items.type", 2);
    Run(1);
    ExpectNothingOpensLate("card.button", "/items/users/ticket/3/detail",
                           WriteRecord(TicketDetailResponse{200, ticket}));

    const HorseDetailData horse = PromisingHorse();
    AnswerAbout(*game->http, horse);
    UIFrameManager::Instance()->CloseAllWindow();
    VisitHorse(*game, horse.id);
    const QByteArray fee = WriteRecord(HorseFeeResponse{200, {true, 70}});
    const std::tuple<const char*, const char*, QByteArray> fees[] = {
        {"horse.m_btnExp", "/fee-for-horse-level-up/2", fee},
        {"horse.m_btnEditHorseName", "/fee-for-changing-horse-name/2", fee},
        {"horse.m_btnResetHorseStatsPoint", "/fee-for-reset-point",
         WriteRecord(ResetHorseStatsPointFeeResponse{200, {{"ORVA_NEW", 30}, {}}})},
    };
    for (const auto& [button, path, answer] : fees) {
        ExpectNothingOpensLate(button, path, answer);
        // ReturnHome is left out here because the fee buttons lie on the horse's own screen, which
        // the next case still needs.
        UIFrameManager::Instance()->CloseAllWindow();
        Run(1);
    }
}

TEST_F(LateAnswersTest, OpenNothingInAGuild) {
    using namespace GuildPeople;
    StartSignedIn();
    Become("MASTER");
    Answer("/guild-farms/1", WriteRecord(SampleGuildHorsePage(3)));
    Answer("/members/1", People(3));
    const QByteArray horses = WriteRecord(SampleHorsesToRegister(3));
    // Members lie behind a tab of the guild lists, so this opener first waits for the lists and
    // then switches the tab.
    const auto openMembers = [this] {
        OpenLists();
        Run(1);
        Lists().tgMember.Press();
    };
    // Every case carries its own opener, because closing all windows and returning home takes away
    // the screen that holds the button.
    const std::tuple<std::function<void()>, const char*, const char*, QByteArray> windows[] = {
        {GuildFarmer::OpenMyHorses, "_btnPutHorseToFarm", "/guilds/my-horses/available", horses},
        {OpenLists, "btnPutToGuild", "/guilds/my-horses", horses},
        {OpenLists, "card.button", "/guild-farms/horses/1",
         WriteRecord(GuildHorseDetailResponse{200, SampleGuildHorse("GUILD_FARM", false)})},
        {openMembers, "btnClick", "/guilds/1/1/member-detail",
         WriteRecord(GuildMemberDetailResponse{200, Person(1, "MASTER")})},
    };
    for (const auto& [open, button, path, answer] : windows) {
        open();
        Run(1);
        ExpectNothingOpensLate(button, path, answer);
        UIFrameManager::Instance()->CloseAllWindow();
        ReturnHome();
        Run(1);
    }
}

TEST_F(LateAnswersTest, OpenNoLentHorse) {
    StartSignedIn();
    App().IsLoginViaWallet = true;
    // The market is answered at once so that a card is there to press; the contract of lending 1
    // is what comes late.
    Answer("/lending/market", Lender::CardPage({Lender::SampleCard(1)}));
    Press("m_btnLending");
    Run(1);
    ExpectNothingOpensLate("card.button", "/lending/1/details",
                           WriteRecord(LendingDetailResponse{200, Lender::SampleContract("LENDING", false)}));
}

TEST_F(LateAnswersTest, OpenNothingOfATournament) {
    StartSignedIn();
    App().IsLoginViaWallet = true;
    Answer("/search-horses", FarmPage(3));
    Answer("/current-race", SpecialRacesPage({"OPEN"}));
    // The stage decides which buttons the tournament window offers. The request for the player's
    // own horses appears twice because the farm tab and the race tab each have a button for it.
    const std::tuple<const char*, const char*, const char*, const char*, QByteArray> views[] = {
        {"POOL_OPEN", "tabFarm", "card.button", "/detail", FarmHorseAnswer(SampleHorse(1))},
        {"POOL_OPEN", "tabFarm", "content.farm.btnAdd", "/my-horses", OwnHorsesPage(3)},
        {"POOL_OPEN", "tabRace", "content.race.txtOpenIn.btnRegisterYourHorse", "/my-horses",
         OwnHorsesPage(3)},
        {"SCHEDULE_PUBLIC", "tabRace", "btnDetail", "/races/1", RaceAnswer(DetailOf(SampleRaceRow(1)))},
    };
    for (const auto& [stage, tab, button, path, answer] : views) {
        // The stage must be registered before the window opens, since opening it is what reads the
        // status.
        Answer("/current-farm/tournament-status", TournamentAnswer(stage));
        Press("m_btnSpecialRace");
        Flip(QString("content.") + tab);
        Run(1);
        ExpectNothingOpensLate(button, path, answer);
        UIFrameManager::Instance()->CloseAllWindow();
        ReturnHome();
        Run(1);
    }
}
