/*
 * Plays the window of one race, with its gates, its status line, the choice of a horse and the
 * results, against a scripted server and simulated pushes. Open prepares the answer for the race,
 * shows the window and lets half a second pass. Pushes and signals make the window read the race
 * again, so a test changes the prepared answer before it sends one. Where the moment of arrival
 * matters, Never holds a request open and Find answers it once the player has moved on. The sample
 * race has the id 4, and the signed-in player the id 7.
 */
#include "core/GameServerTime.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "kit/Texts.h"
#include "kit/horse/HorseSheet.h"
#include "realtime/ConnectionSignals.h"
#include "routes/ProfileRoutes.h"
#include "support/GameTest.h"
#include "support/SampleGates.h"
#include "support/SampleHorse.h"

using namespace Trovenna;

namespace {

struct RaceDetailTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        Answer("/user/available-horses", HorsePage(1, 10));
    }
    // The opener points to a flag in the properties that tells where the player came from, such as
    // FromGamelay. A second call puts another race into the window, and its answer is prepared
    // under that race's own id.
    void Open(const RaceDetailData& race, bool MainMenuRaceDetailProperties::* opener = nullptr) {
        MainMenuRaceDetailProperties detail(race, false, true);
        if (opener) detail.*opener = true;
        Answer("/races/" + QString::number(race.id), RaceAnswer(race));
        Show<OnShowMainMenuRaceDetailWindow>(detail);
        Run(0.5);
    }
    // Acts as the server's push that race 4 has left OPEN for the given status. The last argument
    // tells who caused it, which can decide the wording of a message. The push carries no gates
    // and no times, so those have to be prepared under /races/4 beforehand.
    void PushStatus(const QString& status, const QString& by = {}) {
        Signals::Get<OnReloadListRunTime>().Dispatch({4, "OPEN", status, by});
    }
    void PushGate() { Signals::Get<OnReloadGateRunTime>().Dispatch({.raceId = 4}); }
    // The index counts from 0 and the gates from 1, so index 5 is sent as gate "6". Two seconds
    // give the horses time to load and their window time to open.
    void TapGate(int index) {
        Gate(index).m_btnClick.Press();
        Run(2);
    }
    QString Query(const QString& path) const { return QUrl(game->http->Find(path)->address).query(); }

    static GateHorseElement& Gate(int index) {
        return *On<List<GateHorseElement>>("gates").LiveCells().at(index);
    }
    static GateResultHorseElement& Result(int index) {
        return *On<List<GateResultHorseElement>>("results").LiveCells().at(index);
    }
    static bool Shows(const QString& control) { return !On<Control>(control).IsHidden(); }
    static QString Orange(const QString& text) { return "<color=#FF7A00>" + text + "</color>"; }
    static PagedList<SubAvatar>& Strip() { return On<PagedList<SubAvatar>>("strip"); }
};

}  // namespace

TEST_F(RaceDetailTest, OffersWhatTheStatusAllows) {
    // Gate 2 is free in the sample with three horses. It is offered only while the race is open
    // and the player has not joined; once they have, the way out takes its place. Viewing begins
    // with WAITING, before the race is live.
    const struct {
        QString status;
        bool joined;
        QString line;
        bool view, cancel, offersGate;
    } cases[] = {{"OPEN", false, Orange("3/12"), false, false, true},
                 {"OPEN", true, Orange("3/12"), false, true, false},
                 {"SCHEDULING", false, Orange("Scheduling"), false, false, false},
                 {"WAITING", true, "Live in " + Orange("00:00:00"), true, false, false},
                 {"LIVE", false, Orange("Live"), true, false, false}};
    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.status.toStdString());
        RaceDetailData race = SampleGates(expected.status, 3);
        race.had_joined = expected.joined;
        Open(race);
        EXPECT_EQ(Read("bar.txtStatus"), expected.line);
        EXPECT_EQ(Shows("bar.btnView"), expected.view);
        EXPECT_EQ(Shows("bar.btnCancel"), expected.cancel);
        EXPECT_EQ(Gate(2).m_selectBtn.IsShown(), expected.offersGate);
        EXPECT_EQ(Popup(), "");  // though the race has no time left to register, and too few horses
    }
}

