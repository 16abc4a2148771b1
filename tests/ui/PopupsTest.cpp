/*
 * Opens the game's popups, presses their buttons and lets time pass, then checks what is on
 * screen, what was answered and what was stored. Each test gets its own TestGame, into which the
 * fixture's constructor puts the window manager with its popups. A test fills a properties object,
 * opens a screen id through UIFrameManager, acts on the controls it finds with Get, and advances
 * the clock with Run or Frame. Results are compared as text: Shown and Stack describe the popups,
 * and answered collects what the callbacks report, in order.
 */
#include <gtest/gtest.h>

#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"
#include "support/TestGame.h"
#include "support/TimeZone.h"
#include "ui/Templates.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/DateTimePickerPopup.h"
#include "ui/popups/InfoPanel.h"
#include "ui/popups/InputPopup.h"
#include "ui/popups/LoadingPopup.h"
#include "ui/popups/MessegerPopupUI.h"
#include "ui/popups/MiniPopupUI.h"
#include "ui/popups/SearchPopup.h"
#include "ui/popups/SettingsPopup.h"
#include "ui/popups/UserInfoPopup.h"
#include "ui/popups/WarningPopup.h"

using namespace Trovenna;

namespace {

struct PopupsTest : testing::Test {
    // The member game is built before this body runs, so there is already a world to put the
    // popups into. They exist from here on, which lets tests call Get before they open anything.
    PopupsTest() { Templates::WindowManager().Instantiate(); }

    // By default a window closes the previous one. A test that wants popups on top of one another
    // has to pass false.
    template <class Properties>
    void Open(const ScreenId<Properties>& id, const std::shared_ptr<Properties>& properties,
              bool closePrevious = true) {
        UIFrameManager::Instance()->OpenWindow(id, properties, closePrevious);
    }
    // The callback holds its own copy of the text, because the text passed in may be gone when OK
    // is pressed. Each press therefore adds the text that its own message was opened with.
    void OpenMessage(const ScreenId<MessegerPopupProperties>& id, const QString& text,
                     bool closePrevious = true) {
        auto message = std::make_shared<MessegerPopupProperties>();
        message->Message = text;
        message->OnClickOK = {&game.owner, [=, this] { answered << text; }};
        Open(id, message, closePrevious);
    }
    void OpenToast(const QString& text) {
        auto toast = std::make_shared<MiniPopupProperties>();
        toast->Content = text;
        Open(ScreenIds::MiniPopup, toast);
    }
    // Looks for type and id together, since MessegerPopupUI alone serves several screen ids.
    // Popups that are closed are found too. An unknown id throws, which fails the test at once
    // instead of handing out a bad reference.
    template <class Popup>
    Popup& Get(const QString& id) {
        for (Popup* popup : game.world.FindAll<Popup>())
            if (popup->ScreenId() == id) return *popup;
        throw std::out_of_range(id.toStdString());
    }
    MessegerPopupUI& Message(const QString& id = ScreenIds::MessegerPopup) {
        return Get<MessegerPopupUI>(id);
    }
    /// The ids of all popups in sight.
    QString Shown() {
        QStringList shown;
        // The ids come in the order in which the world lists the windows, not in the order of
        // opening. An expected text with two names depends on that.
        for (IWindowController* window : game.world.FindAll<IWindowController>())
            if (window->IsActive()) shown << window->ScreenId();
        return shown.join(' ');
    }
    /// The popups and their backdrop, from back to front.
    QString Stack() {
        QStringList stack;
        // Only the siblings of MessegerPopup are walked, so a popup that hangs under another
        // parent does not appear. The message itself may be closed, as its object is found anyway.
        for (Object* object : Message().Owner().Parent()->Children())
            if (object->IsActive()) stack << object->Name();
        return stack.join(' ');
    }

    TestGame game;
    QStringList answered;
};

}  // namespace

