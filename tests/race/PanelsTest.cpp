// The panels of a race, told by hand what a race would tell them.
#include <gmock/gmock.h>

#include <QFile>

#include "core/GameServerTime.h"
#include "kit/GameConstant.h"
#include "race/ui/WeatherPanel.h"
#include "race/ui/intro/JackpotRacePanel.h"
#include "race/ui/waiting/InGameErrorPopup.h"
#include "race/ui/waiting/LoadingMapUI.h"
#include "support/GameTest.h"
#include "support/RaceViewer.h"
#include "support/SampleField.h"

using namespace Trovenna;
using testing::ElementsAre;

namespace {

// Each test gets a field of four horses in a freshly loaded "Panels" scene and then drives the
// controller directly, calling its methods as a running race would. Run moves the game's time on,
// so the checks between two Runs pin down when something happens, not just that it does. The order
// in the constructor matters: the field is added to the active scene, so the scene has to be
// defined, loaded and given time to run first.
struct RacePanels : GameTest, RaceViewer {
    RacePanels() {
        StartSignedIn();
        game->world.scenes.Define("Panels", [](engine::Scene&) {});
        game->world.scenes.Load("Panels");
        Run(0.5);
        field.emplace(game->world.scenes.Active().Add("Race"), 4);
        ui = &field->ui;
        ui->ShowLoadingRaceData(false);
    }

    /// The gates on the leaderboard, from the top down.
    static std::vector<int> Ranking() {
        // Board() does not come in ranking order, so the rows are sorted by the value of their
        // line, the smallest on top.
        auto rows = Board();
        std::ranges::sort(rows, {}, [](const HorseInfoIngamePanel* row) { return row->line.Value(); });
        std::vector<int> gates;
        for (const HorseInfoIngamePanel* row : rows) gates.push_back(row->GateIndex());
        return gates;
    }
    static QString Error() {
        // The popup must be on screen, because the result of Seen is used without a check. Tests
        // that expect no popup ask Seen directly.
        return Seen<InGameErrorPopup>()->Owner().ControlsByName()["txtContent"].value<Text*>()->GetText();
    }
    // The counter is captured by reference, so it has to outlive every Run that might still make
    // the call.
    Callback<> Counting(int& calls) {
        return {&game->owner, [&calls] { ++calls; }};
    }
    void Listen(Signal<>& signal, int& calls) {
        signal.AddListener(&game->owner, [&calls] { ++calls; });
    }
    // A moment on the server's clock in milliseconds, with fractions of a second kept: In(95.5)
    // lies 95500 ms ahead.
    static qint64 In(double seconds) {
        return GameServerTime::Instance()->Milliseconds() + qint64(seconds * 1000);
    }

