/*
 * Plays the form for creating a race as a player would: it types and presses through named
 * controls, lets game time pass with Run, and checks the popups, the labels and the requests that
 * reach a scripted server. SetUp prepares the price and shows the form on a bare host, so a test
 * starts from a form that is already open. Unless a test prepares one, a create request has no
 * answer and stays open until the test answers or fails it by hand. The later tests use this to
 * lose a request and then steer what the lists of races tell about it.
 */
#include "base/FunctionUtils.h"
#include "core/GameServerTime.h"
#include "hub/create/CreateYourRacePanel.h"
#include "support/GameTest.h"
#include "support/Shopper.h"
#include "support/TimeZone.h"

using namespace Trovenna;

namespace {

struct CreateRaceTest : GameTest {
    // Gives the panel an owner. Its name "form" is the root of the control paths below, so another
    // name would break them.
    struct Host : Component {
        CreateYourRacePanel form{this, "form"};
    };

    // The price has to be prepared before Show, and the half second lets the form read it. A test
    // that needs another price prepares it and calls Show again.
    void SetUp() override {
        StartSignedIn();
        Answer(
            "/user-created/fee",
            R"({"data":{"fee_create_race":[{"region":"SEOUL","free_prize":{"currency":"SEKO","fee":5}}]}})");
        game->Add<Host>().form.Show();
        Run(0.5);
    }
    // Fills the places from 1 upwards and saves them. Places past the end of the list are not
    // touched: two amounts leave a third prize from an earlier call in its field.
    void SetPrizes(const QStringList& amounts) {
        Press("form._btnShowPrizePoolSettingPanel");
        for (int i = 0; i < amounts.size(); ++i) Prize(i + 1).Type(amounts[i]);
        Press("form._createRacePrizePoolPanel._btnSave");
    }
    // Presses Create and returns the message without its title: "Information: Not today" would
    // give "Not today". The OK at the end confirms whichever dialog is in front, so on a form
    // without faults this call accepts the price and sends the race.
    QString Complaint() {
        Press("form._btnCreateRace");
        const QString message = Message().section(": ", 1);
        Press("m_btnOk");
        return message;
    }

    static void Choose(const QString& choice, int index) {
        On<DropDown>("form._dropdown" + choice).Choose(index);
    }
    static InputField& Field(const QString& name) { return On<InputField>("form._ipf" + name); }
    static InputField& Prize(int place) {
        return On<InputField>("form._createRacePrizePoolPanel.place" + QString::number(place));
    }
    // Picks the half hour in UTC, so hour 9 is sent as 2030-05-01T09:30:00.000Z whatever the zone
    // of the machine.
    static void Pick(const QString& which, int hour) {
        On<MomentField>("form._btnShowDateTimePickerFor" + which)
            .SetMoment({{2030, 5, 1}, {hour, 30}, Qt::UTC});
    }
    // Reads what the form would send at this moment, without a press on Create.
    static CreateRaceSettings Settings() {
        return On<CreateYourRacePanel>("form").GetUserCreateRaceSettings();
    }
};

}  // namespace

TEST_F(CreateRaceTest, CorrectsWhatIsTyped) {
    // Each case holds the field, the keys typed and the text that is left. The password is cut to
    // ten characters before the forbidden ones go: "ab c-12345" remains of the keys, and then
    // "abc12345". Decimals are cut after the fifth and not rounded, or 12.3456789 would end in 68.
    // A day, hour or minute that is too large becomes the largest one.
    const std::array<const char*, 3> cases[] = {
        {"RaceName", "Big  <Cup>!", "Big Cup"},   {"RaceName", "東京\u3000\u3000杯", "東京 杯"},
        {"Password", "ab c-1234567", "abc12345"}, {"EntryFee", "12.3456789", "12.34567"},
        {"EntryFee", "0.500", "0.500"},           {"EntryFee", "-5", ""},
        {"AfterOpenStartIn_Day", "400", "365"},   {"AfterOpenStartIn_Hour", "24", "23"},
        {"AfterOpenStartIn_Minute", "60", "59"}};
    for (const auto& [field, typed, shown] : cases) {
        Field(field).Type(typed);
        EXPECT_EQ(Field(field).GetText(), shown);
    }
}