TEST_F(PopupsTest, AMessageShowsWhatItIsGiven) {
    OpenMessage(ScreenIds::MessegerPopup, "Hello");
    MessegerPopupUI& popup = Message();
    EXPECT_EQ(popup.m_txtTitle.GetText(), "Notification");
    EXPECT_EQ(popup.m_txtContent.GetText(), "Hello");
    EXPECT_TRUE(popup.m_btnOk.IsShown());
    EXPECT_FALSE(popup.m_btnCancel.IsShown());

    // The same popup object serves all three openings. The hidden button and the width of 350 set
    // here must not leak into the plain message that follows.
    auto wide = std::make_shared<MessegerPopupProperties>();
    wide->HideButton = true;
    wide->CustomButtonWidth = 350;
    Open(ScreenIds::MessegerPopup, wide);
    EXPECT_FALSE(popup.m_btnOk.IsShown());
    EXPECT_EQ(popup.m_btnOk.Width(), 350);

    OpenMessage(ScreenIds::MessegerPopup, "Hello again");
    EXPECT_TRUE(popup.m_btnOk.IsShown());
    EXPECT_EQ(popup.m_btnOk.Width(), -1) << "as the looks say";
}

TEST_F(PopupsTest, MessagesInARowEachWaitForTheirAnswer) {
    // All three share one screen id and are opened without closing the one before. The single
    // popup must therefore take back the earlier text after each answer, last opened first.
    for (const char* text : {"one", "two", "three"}) OpenMessage(ScreenIds::MessegerPopup, text, false);
    for (const char* text : {"three", "two", "one"}) {
        EXPECT_EQ(Message().m_txtContent.GetText(), text);
        Message().m_btnOk.Press();
    }
    EXPECT_EQ(answered, QStringList({"three", "two", "one"}));
    EXPECT_EQ(Shown(), "");
}

TEST_F(PopupsTest, AnAnswerClosesTheQuestionAndLeavesWhatIsUnderIt) {
    Open(ScreenIds::InputPopup, std::make_shared<InputPopupProperties>());
    OpenMessage(ScreenIds::MessegerPopup2, "Sure?", false);
    Message(ScreenIds::MessegerPopup2).m_btnOk.Press();
    EXPECT_EQ(Shown(), "InputPopup");

    // Unlike the input above, a plain message does not come back when the question over it is
    // answered. The first part leaves InputPopup in sight, while this one must leave nothing.
    OpenMessage(ScreenIds::MessegerPopup, "Something happened");
    OpenMessage(ScreenIds::MessegerPopup2, "Try again?", false);
    Message(ScreenIds::MessegerPopup2).m_btnOk.Press();
    EXPECT_EQ(Shown(), "") << "the message under a question goes with it";
}

TEST_F(PopupsTest, AnAnswerMayOpenTheNextMessage) {
    auto question = std::make_shared<MessegerPopupProperties>();
    // The callback opens the very screen whose button is being handled. Closing the question must
    // not take the new message with it, whichever of the two comes first.
    question->OnClickOK = {&game.owner, [this] { OpenMessage(ScreenIds::MessegerPopup, "Done"); }};
    Open(ScreenIds::MessegerPopup, question);
    Message().m_btnOk.Press();
    EXPECT_EQ(Shown(), "MessegerPopup");
    EXPECT_EQ(Message().m_txtContent.GetText(), "Done");
}

TEST_F(PopupsTest, AToastGoesByItselfAndTakesNothingWithIt) {
    OpenMessage(ScreenIds::MessegerPopup, "Read me");
    OpenToast("Saved");
    // When the second toast is checked, 3 + 5.3 = 8.3 seconds have passed since the first but only
    // 5.3 since the second. It must still be there, and be gone at 5.5, so the first toast's time
    // may not end the second.
    game.Run(3);
    OpenToast("Saved again");
    game.Run(5.3);
    EXPECT_EQ(Shown(), "MiniPopup MessegerPopup") << "the second toast has its own time";
    game.Run(0.2);
    EXPECT_EQ(Shown(), "MessegerPopup");

    OpenToast("Bye");
    // The id passed names the screen to spare: the message is closed and the toast remains. The
    // toast must still run out later without closing the message opened meanwhile.
    UIFrameManager::Instance()->CloseAllWindow(ScreenIds::MiniPopup);
    EXPECT_EQ(Shown(), "MiniPopup");
    OpenMessage(ScreenIds::MessegerPopup, "Later");
    game.Run(6);
    EXPECT_EQ(Shown(), "MessegerPopup");
}

