/*
 * Takes players through the hub's race windows: entering and withdrawing a horse, passwords,
 * watching, creating and deleting races, and reading results. Races come from Announce, which puts
 * an open one far in the future straight into the server's state, or from Hold, which asks the
 * server for one that starts at a chosen time. OpenRace then shows the detail window for an id,
 * and Gate and Strip reach the gates and the choice of horses in it. Changes made on the server's
 * side, by AddBots or an admin's order, have to reach the open window by themselves.
 */
#include "core/GameApp.h"
#include "hub/create/CreateYourRacePanel.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "hub/lists/RaceBrowser.h"
#include "journeys/MenuJourney.h"

using namespace Trovenna;

namespace {

/// Creating a race, entering it, watching it and reading its result, with the real server at the other end.
struct RaceEntryJourney : MenuJourney {
    /// An open race in Tokyo that no bot joins by itself.
    server::Race Announce(double fee, const QString& password = {}) {
        // 100 hours ahead, in milliseconds. The later stages all share this moment, so the race
        // stays open for entries however long a test plays.
        const qint64 start = clock.Now() + 100 * 3'600'000LL;
        server::Race race{.name = "Journey Cup",
                          .region = "TOKYO",
                          .distance = 1000,
                          .field = "TURF",
                          .entryFee = fee,
                          .minGate = 2,
                          .maxGate = 12,
                          .password = password,
                          .course = "TOKYO",
                          .openAt = clock.Now(),
                          .schedulingAt = start,
                          .waitingAt = start,
                          .startAt = start,
                          .endAt = start};
        // The store gives out the id. It is put into the returned copy because the callers open,
        // fill and cancel the race by it.
        race.id = State().races.Add(race);
        return race;
    }
    // startsIn counts seconds from now, and a negative number asks for a race that began in the
    // past: -600 started ten minutes ago.
    int Hold(int startsIn, bool jackpot = false) {
        const QJsonObject wish{{"startsIn", startsIn}, {"jackpot", jackpot}, {"distance", 1000}};
        return Call("POST", "/control/races/new", QJsonDocument(wish).toJson()).Json()["id"].toInt();
    }
    void OpenRace(int id) {
        const auto race = ReadRecord<RaceDetailResponse>(Get("/races/" + QString::number(id)).text).data;
        // Shows the window by the event itself instead of looking for the race in a list, then
        // gives it a second to come up.
        Show<OnShowMainMenuRaceDetailWindow>({race, false, true});
        Play(1, 0.05);
    }
    // taken is how many gates shall be filled in all, not how many to add: 3 and then 4 give 4
    // taken gates, not 7.
    void AddBots(const server::Race& race, int taken) {
        server->World().calendar.Gates().Fill(race, taken, clock.Now());
    }

    // Replaces the inherited check with a looser one: part of the text is enough, and the label
    // need not be shown.
    bool Reads(const QString& label, const QString& part) {
        return Sees([=] { return Read(label).contains(part); });
    }
    bool HasBalance(double orva) {
        return Sees([=] { return GameApp::Instance()->GetResourcesAmount("ORVA_NEW") == orva; });
    }
    void Confirm(const QString& message) {
        // Works for questions and plain messages alike. If the text never comes, the failure
        // prints the message that stood there instead.
        EXPECT_TRUE(Sees([=] { return Message().contains(message); })) << Message().toStdString();
        Press("m_btnOk");
    }

    // Looks the gate up afresh on each call, so a wait sees the present state of the window. The
    // index starts at 0.
    static GateHorseElement& Gate(int index) {
        return *On<List<GateHorseElement>>("gates").LiveCells().at(index);
    }
    static List<SubAvatar>& Strip() { return On<PagedList<SubAvatar>>("strip").rows; }
};

}  // namespace

