/*
 * Plays the special race window against a running server, from an event's announcement through the
 * farm and the races to past events. Orders to the server move a tournament or a race on by one
 * stage, and the helpers then wait until a label, a toggle or a list cell shows the new state. The
 * wallet's part is played by Confirm, and what the window claims about a horse is compared with
 * the server's own state.
 */
#include "farm/special/SpecialRaceWindow.h"
#include "journeys/MenuJourney.h"
#include "server/farm/SampleTournaments.h"
#include "support/SampleTournament.h"

using namespace Trovenna;

namespace {

struct SpecialRaceJourney : MenuJourney {
    void OpenWindow() {
        EnterMenu();
        // Set before the window opens, because Confirm has registrations and withdrawals decided
        // in the wallet.
        GameApp::Instance()->IsLoginViaWallet = true;
        Tap("m_btnSpecialRace");
    }
    void OpenWithSamples() {
        server::SampleTournaments(server->World()).Add();
        OpenWindow();
    }

    bool Shows(const QString& part) {
        return Sees([&] { return !On<Control>("content." + part).IsHidden(); }, 30);
    }
    bool Begins(const QString& label, const QString& text) {
        return Sees([&] { return !On<Text>(label).IsHidden() && Read(label).startsWith(text); }, 30);
    }
    // The label is rich text, and the "<" after the number ends it: Counts(12) looks for "45>12<"
    // and so doesn't take 121 for 12.
    bool Counts(int horses) {
        return Begins("content.farm.txtTotalHorse", QString("<color=yellow><size=45>%1<").arg(horses));
    }
    bool RowReads(int row, const QString& text) {
        return Sees(
            [&] {
                return InCell<Text, SpecialRaceDetailElement>(row, "txtStatus").GetText().startsWith(text);
            },
            200, 0.25);
    }
    // A failed ASSERT leaves this helper but not the test that called it, hence the toggle's name
    // in the output.
    void Switch(const QString& toggle) {
        ASSERT_TRUE(Sees([&] { return On<Toggle>("content." + toggle).IsUsable(); })) << toggle.toStdString();
        On<Toggle>("content." + toggle).Press();
    }
    template <class CellType>
    void TapCell(int index, const QString& button) {
        ASSERT_TRUE(Sees([&] { return InCell<Button, CellType>(index, button).IsUsable(); }));
        InCell<Button, CellType>(index, button).Press();
    }

    void Confirm(const QString& decision) {
        Tap("btnYes");
        DecideInWallet(State().accounts.FindByEmail(server::SampleData::Email)->address, decision);
    }
};

}  // namespace

TEST_F(SpecialRaceJourney, ATournamentFromItsAnnouncementToItsLastRace) {
    OpenWindow();
    ASSERT_TRUE(Shows("info.objNoEvent"));
    Play(3, 0.05);  // until the pushes are subscribed to
    Order("/tournament/next", R"({"opensIn": 8})");
    ASSERT_TRUE(Begins("content.info.txtEventOpenIn", "EVENT STARTS IN"));
    ASSERT_TRUE(Shows("status.timeline.open.lit"));
    // Each order moves the tournament one stage on. That the stage's mark is still dark beforehand
    // shows that the order has lit it.
    for (const QString stage : {"selection", "races"}) {
        EXPECT_FALSE(On<Control>("content.status.timeline." + stage + ".lit").IsShown());
        Order("/tournament/next");
        ASSERT_TRUE(Shows("status.timeline." + stage + ".lit"));
    }

    Switch("tabRace");
    ASSERT_TRUE(RowReads(0, "STARTING SOON"));
    Switch("race.days.tgDay2");
    const int last = server->World().tournaments.RacesOf(1, 1).last();
    // Waits for the second day's list; until then row 0 could still be a race of the day before,
    // which the orders below don't touch.
    ASSERT_TRUE(
        Sees([&] { return On<SpecialRaceList>("content.race.list").rows.GetItems().at(0)->id == last; }));
    // Ordered three times in all: the race is announced as live soon, then goes live, then gets
    // its end time.
    const QString hurry = QString("/races/%1/next").arg(last);
    for (const char* badge : {"Live in ", "Live"}) {
        Order(hurry);
        ASSERT_TRUE(RowReads(0, badge));
    }
    Order(hurry);
    ASSERT_TRUE(
        Sees([] { return !InCell<Text, SpecialRaceDetailElement>(0, "txtEndAt").GetText().isEmpty(); }));

    Order("/tournament/next");
    EXPECT_TRUE(Shows("info.objNoEvent"));
}

