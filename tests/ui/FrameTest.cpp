/*
 * Checks how the frame opens, stacks, queues and closes windows, and that it never stays closed to
 * touches. Most tests open pages by id and compare the ids of the active ones. Hooks in the page
 * call back into the frame while it is still filling or hiding a window, which is where its own
 * records are easiest to upset. Windows without a slide change at once, so only tests with
 * "Sliding" or a destroyed object need frames to pass.
 */
#include "ui/frame/UIFrame.h"

#include <gtest/gtest.h>

#include "engine/controls/InputField.h"
#include "spare/widgets/SlideTransition.h"
#include "support/TestGame.h"
#include "ui/ScreenTemplates.h"
#include "ui/Templates.h"

using namespace Trovenna;

namespace {

struct PageProperties : WindowProperties {
    explicit PageProperties(const QString& text) : Text(text) {}
    // The other constructor would suppress this one, but a page has properties before a test gives
    // it any: `Plain` writes its settings into them.
    PageProperties() = default;
    QString Text;
};

struct Page : AWindowController<PageProperties> {
    InputField note{this, "note", Control::Optional};
    bool closesItself = false;
    int timesShown = 0;
    std::function<void()> whileHiding, whileFilled;

    // A page that comes back keeps what was typed, so the text is set only on a fresh opening. The
    // hooks run last and may close windows while this one is still being opened.
    void OnPropertiesSet() override {
        if (!IsBack()) note.SetText(Properties().Text);
        if (closesItself) UI_Close();
        if (whileFilled) whileFilled();
    }
    void WhileHiding() override {
        if (whileHiding) whileHiding();
    }
    void OnEnabled() override { ++timesShown; }
};

struct SidePanel : APanelController<> {};

/// A frame with two windows, two popups, a window that queues, one that slides in and out, and a panel.
struct FrameTest : testing::Test {
    static Template Plain(const QString& id, bool popup = false, WindowPriority priority = {}) {
        // Captures by value, because the template is used after `Plain` has returned.
        return {id, [=](Object& object) {
                    auto& settings = object.Add<Page>().Properties();
                    settings.isPopup = popup;
                    settings.hideOnForegroundLost = !popup;
                    settings.windowQueuePriority = priority;
                }};
    }
    // A slide that ends at 0 brings the window in; one that ends elsewhere takes it away.
    static SlideTransition& Slide(Object& object, double from, double to) {
        auto& slide = object.Add<SlideTransition>();
        slide.startValue = QPointF(from, 0);
        slide.endValue = QPointF(to, 0);
        slide.isShowTarget = to == 0;
        return slide;
    }

    void Open(const QString& id, const QString& text = "text") {
        frame.OpenWindow(id, std::make_shared<PageProperties>(text));
    }
    Page& Get(const QString& id) {
        // Finds closed pages too, so a test can set hooks before it opens them. That is why
        // `Shown` has to ask whether a page is active.
        for (Page* page : frame.Owner().GetAllInChildren<Page>())
            if (page->ScreenId() == id) return *page;
        throw std::out_of_range(id.toStdString());
    }
    QString Shown() {
        QStringList shown;
        for (Page* page : frame.Owner().GetAllInChildren<Page>())
            if (page->IsActive()) shown << page->ScreenId();
        return shown.join(' ');
    }
    bool IsDark() { return frame.Owner().Child("Popups")->Child("Backdrop")->IsActive(); }
    bool IsBlocked() { return !frame.Owner().GetPlacement().IsTouchable(); }

    TestGame game;
    // Built after `game`, whose world it needs. "Home" is registered before "Shop" and "Ask" after
    // it, which the test of windows opened during a closing relies on.
    UIFrame& frame = UISettings{
        Templates::Frame(),
        {Plain("Home"),
         Plain("Shop"),
         Plain("Ask", true),
         Plain("AskMore", true),
         Plain("AskLast", true),
         Plain("News", false, WindowPriority::Enqueue),
         {"Sliding",
          [](Object& object) {
              auto& page = object.Add<Page>();
              // It comes in from 1920 on one side and leaves to -1920 on the other.
              page.animIn = &Slide(object, 1920, 0);
              page.animOut = &Slide(object, 0, -1920);
          }},
         {"Side", [](Object& object) {
              object.Add<SidePanel>();
          }}}}.CreateUIInstance();
};

}  // namespace