TEST_F(RaceEntryJourney, EntersAHorseAndWithdrawsIt) {
    EnterMenu();
    OpenRace(Announce(10).id);
    Gate(4).m_btnClick.Press();
    // The picker has opened on the first of the player's eight horses.
    ASSERT_TRUE(Reads("txtIndex", "1/8"));
    Press("btnSelect");
    Confirm("You need to pay 10 ORVA to join this race. \nOK?");
    ASSERT_TRUE(Reads("bar.txtNote", "Cancel race in : "));
    EXPECT_TRUE(Gate(4).runner.objOwn.IsShown());
    // Right after the entry the race can't be cancelled yet. The button becomes usable only after
    // a while, which is waited for below.
    EXPECT_FALSE(On<Button>("bar.btnCancel").IsUsable());
    EXPECT_TRUE(HasBalance(1490));

    ASSERT_TRUE(Sees([] { return On<Button>("bar.btnCancel").IsUsable(); }));
    Play(0.5, 0.05);
    Press("bar.btnCancel");
    Confirm("Do you want to cancel this race?");
    EXPECT_TRUE(Sees(
        [] { return Gate(4).m_selectBtn.IsShown() && Read("bar.txtNote") == "Select a horse to race."; }));
    // The fee of 10 went off the 1500 on entering and comes back in full.
    EXPECT_TRUE(HasBalance(1500));
}

TEST_F(RaceEntryJourney, ScrollsThroughALargeStable) {
    EnterMenu("rin@trovenna.example");
    OpenRace(Announce(0).id);
    Gate(0).m_btnClick.Press();
    ASSERT_TRUE(Sees([] {
        // Going to the last row on every check makes the strip fetch page after page, until all 24
        // horses are there.
        Strip().ScrollTo(Strip().Count() - 1);
        return Strip().Count() == 24;
    }));
    // The race is in Tokyo, so a horse from the region chosen here has to bring up the warning.
    On<DropDown>("dropDownRegion").Choose(2);
    ASSERT_TRUE(Sees([] { return !On<PagedListBase>("strip").IsLoading(); }));
    Press("btnSelect");
    EXPECT_TRUE(
        Message().contains("<color=#FFEA00>You are entering your horse in race from different region."));
}

TEST_F(RaceEntryJourney, APasswordOutlivesABotsEntry) {
    EnterMenu();
    const server::Race race = Announce(0, "open5");
    OpenRace(race.id);
    Gate(0).m_btnClick.Press();
    // Four characters are refused while typing. "wrong" has five and passes that check, so its
    // refusal comes only after OK.
    Type("m_inputName", "open");
    EXPECT_EQ(Read("m_warning"), "Password must between 5-10 characters");
    Type("m_inputName", "wrong");
    Press("m_btnOk");
    ASSERT_TRUE(Reads("m_warning", "The password is wrong."));

    // Typed before the bots come in and confirmed after. Each entry updates the window behind the
    // dialog, and the text must survive that.
    Type("m_inputName", "open5");
    int bots = 0;  // until the subscription has reached the server
    ASSERT_TRUE(Sees([&] {
        // An entry made before the window has subscribed goes unnoticed, so each check adds one
        // more bot. Stopping at 8 of 12 gates leaves room for the player's horse.
        if (bots < 8) AddBots(race, ++bots);
        return Read("bar.txtStatus").startsWith("Register");
    }));
    Press("m_btnOk");
    EXPECT_TRUE(Reads("txtIndex", "1/8"));
}

TEST_F(RaceEntryJourney, FollowsItsGatesUntilAnAdminCancels) {
    EnterMenu();
    const server::Race race = Announce(0);
    AddBots(race, 3);
    OpenRace(race.id);
    // Gives the window time to subscribe. The fourth bot must then show up without the race being
    // opened again.
    Play(5, 0.05);
    AddBots(race, 4);
    ASSERT_TRUE(Reads("bar.txtStatus", "Register <color=#FF7A00>4/12</color>"));
    Order(QString("/races/%1/cancel").arg(race.id));
    Confirm("The race has been canceled by Admin.\nPlease join another race");
    // After the message the player is back at a list that has races in it.
    EXPECT_TRUE(Sees([] { return On<RaceBrowser>("races").rows.Count() > 0; }));
}