TEST_F(PopupsTest, AToastStandsWhereItCoversNothing) {
    // The reference is taken once and followed through the whole test, since the toast keeps its
    // object between openings.
    const Placement& toast = Get<MiniPopupUI>(ScreenIds::MiniPopup).Owner().GetPlacement();
    OpenToast("Saved");
    game.Run(1);
    EXPECT_EQ(QPointF(toast.X(), toast.Y()), QPointF()) << "below a window's head";
    OpenMessage(ScreenIds::MessegerPopup, "Read me");
    // The toast moves aside on a later frame, not within the call that opens the message, so a
    // frame has to pass before its place is read. The same holds for its way back below.
    game.Frame();
    EXPECT_LT(toast.Y(), 0) << "above a popup";
    Message().m_btnOk.Press();
    game.Frame();
    EXPECT_EQ(toast.Y(), 0);

    // The place also depends on the scene. After loading one named Game the toast must move
    // sideways, though no message is open.
    game.world.scenes.Define("Game", [](auto&) {});
    game.world.scenes.Load("Game");
    OpenToast("Saved");
    game.Run(1);
    EXPECT_GT(toast.X(), 0) << "beside the tables of a race";
}

TEST_F(PopupsTest, AMessageUnderAToastCanBeAnswered) {
    OpenMessage(ScreenIds::MessegerPopup, "Read me");
    // OpenToast asks to close the previous window, yet the message must survive it and its button
    // must still work.
    OpenToast("Saved");
    Message().m_btnOk.Press();
    EXPECT_EQ(answered, QStringList("Read me"));
    EXPECT_EQ(Shown(), "MiniPopup");
}

TEST_F(PopupsTest, TheMaintenanceNoticeStandsAboveAll) {
    OpenMessage(ScreenIds::MessegerPopup, "Hello");
    OpenMessage(ScreenIds::MessegerPopupM, "Maintenance");
    // Without an argument every ordinary popup goes, but the maintenance notice has to stay. The
    // two layers checked below have orders one apart, 1000 and 1001, so one is drawn over the
    // other.
    UIFrameManager::Instance()->CloseAllWindow();
    EXPECT_EQ(Shown(), "MessegerPopupM");
    const std::vector<UILayer>& layers = UIFrameManager::Instance()->Layers();
    EXPECT_EQ(layers[0].UIFrame->Owner().GetPlacement().Order(), 1000);
    EXPECT_EQ(layers[1].UIFrame->Owner().GetPlacement().Order(), 1001);
}

TEST_F(PopupsTest, ACloseRequestClosesThatPopupAndNoOther) {
    Open(ScreenIds::LoadingPopup, std::make_shared<LoadingPopupProperties>());
    Open(ScreenIds::InputPopup, std::make_shared<InputPopupProperties>());
    OpenMessage(ScreenIds::MessegerPopup, "In front", false);
    // LoadingPopup is named twice, and InfoPanel and ExpPopup were not opened here at all.
    // Requests for popups that are not open must change nothing, and the message in front must not
    // be closed in their place.
    for (const QString& id : QStringList{ScreenIds::LoadingPopup, ScreenIds::LoadingPopup,
                                         ScreenIds::InfoPanel, ScreenIds::InputPopup, ScreenIds::ExpPopup})
        Signals::Get<FrameManagerCloseWindowSignal>().Dispatch(id);
    EXPECT_EQ(Shown(), "MessegerPopup");
    // What was closed while it lay under the message must not reappear once the message is
    // answered.
    Message().m_btnOk.Press();
    EXPECT_EQ(Shown(), "");
}