TEST_F(FrameTest, AnUnregisteredWindowOpensNoMore) {
    WindowUILayer& layer = *frame.Owner().GetAllInChildren<WindowUILayer>().at(0);
    layer.UnregisterScreen("Shop", Get("Shop"));
    Open("Shop");
    EXPECT_EQ(Shown(), "");
    // The page itself still exists, so it can be passed in again; this second call only leaves one
    // message in the log.
    layer.UnregisterScreen("Shop", Get("Shop"));
    EXPECT_EQ(game.log.filter("Screen controller not registered for id: Shop").size(), 1);
}

TEST_F(FrameTest, ClosingAWindowBringsBackTheOneBeforeWithItsRecord) {
    Open("Home", "first");
    Get("Home").note.Type("typed");
    Open("Shop");
    EXPECT_EQ(Shown(), "Shop");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "Home");
    EXPECT_EQ(Get("Home").note.GetText(), "typed");
    // "Home" now stands in the history twice with different records. Going back from one to the
    // other has to fill the page again, so it shows "first" and no longer what was typed.
    Open("Home", "second");
    EXPECT_EQ(Get("Home").note.GetText(), "second");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Get("Home").note.GetText(), "first");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "");
    EXPECT_EQ(frame.CurrentWindow(), nullptr);
}

TEST_F(FrameTest, PopupsStandOverWindowsAndDarkenThemWhileOneIsLeft) {
    Open("Home");
    EXPECT_FALSE(IsDark());
    Open("Ask");
    Open("AskMore");
    EXPECT_EQ(Shown(), "Home Ask AskMore");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "Home Ask");
    EXPECT_TRUE(IsDark());
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "Home");
    EXPECT_FALSE(IsDark());
}

TEST_F(FrameTest, APopupThatClosesAnotherAsItComesStandsBeforeTheBackdrop) {
    Open("Ask");
    Open("AskMore");
    Open("AskLast");
    frame.CloseCurrentWindow();
    // Runs in the middle of opening "AskLast" and removes the popup below it, so the order of the
    // popups changes while the new one is being placed.
    Get("AskLast").whileFilled = [this] { Get("AskMore").UI_Close(); };
    Open("AskLast");
    EXPECT_EQ(Shown(), "Ask AskLast");
    EXPECT_EQ(frame.Owner().Child("Popups")->Children().back(), &Get("AskLast").Owner());
}

TEST_F(FrameTest, AWindowClosesItselfWhereverItStands) {
    Open("Home");
    Open("Ask");
    Open("AskMore");
    Get("Ask").UI_Close();
    EXPECT_EQ(Shown(), "Home AskMore");
    // "Ask" was closed from below and must be gone from the history too, or it would come back
    // here.
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "Home");
}

TEST_F(FrameTest, AWindowThatQueuesWaitsForTheCurrentOne) {
    Open("News");
    EXPECT_EQ(Shown(), "News");
    frame.CloseCurrentWindow();
    Open("Home");
    Open("Shop");
    // With nothing open it came at once; now it has to wait for "Shop", and then takes its turn
    // before "Home" in the history.
    Open("News");
    EXPECT_EQ(Shown(), "Shop");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "News");
    frame.CloseCurrentWindow();
    EXPECT_EQ(Shown(), "Home");
}

TEST_F(FrameTest, ClosingAllLeavesOneAndNoHistory) {
    Open("Home");
    Open("Ask");
    Open("AskMore");
    const int before = Get("Sliding").timesShown;
    frame.CloseAllWindows(true, "AskMore");
    EXPECT_EQ(Shown(), "AskMore");
    // The popup that was left is no longer the current window, so it is closed through itself
    // below.
    EXPECT_EQ(frame.CurrentWindow(), nullptr);
    EXPECT_EQ(Get("Sliding").timesShown, before) << "a hidden window flashed up";
    Get("AskMore").UI_Close();
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(IsDark());
}

TEST_F(FrameTest, AWindowOpenedWhileAllCloseIsTheCurrentOneAfterwards) {
    for (const QString id :
         {"Home", "Ask"}) {  // one whose turn to hide has passed, and one whose turn is to come
        Open("Shop");
        Get("Shop").whileHiding = [&] { Open(id); };
        frame.CloseAllWindows();
        // The hook refers to this round's `id`, and closing "Shop" again would open another
        // window.
        Get("Shop").whileHiding = {};
        EXPECT_EQ(Shown(), id);
        frame.CloseCurrentWindow();
        EXPECT_EQ(Shown(), "");
        EXPECT_FALSE(IsDark() || IsBlocked());
    }
}