TEST_F(CreateRaceTest, AJoinerAfterWhichNothingWasTypedIsNotPartOfTheName) {
    // U+200C is invisible and matters between two letters. The field has to keep it while the
    // player may still type, but a name must not end in it, so it is dropped when the settings are
    // read and when the field is left.
    Field("RaceName").Focus();
    Field("RaceName").Type("می\u200C");
    EXPECT_EQ(Field("RaceName").GetText(), "می\u200C") << "a letter may follow";
    EXPECT_EQ(Settings().name, "می") << "Create leaves the keys in the field";
    Field("RaceName").Leave();
    EXPECT_EQ(Field("RaceName").GetText(), "می");
}

TEST_F(CreateRaceTest, ChecksInItsOrder) {
    // The form starts with several faults at once, and each step mends the one just named, so a
    // check that moves out of its turn fails here. Choice 2 of the time type makes both dates
    // necessary; the tests that leave it alone create a race without them.
    Choose("TimeType", 2);
    Choose("MinHorse", 1);
    Field("EntryFee").Type("0.1");
    Field("Password").Type("abc");
    EXPECT_EQ(Complaint(), "Race name, class name, field name, distance are required.");
    // Three spaces survive the typing, unlike the two in the first test, so this name counts as
    // given here and is refused further down for its spaces.
    Field("RaceName").Type("Big   Cup");
    EXPECT_EQ(Complaint(), "Max Horse must be greater than or equal to Min Horse");
    Choose("MaxHorse", 4);
    EXPECT_EQ(Complaint(), "Prize pool cannot be empty");
    // The sum is above the limit by one unit of the fifth decimal, which must be enough for a
    // refusal.
    SetPrizes({"0.1", "0.20001"});
    EXPECT_EQ(Read("form._textPrizes"), "Prizes: 0.30001 of at most 0.3");
    EXPECT_EQ(Complaint(), "The total prize must be less than or equal to the total entry fees");
    // In plain doubles 0.1 + 0.2 is 0.30000000000000004. A sum equal to the limit has to pass all
    // the same, so rounding must not decide the comparison.
    SetPrizes({"0.1", "0.2"});
    EXPECT_EQ(Complaint(), "Password must be 5-10 characters long and only contain alphanumeric");
    Field("Password").Type("");
    EXPECT_EQ(Complaint(), "Race name can not contain two space characters or more");
    Field("RaceName").Type("Big Cup");
    EXPECT_EQ(Complaint(), "Race Close At must not be empty");
    // The messages call this moment Race Close At, and it is sent as finished_at.
    Pick("StartAt", 9);
    EXPECT_EQ(Complaint(), "Race Open At must not be empty");
    // Both moments are now 09:30. Equal is refused too: the close has to be later than the
    // opening.
    Pick("OpenAt", 9);
    EXPECT_EQ(Complaint(), "Race Close At must be greater than Race Open At");
    EXPECT_EQ(game->http->Count("/race/create"), 0);

    Pick("OpenAt", 8);
    // No fault is left, so the call serves for its presses alone: Create brings up the price, and
    // OK sends the race.
    Complaint();
    const auto sent = ReadRecord<CreateRaceSettings>(game->http->Find("/race/create")->body);
    EXPECT_EQ(sent.finished_at, "2030-05-01T09:30:00.000Z");
    EXPECT_TRUE(game->http->Find("/race/create")->body.contains(R"("password":null)"));
    EXPECT_EQ(sent.race_class, "CLASS_1");
}