TEST_F(PopupsTest, WhatRemainsUnderAToastIsUsable) {
    Open(ScreenIds::InputPopup, std::make_shared<InputPopupProperties>());
    OpenToast("Saved");
    OpenMessage(ScreenIds::MessegerPopup2, "Sure?", false);
    // The backdrop belongs directly behind the front popup. Anything listed before it is covered,
    // so after the cancel it has to move behind InputPopup, or that popup would stay out of reach.
    EXPECT_EQ(Stack(), "InputPopup Backdrop MessegerPopup2");
    // OpenMessage sets nothing up for the cancel button, so the test shows it by hand before
    // pressing it.
    Message(ScreenIds::MessegerPopup2).m_btnCancel.SetShown(true);
    Message(ScreenIds::MessegerPopup2).m_btnCancel.Press();
    EXPECT_EQ(Stack(), "Backdrop InputPopup");

    OpenMessage(ScreenIds::MessegerPopup, "one");
    OpenMessage(ScreenIds::MessegerPopup, "two", false);
    // The toast comes last but must not count as the front popup: both presses reach the messages,
    // "two" first and then "one", and only the toast is left.
    OpenToast("Saved");
    Message().m_btnOk.Press();
    Message().m_btnOk.Press();
    EXPECT_EQ(answered, QStringList({"two", "one"}));
    EXPECT_EQ(Shown(), "MiniPopup");
}

TEST_F(PopupsTest, APopupStaysUnderTheBusySignWhenAMessageHasGone) {
    Open(ScreenIds::InputPopup, std::make_shared<InputPopupProperties>());
    Open(ScreenIds::LoadingPopup, std::make_shared<LoadingPopupProperties>());
    OpenMessage(ScreenIds::MessegerPopup, "Meanwhile", false);
    Message().m_btnOk.Press();
    // After the message goes, the backdrop returns to its place between the two, so the input
    // stays blocked while loading is shown. Only closing LoadingPopup lets the backdrop drop
    // behind the input.
    EXPECT_EQ(Stack(), "InputPopup Backdrop LoadingPopup");
    UIFrameManager::Instance()->CloseWindow(ScreenIds::LoadingPopup);
    EXPECT_EQ(Stack(), "Backdrop InputPopup");
}

TEST_F(PopupsTest, PopupsOutliveTheScene) {
    game.world.scenes.Define("Menu", [](Scene&) {});
    // The popups were made before this scene was loaded, so they would be lost here if they
    // belonged to the scene.
    game.world.scenes.Load("Menu");
    game.Frame();
    OpenMessage(ScreenIds::MessegerPopup, "Hello");
    EXPECT_EQ(Shown(), "MessegerPopup");
}

TEST_F(PopupsTest, OnlyALongWarningScrolls) {
    auto warning = std::make_shared<WarningPopupProperties>();
    Open(ScreenIds::WarningPopup, warning);
    auto& popup = Get<WarningPopup>(ScreenIds::WarningPopup);
    // The limit is inclusive: 510 still fits and 511 is the first height that scrolls.
    popup.scrollRect.LaidOut(510);
    EXPECT_FALSE(popup.scrollRect.Scrolls());
    popup.scrollRect.LaidOut(511);
    EXPECT_TRUE(popup.scrollRect.Scrolls());
    // Moves the text away from the top, so that the next opening has a position to reset.
    popup.scrollRect.ScrollTo(1);
    Open(ScreenIds::WarningPopup, warning);
    EXPECT_EQ(popup.scrollRect.Position(), 0);
}

TEST_F(PopupsTest, AnInputIsNeverEmptyAndSurvivesAToast) {
    QStringList reported;
    auto& popup = Get<InputPopup>(ScreenIds::InputPopup);
    Signals::Get<OnEditName>().AddListener(&popup, [&](const QString& text) { reported << text; });
    auto input = std::make_shared<InputPopupProperties>();
    input->Message = "Ana";
    input->OnClickOK = {&game.owner, [this] { answered << "OK"; }};
    Open(ScreenIds::InputPopup, input);
    // With an empty field OK neither answers nor closes, yet the edit itself is reported. That is
    // why the list below holds "Ana" from the opening, then the empty text, then "Ben".
    popup.m_inputName.Type("");
    popup.m_btnOk.Press();
    EXPECT_EQ(answered, QStringList());
    popup.m_inputName.Type("Ben");
    OpenToast("Hello");
    // Six seconds outlast the toast. The typed name must still be there, and the initial "Ana"
    // must not be reported a second time.
    game.Run(6);
    EXPECT_EQ(popup.m_inputName.GetText(), "Ben");
    popup.m_btnOk.Press();
    EXPECT_EQ(reported, QStringList({"Ana", "", "Ben"}));
    EXPECT_EQ(answered, QStringList("OK"));
    EXPECT_EQ(Shown(), "");
}