TEST_F(RaceEntryJourney, ViewEntersAWaitingRaceAndQuittingLeadsBack) {
    EnterMenu();
    const int race = Hold(10);
    OpenRace(race);
    EXPECT_TRUE(Read("bar.txtStatus").startsWith("Live in "));
    Press("bar.btnView");
    // Only the scene counts here, so this waits without asking that the fades be idle, as Sees
    // would.
    ASSERT_TRUE(PlayUntil([] { return Scene() == "Game"; }, 60, 0.05));
    EXPECT_EQ(GameApp::Instance()->CurrentRaceDetailData->id, race);
    EXPECT_FALSE(GameApp::Instance()->RaceDetalShowing);

    // Leaves the race only when it has been running for 3 seconds by the server's clock.
    ASSERT_TRUE(Sees([&] { return clock.Now() > State().races.Find(race)->GatesOpenAt() + 3000; }));
    ASSERT_TRUE(Sees([] { return On<Button>("btnExit").IsUsable(); }));
    Press("btnExit");
    Press("m_btnBack");
    // Quitting leads back to the race's own window, and only from there does the back button lead
    // to the list.
    ASSERT_TRUE(Sees([] { return Scene() == "MainMenu" && Read("txtTitle") == "RACE DETAIL"; }));
    Press("btnBack");
    EXPECT_TRUE(Reads("txtTitle", "NEXT RACES"));
}

TEST_F(RaceEntryJourney, CreatesARaceAndDeletesIt) {
    EnterMenu();
    Press("m_btnShowCreateRaceUI");
    ASSERT_TRUE(Sees([] { return On<Button>("btnNewRace").IsUsable(); }));
    Press("btnNewRace");
    Type("form._ipfRaceName", "Harvest Cup");
    Type("form._ipfEntryFee", "10");
    On<DropDown>("form._dropdownMinHorse").Choose(2);
    // Places of 30 and 15 are refused, and the form stays open for another try. With 30 and 10 the
    // form goes on to the question about the daily limit, and agreeing to that creates the race.
    for (const auto& [second, answer] :
         {std::pair{"15", "The total prize must be less"}, {"10", "daily limit"}}) {
        Press("form._btnShowPrizePoolSettingPanel");
        Type("form._createRacePrizePoolPanel.place1", "30");
        Type("form._createRacePrizePoolPanel.place2", second);
        Press("form._createRacePrizePoolPanel._btnSave");
        Press("form._btnCreateRace");
        Confirm(answer);
    }
    EXPECT_TRUE(Sees([] { return Toast().contains("You have created race successfully"); }));
    ASSERT_TRUE(Sees([] { return On<RaceBrowser>("races").rows.Count() == 1; }));
    // Creating the race has taken 20 from the 1500.
    EXPECT_TRUE(HasBalance(1480));

    Tap("btnDetail");
    ASSERT_TRUE(Reads("banner.txtName", "Harvest Cup"));
    EXPECT_TRUE(On<RaceFactorConditions>("banner.factors").IsInForce(RaceFactorConditionKind::Skin));
    Press("btnDelete");
    Confirm("You are canceling this race!");
    EXPECT_TRUE(Sees([] { return On<RaceBrowser>("races").IsEmpty(); }));
    // The player deleted the race herself, so the notice meant for an admin's cancellation must
    // not appear.
    EXPECT_FALSE(Message().contains("Admin"));
}

TEST_F(RaceEntryJourney, ShowsWhatTheWinnerOfAJackpotRaceHasWon) {
    EnterMenu();
    OpenRace(Hold(-600, true));
    // Rows count from 0: the third place still has a picture for its rank, while the sixth shows
    // dashes in place of a prize.
    const auto rows = On<List<GateResultHorseElement>>("results").LiveCells();
    EXPECT_TRUE(rows.at(2)->m_imgRank.GetSprite());
    EXPECT_EQ(rows.at(5)->txtPrize.GetText(), "---");
    rows.front()->m_btnShowJackpotRewardInfo.Press();
    EXPECT_EQ(Read("txtPool"), "50");
    On<Toggle>("tabJackpot").Press();
    EXPECT_TRUE(Reads("_textAmountOfRewards", "500"));
}