TEST_F(CreateRaceTest, AMomentWithoutAChosenDayIsNowWhereverThePlayerLives) {
    const QString opening = "form._btnShowDateTimePickerForOpenAt";  // pressed at 22:13 UTC
    // The label follows the player's zone and the request stays in UTC. 22:13 UTC is 07:13 of the
    // next day in Tokyo, nine hours ahead, and 14:13 of the same day in Los Angeles, eight hours
    // behind in November.
    for (const auto& [place, shown] :
         {std::pair{"Asia/Tokyo", "15-11-2023 07:13"}, {"America/Los_Angeles", "14-11-2023 14:13"}}) {
        const TimeZone zone(place);
        // The second round opens the picker with a moment already set. It would shift by the
        // offset of the zone if local time were read back as UTC.
        for (const char* time : {"first", "again"}) {
            Press(opening);
            Press("_btnOk");
            EXPECT_EQ(Read(opening + ".label"), shown) << place << ' ' << time;
            EXPECT_EQ(Settings().race_open_at, "2023-11-14T22:13:00.000Z") << place << ' ' << time;
        }
        // Clearing also lets the next place begin without a moment.
        Press(opening);
        Press("_btnClearDateTimeSelected");
        EXPECT_EQ(Settings().race_open_at, "");
    }
}

TEST_F(CreateRaceTest, KeepsOnlySavedPrizesWithinTheBalanceAndTheField) {
    Choose("MinHorse", 1);
    // 5000 comes back as 1250 while 21.50 beside it stands, so the cap holds for each prize and
    // not for their sum.
    SetPrizes({"5000", "21.50", "3"});
    Press("form._btnShowPrizePoolSettingPanel");
    EXPECT_FALSE(Prize(4).IsInteractable());
    // Close drops what was done since the last save, here the clearing, so the first two prizes
    // are still there below.
    Press("form._createRacePrizePoolPanel._btnClearAll");
    Press("form._createRacePrizePoolPanel._btnClose");
    // The smaller field has no third place, so the 3 saved for it reads as 0 although nobody
    // cleared it.
    Choose("MaxHorse", 0);

    const CreateRaceSettings race = Settings();
    EXPECT_EQ(race.min_gate, 2);
    EXPECT_EQ(std::tuple(race.prize->at(0).value, race.prize->at(1).value, race.prize->at(2).value),
              std::tuple(1250, 21.5, 0));
    SetPrizes({"", "50.5"});
    EXPECT_EQ(Settings().prize->at(0).value, 0) << "a blank field is no prize";
}

TEST_F(CreateRaceTest, KeepsOnlySavedConditions) {
    // Both conditions start switched on, so a press switches one off. Close drops the press on
    // Weather and Save keeps the one on Doping. The second round must begin from the saved state,
    // or its Save would carry the dropped press along.
    for (const auto& [factor, button] : {std::pair{"Weather", "_btnClose"}, {"Doping", "_btnSave"}}) {
        Press("form._btnShowRaceConditionsSettingPanel");
        On<Toggle>(QString("form._createRaceConditionsPanel.") + factor).Press();
        Press(QString("form._createRaceConditionsPanel.") + button);
    }
    EXPECT_TRUE(Settings().conditions_request->weather);
    EXPECT_FALSE(Settings().conditions_request->doping);
}

TEST_F(CreateRaceTest, NamesThePriceSendsOnceAndKeepsARefusedForm) {
    Field("RaceName").Type("Cup");
    SetPrizes({"50", "20"});
    Press("form._btnCreateRace");
    // The fee of 5 comes from SetUp, and 70 is the sum of the prizes, 50 + 20, in their own
    // currency.
    EXPECT_EQ(Read("m_txtOKText"), "<size=27>5 " + FunctionUtils::GetIconCurrency("SEKO") +
                                       "  <color=green>+</color>\n70 " +
                                       FunctionUtils::GetIconCurrency("ORVA_NEW") + "</size>");
    Press("m_btnOk");
    // The first request is still open, so this press has to meet the loading popup and not a
    // second price to confirm.
    Press("form._btnCreateRace");
    EXPECT_EQ(Popup(), "LoadingPopup");
    game->http->Find("/race/create")->Answer(400, R"({"message":"Not today"})");
    Run(1);
    EXPECT_EQ(Message(), "Information: Not today");
    EXPECT_EQ(Field("RaceName").GetText(), "Cup");
}