TEST_F(PopupsTest, ASearchTellsOnlyAnotherText) {
    auto& popup = Get<SearchPopup>(ScreenIds::SearchPopup);
    // The first round types the text that is already being searched for, so the popup closes
    // without calling OnSearch. The second must pass its text on unchanged, spaces and ampersand
    // included.
    for (const char* typed : {"red mare", "red stallion & son"}) {
        auto search = std::make_shared<SearchPopupProperties>();
        search->CurrentSearchName = "red mare";
        search->OnSearch = {&game.owner, [this](const QString& text) { answered << text; }};
        Open(ScreenIds::SearchPopup, search);
        popup.inputField.Type(typed);
        popup.btnSearch.Press();
        EXPECT_EQ(Shown(), "");
    }
    EXPECT_EQ(answered, QStringList("red stallion & son"));
}

TEST_F(PopupsTest, SettingsKeepTheVolumes) {
    auto& popup = Get<SettingsPopup>(ScreenIds::SettingsPopup);
    Open(ScreenIds::SettingsPopup, std::make_shared<SettingsPopUpProperties>());
    // With no stored preferences both volumes start at 0 and notifications are on.
    EXPECT_EQ(popup.m_sliderSound.Value(), 0);
    EXPECT_EQ(popup.m_sliderMusic.Value(), 0);
    EXPECT_TRUE(popup.m_btnNotification.IsOn());
    popup.m_sliderSound.Drag(0.5);
    popup.m_sliderMusic.Drag(0.25);
    popup.m_btnClose.Press();
    // The values are read back by their storage keys. Renaming a key would lose the settings that
    // players have already saved.
    EXPECT_EQ(game.preferences->GetNumber("Sound"), 0.5);
    EXPECT_EQ(game.preferences->GetNumber("KeyMusic"), 0.25);
}

TEST_F(PopupsTest, NotificationsSwitchBackWhenTheServerRefuses) {
    // This listener takes the request and never calls back, so the popup is left without an answer
    // and has to give up by itself.
    Signals::Get<OnSwitchNotifications>().AddListener(&game.owner, [](bool, const Callback<>&) {});
    auto& popup = Get<SettingsPopup>(ScreenIds::SettingsPopup);
    Open(ScreenIds::SettingsPopup, std::make_shared<SettingsPopUpProperties>());
    popup.m_btnNotification.Press();
    // The switch ignores presses while it waits, so it stays off instead of flipping back on.
    // Within 11 seconds it must return to on, accept presses again and explain itself in a toast.
    popup.m_btnNotification.Press();  // too early
    EXPECT_FALSE(popup.m_btnNotification.IsOn());
    game.Run(11);
    EXPECT_TRUE(popup.m_btnNotification.IsOn());
    EXPECT_TRUE(popup.m_btnNotification.IsInteractable());
    EXPECT_EQ(game.preferences->GetInt("PushNotification"), 1);
    EXPECT_EQ(Get<MiniPopupUI>(ScreenIds::MiniPopup).Properties().Content,
              "Notifications could not be switched off.\nPlease try again.");
}

TEST_F(PopupsTest, AChosenMomentHasNoSeconds) {
    auto& popup = Get<DateTimePickerPopup>(ScreenIds::DateTimePickerPopup);
    auto& picker = *popup.Owner().Get<DateTimePicker>();
    QList<QDateTime> chosen;
    auto open = [&] {
        auto properties = std::make_shared<DateTimePickerPopupProperties>();
        properties->SelectOkCallback = {&game.owner, [&](const QDateTime& moment) { chosen << moment; }};
        Open(ScreenIds::DateTimePickerPopup, properties);
    };
    open();
    popup._btnOk.Press();
    // The answer is the game's clock to the millisecond, so nothing is cut off when no day was
    // picked.
    EXPECT_EQ(chosen.last().toMSecsSinceEpoch(), game.time->UnixMilliseconds()) << "no day: now";

    open();
    // The position in the list is the hour itself, from 0 for "12 am" to 15 for "3 pm". Choosing
    // entry 15 below therefore means 15:00.
    EXPECT_EQ(picker.timePicker->HourPicker.Options()[0].text, "12 am");
    EXPECT_EQ(picker.timePicker->HourPicker.Options()[15].text, "3 pm");
    picker.datePicker.Choose(2024, 2, 29);
    picker.timePicker->HourPicker.Open();
    picker.timePicker->HourPicker.Choose(15);
    picker.timePicker->SecondPicker.Open();
    // The chosen 30 seconds must be dropped: the expected moment is 15:00:00.
    picker.timePicker->SecondPicker.Choose(30);
    popup._btnOk.Press();
    EXPECT_EQ(chosen.last(), QDateTime(QDate(2024, 2, 29), QTime(15, 0)));
}