TEST_F(RaceDetailTest, ClosesItsGatesWhenRegistrationEndsInTheBackground) {
    RaceDetailData race = SampleGates("OPEN", 3);
    race.start_type = "START_AFTER_OPEN";
    // The two minutes from the opening are 120 seconds, and 20,000 milliseconds of them are gone.
    // That leaves 100 seconds, and after the half second in Open the clock reads 1:39.
    race.finished_after = 2;
    race.current_time = 20'000;
    Open(race);
    EXPECT_EQ(Read("bar.txtRegistration"), "00:00:01:39");
    // The time in the background is longer than the rest of the registration, so its end has to be
    // noticed on return, without a push.
    game->Background(100);
    Run(1);
    EXPECT_EQ(Read("bar.txtRegistration"), "Processing");
    EXPECT_FALSE(Gate(2).m_btnClick.IsInteractable());
    // The window has already told of the end by itself. A second message would blame the Admin, as
    // the same push does in a race that is still open for registration.
    PushStatus("CANCEL", "ADMIN");  // one such message is enough
    EXPECT_EQ(Message(),
              "Warning: The race has been canceled due to unmet conditions.\nPlease join another race");
}

TEST_F(RaceDetailTest, TellsWhenItsRaceIsCalledOffForTooFewHorses) {
    Open(SampleGates("OPEN", 3));
    Answer("/races/4", RaceAnswer(SampleGates("CANCEL", 3)));
    PushStatus("CANCEL", "SYSTEM");
    Run(1);
    EXPECT_EQ(Message(),
              "Warning: The race has been canceled due to unmet conditions.\nPlease join another race");
    Press("m_btnOk");
    EXPECT_FALSE(App().RaceDetalShowing);
}

TEST_F(RaceDetailTest, ShowsBothOfTwoPushesThatCrossAndGoesLiveByItself) {
    Open(SampleGates("OPEN", 3));
    RaceDetailData full = SampleGates("WAITING", 12);
    // Five seconds, of which 1.5 pass before the first look: 3.5 are left and shown as 3. Four
    // more seconds carry the clock past zero, and the line turns to Live without another push.
    full.count_down = 5000;
    Answer("/races/4", RaceAnswer(full));
    // Both pushes ask for the race at almost the same moment. Neither may cancel the effect of the
    // other: the new runners and the new status both have to show.
    PushGate();
    PushStatus("WAITING");
    Run(1.5);
    EXPECT_TRUE(Gate(2).runner.IsShown());
    EXPECT_EQ(Read("bar.txtStatus"), "Live in " + Orange("00:00:03"));
    Run(4);
    EXPECT_EQ(Read("bar.txtStatus"), Orange("Live"));
}

TEST_F(RaceDetailTest, CatchesUpWhenTheConnectionIsBack) {
    Open(SampleGates("SCHEDULING", 12));
    // A read that nobody asked for fails silently and is repeated, so the better answer prepared
    // below is found without a press.
    Refuse("/races/4", 502);
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    Run(0.5);
    EXPECT_EQ(Popup(), "") << "the game asks by itself, and again";
    Answer("/races/4", RaceAnswer(SampleGates("LIVE", 12)));
    Run(2);
    EXPECT_TRUE(Shows("bar.btnView"));
}

TEST_F(RaceDetailTest, DropsTheAnswerForARaceThatItHasLeft) {
    Open(SampleGates("OPEN", 3));
    // Keeps the read that follows the push open until race 5 is in the window. Its late answer
    // with nine horses belongs to race 4 and must not replace the 1/12 of race 5.
    game->http->Never("/races/4");
    PushGate();
    Run(0.1);
    RaceDetailData other = SampleGates("OPEN", 1);
    other.id = 5;
    Open(other);
    game->http->Find("/races/4")->Answer(200, RaceAnswer(SampleGates("OPEN", 9)));
    Run(0.5);
    EXPECT_EQ(Read("bar.txtStatus"), Orange("1/12"));
}

