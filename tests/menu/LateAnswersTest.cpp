#include "kit/Navigation.h"
#include "support/HubTest.h"
#include "support/SamplePage.h"
#include "support/SampleProfile.h"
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
            const auto* window = dynamic_cast<const IWindowController*>(screen);
            if (screen->IsOpen() && !(window && window->isNotice)) ids << screen->ScreenId();
        }
        ids.sort();
        return ids;
    }

    void ExpectNothingOpensLate(const QString& button, const QString& path, const QByteArray& answer) {
        SCOPED_TRACE(button.toStdString());
        game->http->Never(path);
        Press(button);
        const auto request = game->http->Find(path);
        ASSERT_TRUE(request);
        OpenPopup(ScreenIds::SettingsPopup, std::make_shared<SettingsPopUpProperties>(), Opening::Over);
        Run(1);
        const QStringList before = Screens();
        request->Answer(200, answer);
        Run(2);
        EXPECT_EQ(Screens(), before);
        EXPECT_FALSE(FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking());

        ClosePopup(ScreenIds::SettingsPopup);
        Run(1);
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
    Answer("/races/next-race", RacePage({SampleRaceRow(5, "SCHEDULING")}));
    StartSignedIn();
    Answer("/user/horses", HorsesOfAStable(1));
    for (const auto& [button, path, answer] : fromHome) {
        ExpectNothingOpensLate(button, path, answer);
        UIFrameManager::Instance()->CloseAllWindow();
        ReturnHome();
        Run(1);
    }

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
        UIFrameManager::Instance()->CloseAllWindow();
        Run(1);
    }
}