TEST_F(PopupsTest, TheDayWhenSummerTimeBeginsAtMidnightStartsAnHourLater) {
    const TimeZone zone("Asia/Beirut");
    Open(ScreenIds::DateTimePickerPopup, std::make_shared<DateTimePickerPopupProperties>());
    DateTimePicker& picker =
        *Get<DateTimePickerPopup>(ScreenIds::DateTimePickerPopup).Owner().Get<DateTimePicker>();
    picker.datePicker.Choose(2024, 3, 31);
    // On this day clocks in Beirut jump from 00:00 to 01:00, so the chosen midnight does not
    // exist. The first valid moment is 01:00 at UTC+3, which is 22:00 UTC on the day before.
    picker.timePicker->SetSelectedTime(0, 0, 0);
    EXPECT_EQ(picker.SelectedDateTimeWithoutSecond(), QDateTime({2024, 3, 31}, {1, 0}));
    EXPECT_EQ(picker.SelectedDateTimeWithoutSecond().toUTC().time(), QTime(22, 0));
}

TEST_F(PopupsTest, AnOpenListMakesRoomForAMessage) {
    Open(ScreenIds::DateTimePickerPopup, std::make_shared<DateTimePickerPopupProperties>());
    DropDown& hours = Get<DateTimePickerPopup>(ScreenIds::DateTimePickerPopup)
                          .Owner()
                          .Get<DateTimePicker>()
                          ->timePicker->HourPicker;
    hours.Open();
    // Makes sure that the list was open, as the check after the message would otherwise pass
    // without proving anything.
    ASSERT_TRUE(hours.IsOpen());
    OpenMessage(ScreenIds::MessegerPopup, "Your race starts", false);
    EXPECT_FALSE(hours.IsOpen());
}

TEST_F(PopupsTest, EachMomentIsPickedFromItsOwn) {
    const DateTimePicker& picker =
        *Get<DateTimePickerPopup>(ScreenIds::DateTimePickerPopup).Owner().Get<DateTimePicker>();
    // The second round has no valid moment. The picker must then show no date and hour 0, rather
    // than keep 1 May 2030 and hour 10 from the first round.
    for (const QDateTime& moment : {QDateTime({2030, 5, 1}, {10, 30}), QDateTime()}) {
        auto properties = std::make_shared<DateTimePickerPopupProperties>();
        properties->Moment = moment;
        Open(ScreenIds::DateTimePickerPopup, properties);
        EXPECT_EQ(picker.datePicker.SelectedDate(), moment.date());
        EXPECT_EQ(picker.timePicker->Time().hour(), moment.isValid() ? 10 : 0);
    }
}