    // Optional because the field can only be built in the constructor's body, once there is an
    // active scene to hold it.
    std::optional<SampleField> field;
    // Points into field, so it is valid only while that same field exists.
    UIIngameController* ui;
};

TEST_F(RacePanels, TheRankingFollowsEvenAHorseThatOvertakesWhileTheRowsSlide) {
    ui->ShowMainGamePanel(true, field->horses);
    field->Place(3, 10);
    Run(0.25);
    field->Place(4, 20);
    // Gate 4 passes gate 3 only 0.25 s after the first change, while the rows are still sliding.
    // The longer run lets them settle. Gates 1 and 2 have not moved and keep their order behind
    // the two.
    Run(1.2);
    EXPECT_THAT(Ranking(), ElementsAre(4, 3, 1, 2));
    // Board() keeps the order of the gates: index 1 is gate 2, which is ranked fourth.
    EXPECT_EQ(Board()[1]->txtPosition.GetText(), "4<size=15>TH</size>");
    EXPECT_TRUE(Board()[3]->imgSpecialNumber.IsShown());
    EXPECT_EQ(Board()[2]->_textHorseName.Colour(), GameConstant::COLOR_GREEN_LIGHT);
    EXPECT_EQ(Board()[3]->_textHorseName.Colour(), QColor(Qt::white));
}

TEST_F(RacePanels, FinishedHorsesRankByTimeButTheCameraGetsTheFurthestEvenWithTheBoardPutAway) {
    int leader = 0;
    ui->tells.leaderRanked.AddListener(&game->owner,
                                       [&](BaseHorseController& horse) { leader = horse.Data->GateIndex; });
    ui->ShowMainGamePanel(true, field->horses);
    Press("btnHideLeaderboard");
    field->Place(1, 50);
    // Both finishers have the same time, so only the finish position separates them: gate 4 with
    // position 0 goes ahead of gate 2 with position 1. Gate 1 is the furthest along but has no
    // finishing time, so it ranks third and is still the one reported as leader.
    for (const auto& [gate, position] : {std::pair{2, 1}, {4, 0}}) {
        field->Gate(gate).RaceTime = 70'000;
        field->Gate(gate).Data->FinishPosition = position;
    }
    Run(1);
    EXPECT_FALSE(Shows("panelLeaderBoard"));
    EXPECT_EQ(leader, 1);

    Press("btnLeaderboard");
    EXPECT_TRUE(Shows("panelLeaderBoard"));
    // No time runs between opening the board and this check, so the ranking must have been kept up
    // while the board was hidden.
    EXPECT_THAT(Ranking(), ElementsAre(4, 2, 1, 3));
}

TEST_F(RacePanels, FinishersStayInTheirOrderWhenTheyComeBeforeTheStart) {
    ui->LeaderboardChangeMode(LeaderMode::TARGET);
    // This horse finishes before the main panel is shown, and its place must survive the panel's
    // opening. In this mode the board lists finishers only, so gate 1 gets no row even at 99.
    ui->LeaderboardHorseEndRace(field->Gate(4));
    ui->ShowMainGamePanel(true, field->horses);
    ui->LeaderboardHorseEndRace(field->Gate(2));
    field->Place(1, 99);
    Run(1);
    EXPECT_THAT(Ranking(), ElementsAre(4, 2));
}

TEST_F(RacePanels, ThePrizeTableListsTheHorsesOfTheAnswer) {
    RacePrizeRes prizes = field->Prizes();
    prizes.data[1].horse.id = 0;
    // A name may contain markup. It has to come out escaped, or the tag would be taken as
    // formatting.
    prizes.data[0].horse.name = "<b>Bold";
    ui->LoadPrizePanel(prizes, field->race, true);
    ui->ShowPrize();

    auto rows = Seen<MainGamePanel>()->prizesPanel.All();
    ASSERT_EQ(rows.size(), 3);
    EXPECT_EQ(rows[0]->_textHorseName.Html(30), "&lt;b&gt;Bold");
    EXPECT_EQ(rows[0]->txtTimeRace.GetText(), "01:11.357");
    EXPECT_EQ(rows[1]->txtPrize.GetText(), "208.41667");
    EXPECT_EQ(rows[1]->txtPrize.Colour(), GameConstant::COLOR_GREEN_LIGHT);
    EXPECT_TRUE(rows[0]->objJackpotWinner.IsShown() && rows[0]->objIconNewRecord.IsShown());
    EXPECT_FALSE(rows[1]->objJackpotWinner.IsShown() || rows[1]->objIconNewRecord.IsShown());

    // Loading again replaces the rows instead of adding to them, so there are still three and not
    // six. They are fetched anew because the earlier list may no longer be current. Without race
    // details the prize reads as dashes.
    ui->LoadPrizePanel(prizes, RaceDetailData(), false);
    rows = Seen<MainGamePanel>()->prizesPanel.All();
    ASSERT_EQ(rows.size(), 3);
    EXPECT_EQ(rows[0]->txtPrize.GetText(), "---");
}

TEST_F(RacePanels, ThePrizePoolShowsItsCurrency) {
    // The entry fee chooses the currency and the legacy flag chooses which picture of it is shown,
    // so all four combinations are tried.
    const std::tuple<double, bool, QString> cases[] = {{0, false, "/ORVA_NEW.png"},
                                                       {0, true, "/ZOMI.png"},
                                                       {5, false, "/TALIN_NEW.png"},
                                                       {5, true, "/TALIN.png"}};
    for (const auto& [fee, isLegacy, icon] : cases) {
        ui->ShowRaceDetail(RaceDetailData{.total_prize = 12.5, .entry_fee = fee, .legacy_data = isLegacy});
        EXPECT_TRUE(On<Image>("_imgPrizePool").Source().endsWith(icon)) << icon.toStdString();
    }
    EXPECT_EQ(Read("txtPrizePool"), "12.5");
    // Details without a prize must also clear what the previous race left behind, both the amount
    // and its icon.
    ui->ShowRaceDetail(RaceDetailData());
    EXPECT_EQ(Read("txtPrizePool"), "---");
    EXPECT_FALSE(Shows("_imgPrizePool"));
}

TEST_F(RacePanels, TheDistanceRunsDownAndStaysAtTheLine) {
    int lastStretch = 0;
    Listen(ui->tells.lastStretchShown, lastStretch);
    EXPECT_EQ(Read("txtRaceDistance"), "1200 m");
    // 1200 - 894.5 leaves 305.5 m, which is cut to 305 and not rounded up.
    ui->RaceInfoSetDistance(894.5);
    EXPECT_EQ(Read("txtRaceDistance"), "305 m");
    EXPECT_EQ(lastStretch, 0);
    // Three metres past the line gives 0 and not a negative distance. From here the display stays
    // at 0, although 1150 would leave 50 m.
    ui->RaceInfoSetDistance(1203);
    EXPECT_EQ(lastStretch, 1);
    ui->RaceInfoSetDistance(1150);  // the finish is replayed
    EXPECT_EQ(Read("txtRaceDistance"), "0 m");

    // 3,725,000 ms are 62 minutes and 5 seconds. The minutes wrap at the hour, which leaves 02:05.
    ui->UpdateTime(3'725'000);
    EXPECT_EQ(Read("txtTime"), "02:05");
}

TEST_F(RacePanels, TheMusicButtonMutesAndBringsTheVolumeBack) {
    const auto volume = [this] { return game->preferences->GetNumber("KeyMusic"); };
    game->preferences->Set("KeyMusic", 0.4);
    Run(0.1);
    Press("btnMusic");
    EXPECT_EQ(volume(), 0);
    EXPECT_TRUE(On<Image>("imgMusic").Source().endsWith("music_off.png"));
    Press("btnMusic");
    EXPECT_EQ(volume(), 0.4);

    // While the highlight mode is on, pressing the button must leave the stored volume alone.
    ui->SetHighlightRaceMode(true);
    On<Button>("btnMusic").Press();
    EXPECT_EQ(volume(), 0.4);
}

TEST_F(RacePanels, TheCardTurnsToTheNextHorseWithoutThePictureOfTheLast) {
    int turns = 0;
    ui->ShowHorseDetail(1, field->Gate(1), 0, Counting(turns));
    Run(0.1);
    // The sample career has 9 races with 2 wins, 1 second and 1 third place: 2/9 is 22.22% and 4/9
    // is 44.44%.
    EXPECT_EQ(Read("txtWinRate"), "22.22% - 44.44%");
    EXPECT_EQ(Read("txtOwner"), "Tae-y... Bold");
    EXPECT_FALSE(Shows("footerObjects"));

    field->Gate(2).Data->RaceData->career = {};
    ui->ShowHorseDetail(2, field->Gate(2), 3, Counting(turns));
    // The old name is still there at 0.3 s and the new one has replaced it by 0.5 s, so the texts
    // change during the turn and not at the call.
    Run(0.3);
    EXPECT_EQ(Read("txtHorseName"), "Blue Comet");
    Run(0.2);
    EXPECT_EQ(turns, 2);
    EXPECT_EQ(Read("txtHorseName"), "Sakura Dancer");
    EXPECT_EQ(Read("txtWinRate"), "---");

    QFile picture(":/assets/pictures/horses/horse_1.png");
    ASSERT_TRUE(picture.open(QIODevice::ReadOnly));
    // The picture of the first horse arrives only after the card has turned to the second. It must
    // be dropped, or the second horse would wear the wrong picture.
    game->http->Find("/horse_1.png")->Answer(200, picture.readAll());
    Run(0.5);
    EXPECT_EQ(On<Image>("imgHorseAvatar").Source(), "");
}

TEST_F(RacePanels, TheWinnersCareerCountsThisWin) {
    ui->ShowWinner(field->Gate(1), false);
    // The win just gained is added before dividing: 2 wins in 9 races become 3 in 10, so 30%, and
    // the top three places become 5 in 10, so 50%.
    EXPECT_EQ(Read("txtWinRate"), "30% - 50%");
    EXPECT_EQ(Read("txtCareer"), "10 3/1/1");

    // With an empty career the added win is the only race, which gives 1 of 1. The horse card
    // above shows dashes for the same career, having no race to divide by.
    field->Gate(2).Data->RaceData->career = {};
    ui->ShowWinner(field->Gate(2), false);
    EXPECT_EQ(Read("txtWinRate"), "100% - 100%");
    EXPECT_EQ(Read("txtCareer"), "1 1/0/0");
}

TEST_F(RacePanels, ASpecialRaceEndsWithTheWayToTheSpecialRaces) {
    ui->ShowEndPanel();
    EXPECT_TRUE(Shows("btnJoinARace") && !Shows("btnSpecialRace"));
    // The end panel is already open here, so its buttons have to switch when the details arrive.
    ui->ShowRaceDetail(RaceDetailData{.special_race = true});
    EXPECT_TRUE(!Shows("btnJoinARace") && Shows("btnSpecialRace"));
}

TEST_F(RacePanels, TheWaitHandsOverOnceHoweverOftenItIsOpened) {
    int starts = 0;
    ui->ShowStartingPanel(true, In(95.5), 70, Counting(starts));
    ui->ShowStartingPanel(true, In(95.5), 70, Counting(starts));
    EXPECT_EQ(Read("txtStartingTime"), "01:35");
    // After 24 s there are 71.5 s left, still above the 70 at which the wait hands over. Three
    // seconds later 68.5 are left and the callback has run, once for both openings.
    Run(24);
    EXPECT_EQ(Read("txtStartingTime"), "01:11");
    EXPECT_EQ(starts, 0);
    Run(3);
    EXPECT_EQ(starts, 1);
    EXPECT_FALSE(Shows("txtStartingTime"));
}

TEST_F(RacePanels, TheCountOnlyGoesDown) {
    ui->setCD(true, 1000);
    ui->setCD(true, 2000);
    EXPECT_EQ(Count(), 1);
    // Putting the count away does not reset it, so the higher value that follows is ignored as
    // well.
    ui->setCD(false, 0);
    ui->setCD(true, 3000);
    EXPECT_EQ(Count(), 1);
}

TEST_F(RacePanels, TheWeatherIsAnnouncedForFiveSecondsUnlessItIsCutShort) {
    int grown = 0, done = 0;
    WeatherPanel& weather = ui->GetWeatherPanel();
    weather.PlayIntro(Counting(grown), Counting(done));
    Run(1);
    // Starting again after 1 s drops the first round's callbacks and begins the five seconds anew.
    // That is why nothing is done at 4.9 s and each counter has moved only once by 5.1 s.
    weather.PlayIntro(Counting(grown), Counting(done));
    Run(4.9);
    EXPECT_EQ(std::pair(grown, done), std::pair(1, 0));
    Run(0.2);
    EXPECT_EQ(done, 1);
    EXPECT_EQ(weather.holder.icon.Scale(), 0.4);

    weather.PlayIntro(Counting(grown), Counting(done));
    Run(1);
    // Cutting the intro short after 1 s comes before the icon has grown, and neither callback may
    // follow, even after the full time has passed.
    weather.PlaceInCorner();
    Run(6);
    EXPECT_EQ(std::pair(grown, done), std::pair(1, 1));
    EXPECT_FALSE(weather.holder.dimmer.IsShown());

    field->race.race_conditions.weather = true;
    ui->ShowRaceDetail(field->race);
    EXPECT_TRUE(Shows("_gobWeatherRaceDisabledIcon") && !Shows("weatherSkeletonGraphic"));
}

TEST_F(RacePanels, TheJackpotIsAnnouncedForSevenSecondsAndASkipLeavesNothingMoving) {
    int done = 0;
    // With the panel switched off there is nothing to wait for, so the callback runs at once and
    // the caller can carry on.
    ui->SetEnableJackpotRaceIntroPanel(false, Counting(done));
    EXPECT_EQ(done, 1);

    ui->SetEnableJackpotRaceIntroPanel(true, Counting(done));
    Run(6.9);
    EXPECT_EQ(done, 1);
    Run(0.2);
    EXPECT_EQ(done, 2);

    ui->SetEnableJackpotRaceIntroPanel(true, Counting(done));
    Run(3);
    ui->SetEnableJackpotRaceIcon(true);
    const FlyingIcon& jackpot = Seen<JackpotRacePanel>()->_icon;
    // The first look comes soon after the skip, the second 8.5 s after it, well past the moment
    // when the intro would have ended. A leftover animation would show up as a changed scale or
    // position, or as an extra callback.
    for (const double seconds : {0.5, 8.0}) {
        Run(seconds);
        EXPECT_TRUE(jackpot.icon.IsShown() && !jackpot.dimmer.IsShown());
        EXPECT_EQ(std::pair(jackpot.icon.Scale(), jackpot.way.Value()), std::pair(1.0, 1.0));
    }
    EXPECT_EQ(done, 2);
}

TEST_F(RacePanels, ALongWaitOffersAWayOutUntilItIsOver) {
    int restarts = 0;
    Listen(ui->tells.restartPressed, restarts);
    // Each round starts the wait afresh, so 18 s in total bring no popup. It appears only once a
    // single wait has lasted about 10 s.
    for (int wait = 0; wait < 2; ++wait) {
        ui->ShowErrorLoading(false);
        ui->ShowErrorLoading(true);
        Run(9);
    }
    EXPECT_FALSE(Seen<InGameErrorPopup>());
    Run(1.1);
    EXPECT_EQ(Error(),
              "We were unable to connect to the game.\nPlease verify your connection and try again.");
    EXPECT_FALSE(Shows("btnBack"));
    EXPECT_FALSE(Seen<InGameErrorPopup>()->Owner().GetPlacement().IsBlocking()) << "the race is still there";
    Press("btnReload");
    EXPECT_EQ(restarts, 1);

    ui->ShowErrorLoading(false);
    EXPECT_FALSE(Seen<InGameErrorPopup>());
}

TEST_F(RacePanels, TheErrorsBackButtonLeadsHomeUnlessItIsToldOtherwise) {
    int home = 0, elsewhere = 0;
    Listen(ui->tells.homePressed, home);
    // A callback passed in takes the place of the way home, so this press counts for elsewhere
    // only. The popup below has none and sends homePressed, with the default message.
    ui->ShowPopupMess(true, true, {}, Counting(elsewhere));
    Press("btnBack");
    ui->ShowPopupMess(true, true);
    EXPECT_EQ(Error(), "Disconnect, please try again!");
    Press("btnBack");
    EXPECT_EQ(std::pair(home, elsewhere), std::pair(1, 1));
}

TEST_F(RacePanels, TheCoverStaysWhenItIsWantedAgainWhileItFades) {
    ui->ShowLoadingMap(true, true);
    ui->ShowLoadingMap(false, false);
    Run(0.2);
    ASSERT_TRUE(Seen<LoadingMapUI>());
    // The cover is called back 0.2 s into its fade. The fade must be abandoned and the alpha
    // restored, or the cover would vanish within the next second.
    ui->ShowLoadingMap(true, false);
    Run(1);
    ASSERT_TRUE(Seen<LoadingMapUI>());
    EXPECT_EQ(Seen<LoadingMapUI>()->Owner().GetPlacement().Alpha(), 1);
    ui->ShowLoadingMap(false, false);
    Run(0.5);
    EXPECT_FALSE(Seen<LoadingMapUI>());
}

TEST_F(RacePanels, TheTickerAddsDotsToAnErrorOnly) {
    ui->SetMiniError("Slow");
    Run(1.9);
    EXPECT_EQ(Read("txtMiniError"), "Slow...");
    // A single space counts as no error, so it stays as it is and gathers no dots.
    ui->SetMiniError(" ");
    Run(0.9);
    EXPECT_EQ(Read("txtMiniError"), " ");
}

}  // namespace