TEST_F(RaceDetailTest, TurnsAwayWhoComesInTheLastSeconds) {
    RaceDetailData race = SampleGates("LIVE", 12);
    Open(race);
    // Moves the server's clock to 15 seconds before the end. The race still counts as LIVE and
    // View is still offered, so the refusal comes from the press itself.
    GameServerTime::Instance()->SetCurrentMilliseconds(race.end_at - 15'000);
    Press("bar.btnView");
    EXPECT_EQ(Message(), "Race finished: You are late! The race is over. Please join another race!");
    Press("m_btnOk");
    EXPECT_FALSE(App().RaceDetalShowing);

    // The window is hidden by now, and a signal to close it must not load the list a second time.
    const int listsAsked = game->http->Count("/races/list");
    Signals::Get<OnCloseMainMenuRaceDetailWindow>().Dispatch();  // means nothing to a hidden window
    Run(1);
    EXPECT_EQ(game->http->Count("/races/list"), listsAsked);
}

TEST_F(RaceDetailTest, AfterARaceGoesBackToAListThatHasShrunk) {
    // The page and the status that the player had before the race, which Back has to restore.
    App().Param = {{"limit", 10}, {"page", 3}};
    App().RACESTATUS = "RESULT";
    Open(SampleGates("RESULT", 4), &MainMenuRaceDetailProperties::FromGamelay);
    game->http->Never("/races/list");
    Press("btnBack");
    // Page 3 has no races any more. An empty page would leave the player with nothing, so the list
    // is asked for once more from page 1, with the same limit and status.
    game->http->Find("/races/list")->Answer(200, R"({"data":{"page":3,"records":[]}})");
    Run(1);
    EXPECT_EQ(Query("/races/list"), "limit=10&page=1&status=RESULT&sort=endAt-desc");
}

TEST_F(RaceDetailTest, DoesNotBlameTheAdminForTheAuthorsOwnDeletion) {
    RaceDetailData race = SampleGates("OPEN", 3);
    Open(race);
    EXPECT_FALSE(Shows("btnDelete"));
    // Deleting is offered to the author alone, and with this id the signed-in player becomes the
    // author.
    race.author.id = 7;
    Open(race);
    Press("btnDelete");
    Press("m_btnOk");
    // The push overtakes the answer to the deletion. It comes from the player's own act, so it
    // must not bring up a warning, and the window closes without one.
    PushStatus("CANCEL", "USER");
    game->http->Find("/user-created/race/cancel/4")->Answer(200, "{}");
    Run(2);
    EXPECT_EQ(Popup(), "");
    EXPECT_FALSE(App().RaceDetalShowing);
}

TEST_F(RaceDetailTest, WhoseOwnDeletionGotNoAnswerIsLedBackAllTheSame) {
    for (const bool isStillKnown : {true, false}) {
        SCOPED_TRACE(isStillKnown);
        RaceDetailData race = SampleGates("OPEN", 3);
        race.author.id = 7;
        Open(race);
        Press("btnDelete");
        Press("m_btnOk");
        race.status = "CANCEL";
        // After a deletion without an answer the race itself has to tell what happened. It may be
        // listed as cancelled or be gone with a 404, and both mean that the deletion succeeded.
        // The answer is prepared before the failure, because the window reads the race by itself
        // afterwards.
        isStillKnown ? Answer("/races/4", RaceAnswer(race)) : Refuse("/races/4", 404);
        game->http->Find("/user-created/race/cancel/4")->Fail();
        Run(1);
        EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
        Press("m_btnOk");
        Run(2);
        EXPECT_EQ(Popup(), "");
        EXPECT_FALSE(App().RaceDetalShowing);
    }
}

TEST_F(RaceDetailTest, GatesThatMayBeOutOfDateMakeWayForAnotherTry) {
    RaceDetailData race = SampleGates("OPEN", 3);
    Open(race);
    // The read after the signal fails, so the gates on display may no longer be true. They are
    // hidden until Retry brings a good answer.
    Refuse("/races/4", 500);
    Signals::Get<OnUpdateRaceDetail>().Dispatch(4);
    Run(1);
    Press("m_btnOk");
    EXPECT_FALSE(Shows("gates"));

    race.had_joined = true;
    Answer("/races/4", RaceAnswer(race));
    Press("btnRetry");
    EXPECT_TRUE(Shows("gates") && Shows("bar.btnCancel"));
    EXPECT_FALSE(Shows("btnRetry"));
    Press("bar.btnCancel");
    EXPECT_EQ(Message() + ' ' + Read("m_txtOKText") + '/' + Read("m_txtCancelText"),
              "Information: Do you want to cancel this race? Yes/No");
    EXPECT_TRUE(Shows("parting")) << "No is the golden one";
    // In this dialog the Cancel button carries the No, so the player stays in the race.
    Press("m_btnCancel");

    Refuse("/races/4", 500);
    Signals::Get<OnUpdateRaceDetail>().Dispatch(4);
    Run(1);
    EXPECT_FALSE(Shows("bar.btnCancel")) << "they may have withdrawn";
}

TEST_F(RaceDetailTest, RemembersAPasswordForItsOwnRaceOnly) {
    RaceDetailData race = SampleGates("OPEN", 2);
    // With this flag a tap on a gate asks for the password before any horses are shown.
    race.protected_race = true;
    Open(race);
    TapGate(2);
    EXPECT_FALSE(On<Button>("m_btnOk").IsInteractable());
    // Long enough, but the dash is not allowed, so OK stays locked. Letters of other scripts are
    // accepted, as the Korean one below shows.
    Type("m_inputName", "abc-def");
    EXPECT_EQ(Read("m_warning"), "Password cannot contain special characters");
    EXPECT_FALSE(On<Button>("m_btnOk").IsInteractable());
    Type("m_inputName", "말12345");
    Answer("/check-password", "{}");
    Press("m_btnOk");
    Run(2);
    Press("btnBack");
    Run(1);

    // The second tap leads straight to the horses: the accepted password is kept for this race and
    // sent along with the entry.
    TapGate(5);
    Press("btnSelect");
    Press("m_btnOk");
    const auto entry = game->http->Find("/races/4/enter");
    EXPECT_EQ(entry->body.replace(" ", ""), R"({"gate":"6","horse_id":"1","password":"말12345"})");
    entry->Answer(200, "{}");
    Run(2);

    // Another id makes it another race, so the password has to be asked for again although
    // everything else is the same.
    race.id = 5;
    Open(race);
    TapGate(2);
    EXPECT_EQ(Popup(), "RacePassword");
}

TEST_F(RaceDetailTest, ALostEntryLeadsNobodyAwayFromAnotherRace) {
    Open(SampleGates("OPEN", 2));
    TapGate(2);
    Press("btnSelect");
    // The entry is lost, and the read of the items that follows it stays open while the player
    // moves on to race 5.
    game->http->Never("/user/user-items");
    Press("m_btnOk");
    game->http->Find("/races/4/enter")->Fail();
    Run(1);
    Press("m_btnOk");
    Press("btnBack");
    RaceDetailData other = SampleGates("OPEN", 2);
    other.id = 5;
    Open(other);
    TapGate(2);
    ASSERT_TRUE(On<Button>("btnSelect").IsUsable());
    // This answer still belongs to the entry in race 4. Acting on it now would close the choice of
    // a horse for race 5.
    game->http->Find("/user/user-items")
        ->Answer(200, R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":9}]}})");
    Run(2);
    // There may be several windows of this kind in the world, so it is enough that one of them is
    // open.
    const auto choices = World::Current().FindAll<MainMenuSelectHorseWindow>();
    EXPECT_TRUE(std::ranges::any_of(choices, &MainMenuSelectHorseWindow::IsOpen));
}

TEST_F(RaceDetailTest, AsksForAFailedPageOfHorsesAgain) {
    Open(SampleGates("OPEN", 2));
    TapGate(2);
    EXPECT_EQ(Read("sheet.txtWinRate"), Texts::BrightRates(3, 6, 12));
    // Six steps lead from horse 1 to horse 7 of the ten loaded. The next page is refused, so the
    // strip stays at ten, but the player can go on through the horses that are there.
    Refuse("/user/available-horses", 500);
    for (int i = 0; i < 6; ++i) Press("btnNext");
    EXPECT_EQ(Strip().rows.Count(), 10);
    // The seventh step leads to horse 8, and by then page 2 has been asked for again. Its ten
    // horses join the first ten, while the 25 is the total that the server gives.
    Answer("/user/available-horses", HorsePage(11, 20, 2));
    Run(1);
    Press("btnNext");
    EXPECT_EQ(Query("/user/available-horses"), "raceId=4&limit=10&page=2");
    EXPECT_EQ(Strip().rows.Count(), 20);
    EXPECT_EQ(Read("txtIndex"), "8/25");
}

TEST_F(RaceDetailTest, AHorseThatHasChangedIsReadAlsoWhileThePlayerLooksAtAnother) {
    Open(SampleGates("OPEN", 2));
    TapGate(2);
    // The first read after the signal fails, and the player steps on to the second horse. The read
    // has to be repeated for horse 1 and must not pull the player back to it, so the index stays
    // at 2 until they step back themselves.
    Refuse("/horse/1", 500);
    Signals::Get<ReloadCurrentHorseSignal>().Dispatch();
    Run(1);
    Press("m_btnOk");
    Press("btnNext");
    HorseDetailData horse = SampleHorse(1);
    horse.name = "Rested";
    Answer("/horse/1", WriteRecord(HorseDetailResponse{200, horse}));
    Run(5);
    EXPECT_EQ(Read("txtIndex"), "2/25");
    Press("btnPrevious");
    EXPECT_EQ(Read("sheet.txtName"), Texts::Name(horse.Name(), horse.guild.guild_tag));
}

TEST_F(RaceDetailTest, LeadsBackFromARegionWithoutHorses) {
    Open(SampleGates("OPEN", 2));
    TapGate(2);
    // An empty page for the chosen region. The message explains it, and OK leads back to the
    // gates, where the note invites the player to choose again.
    Answer("/user/available-horses", HorsePage(1, 0));
    On<DropDown>("dropDownRegion").Choose(2);
    Run(1);
    EXPECT_EQ(Query("/user/available-horses"), "raceId=4&limit=10&page=1&region=SEOUL");
    EXPECT_EQ(Message(),
              "Information: You don't have a suitable horse for this race.\n"
              "It is for Class 4, and a horse can be in one race only.\n"
              "Under LENDING there are horses to borrow.");
    Press("m_btnOk");
    Run(1);
    EXPECT_EQ(Read("bar.txtNote"), "Select a horse to race.");

    RaceDetailData race = SampleGates("OPEN", 2);
    // A FreeStyle race has no class to name, so that part is left out and the second line begins
    // with the other rule.
    race.racing_class.name = "FreeStyle";
    Open(race);
    TapGate(2);
    EXPECT_EQ(Message().section('\n', 1, 1), "A horse can be in one race only.");
}

TEST_F(RaceDetailTest, SaysNothingOfARegionOnceThePlayerHasLeftTheHorses) {
    Open(SampleGates("OPEN", 2));
    TapGate(2);
    // The answer for the region comes after the player has gone back to the race, where a message
    // about missing horses would make no sense.
    game->http->Never("/user/available-horses");
    On<DropDown>("dropDownRegion").Choose(2);
    Press("btnBack");
    Run(1);
    game->http->Find("/user/available-horses")->Answer(200, HorsePage(1, 0));
    Run(1);
    EXPECT_EQ(Popup(), "");
}

TEST_F(RaceDetailTest, ListsTheResultWithItsRewards) {
    RaceDetailData race = SampleGates("RESULT", 5);
    race.jackpot = true;
    // Only the first position has rewards from the jackpot, so the button of the second row has to
    // be locked.
    race.jackpot_detail = {{.position = 1, .rewards_details = {{}}}};
    Answer("/horse/105/race/4", WriteRecord(HorseDetailResponse{200, SampleHorse()}));
    Open(race);
    EXPECT_EQ(Result(0).gateElement.txtGate.GetText(), "6");
    EXPECT_EQ(Result(0).runner.m_textCareer.GetText(),
              "12\n<color=#FFF566>25% - </color><color=#E791A7>50%</color>");
    EXPECT_TRUE(Result(1).txtPrize.GetText().startsWith("60.5 <sprite"));
    EXPECT_EQ(Result(3).m_textRank.GetText(), "4<size=14>TH</size>");
    EXPECT_EQ(Result(3).txtPrize.GetText(), "---");
    EXPECT_FALSE(Result(1).m_btnShowJackpotRewardInfo.IsInteractable());
    // The race has twelve gates, but the results list only the five horses that ran.
    EXPECT_EQ(On<List<GateResultHorseElement>>("results").LiveCells().size(), 5) << "none for empty gates";

    Result(0).m_btnShowJackpotRewardInfo.Press();
    EXPECT_EQ(Read("txtPool"), "150");
    const auto chooseJackpot = [this] {
        On<Toggle>("tabJackpot").Press();
        Run(1);
    };
    // An empty answer means that the reward is still being worked out. It must not be kept, or the
    // amount would not appear on a later look.
    Answer("/jackpot-detail", R"({"data":{}})");
    chooseJackpot();
    EXPECT_TRUE(Shows("_objMessageForRewardProcessing"));
    Answer("/jackpot-detail", R"({"data":{"coins":[{"amount":500,"item_type":"ORVA_NEW"}]}})");
    chooseJackpot();
    // The amount is known now, so this look needs no request. Three looks make two requests: the
    // empty one and the one with the 500.
    chooseJackpot();
    EXPECT_EQ(Read("_textAmountOfRewards"), "500");
    EXPECT_EQ(game->http->Count("/races/4/105/jackpot-detail"), 2);
}

TEST_F(RaceDetailTest, OpensOnlyWebPagesOfTheResult) {
    Open(SampleGates("RESULT", 5));
    // The server may name an address that is not a web page. It must not be handed to the phone,
    // and the player is told that the data is still being processed.
    Answer("/result-contract", R"({"data":{"detail_url":"file:///etc/passwd"}})");
    Press("btnResultDetail");
    EXPECT_TRUE(game->phone->opened.isEmpty());
    Press("m_raceResult");
    EXPECT_EQ(Message(), "Information: Data is being processed...");
}

TEST_F(RaceDetailTest, OverTheRaceStaysUnderItsPopups) {
    // Here the window is itself a popup, so going back has to close just this popup. That is the
    // task of OnBack, and without it Back would have nothing of its own to do.
    auto detail = std::make_shared<MainMenuRaceDetailProperties>(SampleGates("RESULT", 5), false, true);
    detail->OnBack = [] { ClosePopup(ScreenIds::MainMenuRaceDetailWindow); };
    OpenPopup(ScreenIds::MainMenuRaceDetailWindow, detail);
    Refuse("/horse/105/race/4", 400, R"({"message":"No such horse"})");
    Run(1);
    // The horse cannot be read, but its popup opens under the message and stays, so that Retry has
    // a place. Closing it must uncover the race again and not close both.
    Result(0).m_btnClick.Press();
    Run(1);
    EXPECT_EQ(Message(), "Information: No such horse");
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "HorseViewPopUp");
    Answer("/horse/105/race/4", WriteRecord(HorseDetailResponse{200, SampleHorse(1)}));
    Press("m_btnRetry");
    EXPECT_TRUE(On<HorseSheet>("m_dataContainer").IsShown());
    Press("m_btnClose");
    EXPECT_EQ(Popup(), "MainMenuRaceDetailWindow");
    Press("btnBack");
    EXPECT_EQ(Popup(), "");
    EXPECT_FALSE(App().RaceDetalShowing);
}

TEST_F(RaceDetailTest, HorsesThatComeAfterTheRaceWasCalledOffOpenNothing) {
    Open(SampleGates("OPEN", 2));
    game->http->Never("/user/available-horses");
    // The horses are still on their way when the race is called off. Their answer must not open a
    // window over the warning or after it.
    TapGate(2);
    PushStatus("CANCEL", "ADMIN");
    game->http->Find("/user/available-horses")->Answer(200, HorsePage(1, 10));
    Run(1);
    EXPECT_EQ(Message(), "Warning: The race has been canceled by Admin.\nPlease join another race");
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(Scene(), "MainMenu");
}

TEST_F(RaceDetailTest, HorsesThatComeOnceThePlayerLooksAtSomethingElseOpenNothing) {
    Open(SampleGates("OPEN", 2));
    game->http->Never("/user/available-horses");
    TapGate(2);
    // Once the overlay is gone the player can open something else. The late horses must leave that
    // popup in front and the gates where they are.
    Run(31);  // the overlay has given up
    ShowUserInfo(7);
    game->http->Find("/user/available-horses")->Answer(200, HorsePage(1, 10));
    Run(1);
    EXPECT_EQ(Popup(), "UserInfoPopup");
    EXPECT_TRUE(Shows("gates"));
}

TEST_F(RaceDetailTest, TheFirstHorseThatMayRunIsLookedForOnAllPages) {
    const QString path = "/user/available-horses";
    auto resting = ReadRecord<HorseDetailListDataResponse>(HorsePage(1, 10));
    // A page full of horses that may not run. One page is no proof that none may, so the search
    // has to go on to page 2.
    for (HorseDetailData& horse : resting.data.records) horse.active = false;
    Open(SampleGates("OPEN", 2));
    game->http->Never(path);
    TapGate(2);
    // An answer without data is a failure and not an empty stable, so the player is asked to try
    // again and not told that no horse is suitable. The 404 below is treated the same way.
    game->http->Find(path)->Answer(200, "{}");
    Run(1);
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
    Press("m_btnOk");

    TapGate(2);
    game->http->Find(path)->Answer(404);
    Run(1);
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
    Press("m_btnOk");

    TapGate(2);
    game->http->Find(path)->Answer(200, WriteRecord(resting));
    Run(1);
    EXPECT_EQ(Query(path), "raceId=4&limit=10&page=2");
    // The first horse of page 2 stands at 1 of 25 and can be selected, so the ten resting horses
    // of page 1 are not placed before it.
    game->http->Find(path)->Answer(200, HorsePage(11, 20, 2));
    Run(1);
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(Read("txtIndex"), "1/25");
    EXPECT_TRUE(On<Button>("btnSelect").IsInteractable());
}