TEST_F(SpecialRaceJourney, FromTheOpenFarmToARaceAndBack) {
    OpenWithSamples();
    Switch("tabRace");
    ASSERT_TRUE(Begins("content.race.txtOpenIn", "FARM CLOSED AT"));
    Play(3, 0.05);  // until the pushes are subscribed to
    Order("/tournament/next");
    ASSERT_TRUE(Begins("content.race.txtRacePublicIn", "RACE PUBLIC IN"));
    Order("/tournament/next");
    ASSERT_TRUE(Begins("content.race.days.tgDay1.txtTotalRace", "5 RACES"));
    ASSERT_TRUE(RowReads(0, "STARTING SOON"));
    EXPECT_EQ(On<ListBase>("content.race.list.rows").Count(), 5);
    ASSERT_TRUE(RowReads(0, "Live in "));
    // Compares the whole text, since RowReads with "Live" would be content with "Live in "
    // already.
    ASSERT_TRUE(
        Sees([] { return InCell<Text, SpecialRaceDetailElement>(0, "txtStatus").GetText() == "Live"; }, 100,
             0.25));

    TapCell<SpecialRaceDetailElement>(0, "btnDetail");
    Tap("bar.btnView");
    ASSERT_TRUE(Sees([] { return Scene() == "Game" && On<Button>("btnExit").IsUsable(); }));
    Press("btnExit");
    Press("m_btnBack");
    ASSERT_TRUE(Sees([] { return Scene() == "MainMenu" && Read("txtTitle") == "CURRENT"; }));
    Tap("btnBack");
    // The way back ends at the list. Row 1 is read because row 0 is the race that has gone live.
    EXPECT_TRUE(RowReads(1, "STARTING SOON"));
}

TEST_F(SpecialRaceJourney, AnaRegistersAHorseAndThinksBetterOfWithdrawingIt) {
    OpenWithSamples();
    Switch("tabFarm");
    Tap("content.farm.btnAdd");
    // Starts at the first card, so eleven taps lead to the twelfth. The strip grows as it's read,
    // and each tap waits for the next card: at place 1 there must be at least two.
    for (int place = 1; place < 12; ++place) {
        ASSERT_TRUE(Sees([&] { return On<ListBase>("strip.rows").Count() > place; }));
        Tap("btnNext");
    }
    EXPECT_EQ(Read("txtTotalHorse"), "12/25");
    const int horseId = Read("txtTokenId").toInt();
    Tap("btnSelect");
    Confirm("approve");
    ASSERT_TRUE(Sees([] { return Toast() == "Transaction successful."; }));
    // The samples have 120 horses in the farm, and Ana's makes it 121.
    ASSERT_TRUE(Counts(121));

    TapCell<HorseInPoolElement>(0, "card.button");
    ASSERT_TRUE(Reads("txtTokenId", QString::number(horseId)));
    Tap("btnWithdraw");
    Confirm("refuse");
    ASSERT_TRUE(Sees([] { return Toast().startsWith("Your transaction was unsuccessful."); }));
    // The refused withdrawal must have changed nothing on the server either. The horse's window is
    // still open, so the second try starts from the same button.
    EXPECT_EQ(State().horses.Find(horseId)->farm, "SPECIAL");

    Tap("btnWithdraw");
    Confirm("approve");
    EXPECT_TRUE(Counts(120));
    EXPECT_EQ(State().horses.Find(horseId)->farm, "");
}

TEST_F(SpecialRaceJourney, APastEventFromTheSecondPage) {
    OpenWithSamples();
    ASSERT_TRUE(Shows("tabFarm"));
    On<DropDown>("content.modes").Choose(1);
    EXPECT_EQ(Read("content.tabFarm.label"), "OLD FARM");
    ASSERT_TRUE(Counts(120));

    Switch("tabEvent");
    Tap("content.events.list.bar.m_btnNext");
    // Number 21 on top shows that the second page has arrived. Without this wait the horse count
    // below could be read from the first page's row.
    ASSERT_TRUE(
        Sees([] { return InCell<Text, SpecialRaceEventDetailElement>(0, "txtNo").GetText() == "21"; }));
    const int horses = InCell<Text, SpecialRaceEventDetailElement>(0, "txtTotalHorse").GetText().toInt();
    TapCell<SpecialRaceEventDetailElement>(0, "btnClick");
    EXPECT_EQ(Read("content.tabFarm.label"), "FARM");
    EXPECT_TRUE(Counts(horses));

    Switch("tabRace");
    EXPECT_TRUE(Sees(
        [] { return InCell<Text, SpecialRaceDetailElement>(0, "txtRaceNo").GetText().startsWith("1R - "); }));
    Tap("btnBack");
    EXPECT_TRUE(Shows("events"));
}