TEST_F(CreateRaceTest, WhatMayStandAlreadyIsLookedForBeforeItIsPaidAgain) {
    // A list with one race by the signed-in player. Its name ends in a space, which must not keep
    // it from matching "Cup". The opening is in milliseconds, so 5 seconds ahead is the present
    // time plus 5000.
    const auto cup = [](int secondsAfter) {
        const qint64 opening = GameServerTime::Instance()->Milliseconds() + secondsAfter * 1000;
        return R"({"data":{"records":[{"name":"Cup ","author":{"id":7},"public_at":)" +
               QByteArray::number(opening) + "}]}}";
    };
    const QByteArray none = R"({"data":{}})";
    const struct {
        const char* nowTyped;
        int wanted;  ///< when the player wants it to open, in seconds from the press on, or 0 for at once
        /// When the cup in the list opens, likewise, or 0 where there is none: in the list of open races, and
        /// in that of those that take no more horses.
        QList<int> openings;
        QString popup;  ///< "MiniPopup" and "MessegerPopup2" say that the race stands
    } cases[] = {{"Cup", 0, {5}, "MiniPopup"},
                 {"Cup", 0, {0, 5}, "MiniPopup"},
                 {"Cup", 0, {-30}, "MiniPopup"},  // an opening is picked by the minute
                 {"Cup", 0, {-90, 0}, ""},
                 {"Cup", 0, {3600, 0}, ""},  // an older race of the same name, for later
                 {"Cup", 3600, {3600}, "MiniPopup"},
                 {"Cup", 3600, {5, 0}, ""},
                 {"Bowl", 0, {0, 0}, ""},
                 {"Bowl", 0, {5}, "MessegerPopup2"}};
    for (const auto& [nowTyped, wanted, openings, popup] : cases) {
        Run(50);  // nothing is read for the case before any more
        On<CreateYourRacePanel>("form").Show();
        // The form's own reads after the loss fail as well, so the doubt lasts until the player
        // presses Create again.
        Refuse("/races/list", 502);
        Field("RaceName").Type("Cup");
        const qint64 opening = GameServerTime::Instance()->Milliseconds() + wanted * 1000;
        On<MomentField>("form._btnShowDateTimePickerForOpenAt")
            .SetMoment(wanted ? QDateTime::fromMSecsSinceEpoch(opening) : QDateTime());
        Press("form._btnCreateRace");
        Press("m_btnOk");
        QList<QByteArray> lists;
        // One answer for each read expected, in the order they are asked. A match in the first
        // list ends the search, so {5} needs no second answer, while {0, 5} finds the race in the
        // second.
        for (const int opening : openings) lists << (opening ? cup(opening) : none);
        game->http->Find("/race/create")->Fail();
        Run(2);
        while (!Popup().isEmpty()) Press("m_btnOk");
        const int created = game->http->Count("/race/create");

        // The search goes by the race that was sent and not by what the field holds now: "Bowl"
        // still finds the lost "Cup", but then the form stays open for the new race.
        Field("RaceName").Type(nowTyped);
        // Holds the reads of the lists open from here on, so that the loop below can answer them
        // one by one.
        game->http->Never("/races/list");
        Run(30);  // the server can no longer be at it
        Press("form._btnCreateRace");
        for (const QByteArray& races : lists) {
            game->http->Find("/races/list")->Answer(200, races);
            Run(0.5);
        }
        EXPECT_EQ(Popup(), popup);
        EXPECT_EQ(On<Control>("form").IsHidden(), popup == "MiniPopup");
        // This press was spent on the search. Nothing is sent until the player presses Create once
        // more and accepts the price.
        EXPECT_EQ(game->http->Count("/race/create"), created);
        Answer("/races/list", none);
        if (popup == "MiniPopup") continue;
        if (!popup.isEmpty()) Press("m_btnOk");
        EXPECT_EQ(Field("RaceName").GetText(), nowTyped) << "the form stays as it is";
        Press("form._btnCreateRace");
        EXPECT_EQ(Popup(), "MessegerPopup2") << "nothing is in doubt any more";
        // Leaves no request on its way into the next case.
        Press("m_btnCancel");
    }
}