TEST_F(FrameTest, AWindowThatIsHidingCannotBeClosedOnceMore) {
    // Opening "Sliding" hides "Shop" and so runs this. The extra close must not drop "Shop" from
    // the history, as it is expected back once "Sliding" is destroyed.
    Get("Shop").whileHiding = [&] { Get("Shop").UI_Close(); };
    Open("Home");
    Open("Shop");
    Open("Sliding");
    Get("Sliding").Owner().Destroy();
    game.Frame();
    EXPECT_EQ(Shown(), "Shop");
    Get("Shop").UI_Close();
    EXPECT_EQ(Shown(), "Home");
    // Closing all starts a second time from inside the first and still has to come to an end with
    // nothing shown.
    Get("Shop").whileHiding = [&] { frame.CloseAllWindows(); };
    frame.CloseAllWindows();
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(FrameTest, MisuseIsToldAndChangesNothing) {
    Open("Home");
    // The log is compared as a whole, so messages from before must not be in it. The four calls
    // below give one message each, in this order.
    game.log.clear();
    frame.OpenWindow("Shop", std::make_shared<WindowProperties>());
    frame.OpenWindow("Nowhere");
    frame.CloseWindow("Shop");
    frame.ShowScreen("Nowhere");
    EXPECT_EQ(
        game.log,
        QStringList(
            {"Properties passed have wrong type! (WindowProperties instead of PageProperties)",
             "[AUILayerController] Screen ID Nowhere not registered!",
             "[WindowUILayer] Hide requested on WindowId Shop but that's not the currently open one (Home)! Ignoring request.",
             "Tried to open Screen id Nowhere but it's not registered as Window or Panel!"}));
    EXPECT_EQ(Shown(), "Home");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(FrameTest, PanelsStandBesideWindows) {
    frame.ShowPanel("Side");
    Open("Home");
    EXPECT_TRUE(frame.IsPanelOpen("Side"));
    // Only `HideAll` reaches panels; closing the windows leaves them alone.
    frame.CloseAllWindows();
    EXPECT_TRUE(frame.IsPanelOpen("Side"));
    frame.HideAll();
    EXPECT_FALSE(frame.IsPanelOpen("Side"));
}

TEST_F(FrameTest, NothingCanBePressedWhileAWindowMoves) {
    Open("Sliding");
    EXPECT_TRUE(IsBlocked());
    // The slide is still under way after 0.4 seconds and over after 0.6. The window counts as
    // visible only once it has arrived, though it is active before.
    game.Run(0.4);
    EXPECT_FALSE(Get("Sliding").IsVisible());
    game.Run(0.2);
    EXPECT_TRUE(Get("Sliding").IsVisible());
    EXPECT_FALSE(IsBlocked());
    frame.CloseCurrentWindow();
    EXPECT_TRUE(IsBlocked());
    game.Run(0.6);
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(FrameTest, AWindowShownWhileItLeavesStays) {
    Open("Sliding");
    game.Run(0.6);
    frame.CloseCurrentWindow();
    // The window is now on its way out. Neither the rest of that slide nor its end may move or
    // hide the window that is opened again.
    game.Run(0.2);
    Open("Sliding");
    game.Run(1);
    EXPECT_EQ(Shown(), "Sliding");
    EXPECT_TRUE(Get("Sliding").IsVisible());
    EXPECT_EQ(Get("Sliding").Owner().GetPlacement().X(), 0);
    EXPECT_FALSE(IsBlocked());
}

TEST_F(FrameTest, AWindowThatComesBackWhileItLeavesCanCloseAll) {
    Open("Sliding");
    game.Run(0.6);
    frame.CloseCurrentWindow();
    game.Run(0.2);
    // Closes all while the opening has only just interrupted the way out, so both slides are cut
    // short and the frame must still be released.
    Get("Sliding").whileFilled = [this] { frame.CloseAllWindows(); };
    Open("Sliding");
    game.Run(1);
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(FrameTest, AnInterruptedWindowNeverLeavesTheFrameBlocked) {
    Open("Sliding");
    // The slide can't reach its end on an inactive window, so the block has to be lifted without
    // it.
    Get("Sliding").Owner().SetActive(false);
    EXPECT_FALSE(IsBlocked()) << "switched off on its way";

    frame.CloseAllWindows(false);
    // The page closes itself while its properties are being set, before the frame has finished
    // opening it.
    Get("Home").closesItself = true;
    Open("Home");
    EXPECT_EQ(Get("Home").timesShown, 1) << "it only woke: it was closed before it was seen";
    EXPECT_FALSE(IsBlocked());

    Open("Sliding");
    game.Run(0.2);
    Get("Sliding").Owner().Destroy();
    // Gives the destruction a frame to take effect; the window has then also left the register.
    game.Frame();
    EXPECT_FALSE(IsBlocked()) << "destroyed on its way";
    EXPECT_FALSE(frame.IsScreenRegistered("Sliding"));
}