TEST_F(PopupsTest, AnInfoPanelStaysOnTheScreenAndGoesWithATapBesideIt) {
    // A view with a fixed size that takes its position from the control, so the rectangles move
    // along when the panel places itself.
    struct Place : ControlView {
        explicit Place(const Control& control, QSizeF size) : control(control), size(size) {}
        QRectF ScreenRect() const override { return {control.Position(), size}; }
        void LayOutNow() const override {}
        const Control& control;
        QSizeF size;
    };
    auto& panel = Get<InfoPanel>(ScreenIds::InfoPanel);
    Place screen(panel._rtfmPanel, {1920, 1080}), bubble(panel.rtfmBackground, {800, 200});
    panel._rtfmPanel.SetView(&screen);
    panel.rtfmBackground.SetView(&bubble);

    const auto openAt = [&](QPointF point) {
        Open(ScreenIds::InfoPanel,
             std::make_shared<InfoPanelProperties>("Info", point, "", Text::Left, true, true));
        game.Frame();
        return bubble.ScreenRect();
    };
    game.world.input.Touch(Input::Began, {5, 5}, 1);  // another finger rests
    game.Frame();
    const QRectF whole(0, 0, 1920, 1080);
    // Each point lies near a corner, where a bubble of 800 by 200 cannot extend freely. Starting
    // at (1850, 50) it would reach x = 2650 on a screen 1920 wide, so it has to turn to the other
    // side.
    for (const QPointF corner :
         {QPointF(100, 1000), QPointF(1850, 50), QPointF(100, 50), QPointF(1850, 1000)}) {
        const QRectF place = openAt(corner);
        EXPECT_TRUE(whole.contains(place)) << corner.x() << " " << corner.y();
        EXPECT_FALSE(place.contains(corner)) << "it hides what it explains";
    }

    const auto tap = [&](QPointF point) {
        game.world.input.Touch(Input::Began, point);
        game.Frame();
        game.world.input.Touch(Input::Ended, point);
        game.Frame();
    };
    tap(bubble.ScreenRect().center());
    EXPECT_EQ(Shown(), "InfoPanel");
    // This finger was down before the panel opened. Lifting it beside the bubble is not a tap and
    // must not close the panel.
    game.world.input.Touch(Input::Ended, {5, 5}, 1);
    game.Frame();
    EXPECT_EQ(Shown(), "InfoPanel");
    // Another finger goes down and stays there, and the tap beside the bubble must close the panel
    // all the same.
    game.world.input.Touch(Input::Began, {5, 5}, 2);
    tap({10, 10});
    EXPECT_EQ(Shown(), "");
    // Both views are local to this test and end before the fixture does, so the controls must let
    // go of them first.
    panel._rtfmPanel.SetView(nullptr);
    panel.rtfmBackground.SetView(nullptr);
}

TEST_F(PopupsTest, AUserCardShowsTheUserItWasOpenedForLast) {
    game.Add<NetworkManager>();
    game.Add<WebRequestManager>();
    auto& card = Get<UserInfoPopup>(ScreenIds::UserInfoPopup);
    // A frame passes before the last request is taken, so that the one for this user has gone out.
    const auto open = [&](int id) {
        auto user = std::make_shared<UserInfoPopupProperties>();
        user->UserId = id;
        Open(ScreenIds::UserInfoPopup, user);
        game.Frame();
        return game.http->Last();
    };
    const auto first = open(6);
    const auto second = open(7);
    EXPECT_TRUE(second->Path().endsWith("/user/information/7"));
    second->Answer(200,
                   R"({"code": 200, "data": {"id": 7, "name": "<b>Ana", "guild_tag": "TRV", "total_horse": 4,
                            "total_race": 10, "first_count": 3, "second_count": 2, "third_count": 1}})");
    game.Frame();
    // The answers arrive in the wrong order. The late one for user 6 must not overwrite the card,
    // which by now belongs to user 7.
    first->Answer(200, R"({"code": 200, "data": {"id": 6, "name": "Ben"}})");
    game.Frame();
    // The name contains markup and must appear escaped, or it would change how the card is drawn.
    EXPECT_TRUE(card._textUserName.GetText().endsWith(RichText::Escape("<b>Ana")));
    EXPECT_TRUE(card._textUserName.GetText().contains("[TRV]"));
    EXPECT_EQ(card._textCareer.GetText(), "<color=#FB8D00>10</color> <color=#09FF0E>3/2/1</color>");
    // Three wins in 10 races make 30%, and 3 + 2 + 1 = 6 places among the first three make 60%.
    EXPECT_EQ(card._textWinRate.GetText(), "30% - 60%");

    for (int status : {400, 404}) {
        const auto unknown = open(8);
        EXPECT_EQ(Shown(), "UserInfoPopup");
        unknown->Answer(status);
        game.Frame();
        EXPECT_EQ(Shown(), "") << status;
    }

    // The card is closed before its answer arrives. The failure would normally close the card, but
    // here it must not close the message that has taken its place.
    const auto late = open(9);
    card._btnClose.Press();
    OpenMessage(ScreenIds::MessegerPopup, "Hello");
    late->Answer(400);
    game.Frame();
    EXPECT_EQ(Shown(), "MessegerPopup");
}