/// On a slow line it comes later than the message of the loss, which must not be read last.
TEST_F(CreateRaceTest, OfARaceThatStandsNobodyIsToldToTryAgain) {
    const QString loss =
        "Information: Your last request may still be on its way. Please try again in 30 seconds.";
    const QString stands = "Information: Your race Cup has been created after all.";
    const struct {
        QString nowTyped;
        bool isLate;
        QStringList messages;
    } cases[] = {{"Bowl", false, {stands}},
                 {"Bowl", true, {stands}},
                 {"Cup", false, {}},  // the form closes, and a toast tells it
                 {"Cup", true, {}}};
    for (const auto& [nowTyped, isLate, messages] : cases) {
        SCOPED_TRACE((nowTyped + (isLate ? " late" : "")).toStdString());
        On<CreateYourRacePanel>("form").Show();
        Field("RaceName").Type("Cup");
        Press("form._btnCreateRace");
        Press("m_btnOk");
        Field("RaceName").Type(nowTyped);
        const QByteArray list = R"({"data":{"records":[{"name":"Cup","author":{"id":7},"public_at":)" +
                                QByteArray::number(GameServerTime::Instance()->Milliseconds()) + "}]}}";
        // A held list lets the message of the loss come first; a prepared one settles the matter
        // before that message is due.
        isLate ? game->http->Never("/races/list") : Answer("/races/list", list);
        game->http->Find("/race/create")->Fail();
        Run(1);
        if (isLate) {
            EXPECT_EQ(Message(), loss);
            game->http->Find("/races/list")->Answer(200, list);
            Run(0.5);
        }
        // The news that the race stands has to take the place of the loss. Once it is closed, no
        // older message may be left underneath, which the check on the popup below makes sure of.
        for (const QString& message : messages) {
            EXPECT_EQ(Message(), message);
            Shopper::Front("m_btnOk").Press();
            Run(0.5);
        }
        EXPECT_FALSE(Popup().startsWith("Messeger"));
        EXPECT_EQ(On<Control>("form").IsHidden(), messages.isEmpty());
        Answer("/races/list", list);
        Run(60);  // nothing is in doubt any more
    }
}

TEST_F(CreateRaceTest, ARaceThatIsCreatedAtTheSecondTryIsToldOnce) {
    On<CreateYourRacePanel>("form").Show();
    Answer("/races/list", R"({"data":{}})");
    Field("RaceName").Type("Cup");
    Press("form._btnCreateRace");
    Press("m_btnOk");
    // The first try is lost, and the lists do not know the race, so the player may try again.
    game->http->Find("/race/create")->Fail();
    Run(2);
    Press("m_btnOk");
    Run(30);

    Answer("/race/create", R"({"code":200})");
    Press("form._btnCreateRace");
    Press("m_btnOk");
    ASSERT_TRUE(On<Control>("form").IsHidden());
    // The race in the list is now the one from the second try. If the search for the first were
    // still running, it would take this race for its own and tell of it again.
    Answer("/races/list", R"({"data":{"records":[{"name":"Cup","author":{"id":7},"public_at":)" +
                              QByteArray::number(GameServerTime::Instance()->Milliseconds()) + "}]}}");
    Run(40);
    EXPECT_EQ(Popup(), "");
}

TEST_F(CreateRaceTest, NamesNoPriceThatItDoesNotKnowAndAsksAgain) {
    Answer("/user-created/fee", R"({"data":{}})");
    On<CreateYourRacePanel>("form").Show();
    Run(0.5);
    // Prepared after the form has read the empty price, so the first press still knows none and
    // has to say so. The form asks again by itself, and the second press has the amount. A race
    // without prizes takes its fee from "free", where the one with prizes above took it from
    // "free_prize".
    Answer("/user-created/fee", R"({"data":{"fee_create_race":[{"free":{"currency":"SEKO","fee":2}}]}})");
    Field("RaceName").Type("Cup");
    Press("form._btnCreateRace");
    EXPECT_TRUE(Message().contains("an amount that could not be loaded"));
    EXPECT_EQ(Read("m_txtOKText"), "Create anyway");
    Press("m_btnCancel");
    Press("form._btnCreateRace");
    EXPECT_EQ(Read("m_txtOKText"), "2 " + FunctionUtils::GetIconCurrency("SEKO"));
}
