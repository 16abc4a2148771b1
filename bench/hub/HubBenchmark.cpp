// What the main menu and its race windows cost: the views that are made, the work of opening a window again,
// and the frames that are drawn while nothing moves.

#include <QGuiApplication>
#include <QQuickWindow>
#include <QTimer>

#include "Goal.h"
#include "engine/view/QuickViewHost.h"
#include "gallery/SignIn.h"
#include "kit/Navigation.h"
#include "routes/HubRoutes.h"
#include "support/SampleGates.h"

using namespace Trovenna;

namespace {

constexpr double Frame = 1.0 / 60;

class Hub {
public:
    // The root of the views hangs in a real window, because CountFrames relies on its frameSwapped
    // signal. Signing in comes last, when the views already have a place and a size.
    Hub() {
        m_window.resize(1280, 720);
        m_views.Root()->setParentItem(m_window.contentItem());
        m_views.FitInto(m_window.size());
        m_window.show();
        for (int id = 1; id <= 10; ++id) m_page.records << SampleRaceRow(id);
        Gallery::SignIn(m_game);
    }
    // Closes the views while the window, the world and the game still exist; the members are
    // destroyed only after this body.
    ~Hub() { m_views.Close(); }

    void CountViews() const {
        int made = 0, hidden = 0;
        // Walks the whole item tree and takes an item for a view if it has a placement property.
        // isVisible also answers false below a hidden parent, so a view counts as hidden even if
        // only something above it is. Five made and two hidden would tell 3 in sight and miss the
        // goal.
        const std::function<void(QQuickItem&)> count = [&](QQuickItem& item) {
            if (item.property("placement").isValid()) ++made, hidden += !item.isVisible();
            for (QQuickItem* child : item.childItems()) count(*child);
        };
        count(*m_views.Root());
        bench::Tell("views made on entering the main menu", bench::Figure(made, "views"),
                    bench::Figure(made - hidden, "in sight"), "only those in sight", hidden == 0);
    }

    void OpenList() { Show<OnShowMainMenuRaceListWindow>({m_page}); }
    void OpenDetail() { Show<OnShowMainMenuRaceDetailWindow>({m_race, true, true}); }

    /// The game's frame and the layout of its views; not the drawing, which is the graphics card's.
    void TimeOpening(const std::string& what, void (Hub::*open)()) {
        // Brings the hub back to its home state with changed data, then measures one opening. The
        // second of game time and the waiting Qt events are spent before the clock starts, so what
        // the return leaves to do is not counted.
        const auto again = [&] {
            std::ranges::reverse(m_page.records);  // every row has something else to show
            std::ranges::reverse(m_race.gates);
            ReturnHome();
            m_game.Run(1);
            QCoreApplication::processEvents();
            // The request stays open during the measured frame and is answered only after the
            // clock has stopped, so filling in an answer is no part of the opening.
            m_game.http->Never("/races/list");  // no server answers within the frame that asks
            const double seconds = bench::Seconds([&] {
                (this->*open)();
                m_game.Frame();
                LayOut(*m_views.Root());
            });
            if (open == &Hub::OpenList)
                m_game.http->Find("/races/list")->Answer(200, RacePage(m_page.records));
            return seconds;
        };
        // The first opening also pays for what is made only once, so it runs before the rounds and
        // its time is dropped.
        again();
        // The yardstick is no measurement but the constant 1/60 s, so the median opening has to
        // fit into about 16.7 ms.
        const auto [seconds, frame] = bench::Medians(again, [] { return Frame; });
        bench::TellTimes(what + " opens again", seconds, "one frame", frame, bench::AtMost(1));
    }

    void CountFrames(const std::string& what) {
        int frames = 0;
        QObject::connect(&m_window, &QQuickWindow::frameSwapped, &m_window, [&] { ++frames; });
        // Six seconds let the opening come to rest, and their frames are thrown away by the reset;
        // only the next three seconds count.
        Live(6);
        frames = 0;
        Live(3);
        // Removes the connection made above. Its lambda refers to the local frames, which is gone
        // after the return, while the window goes on drawing.
        m_window.disconnect(&m_window);
        bench::Tell(what + ", standing still", bench::Figure(frames, "frames"), "-", "no frames",
                    frames == 0);
    }

private:
    // Does now the polishing that Qt Quick puts off until just before it draws. A hidden item ends
    // the walk, since nothing below it can be in sight either.
    static void LayOut(QQuickItem& item) {
        if (!item.isVisible()) return;
        item.ensurePolished();
        for (QQuickItem* child : item.childItems()) LayOut(*child);
    }

    // Lets real time pass: the timer runs the game's frames while the loop also handles the
    // window's events. The interval is cut to whole milliseconds, 16 instead of 16.7.
    void Live(int seconds) {
        QEventLoop loop;
        QTimer frames;
        frames.callOnTimeout([this] { m_game.Frame(); });
        frames.start(int(Frame * 1000));
        QTimer::singleShot(seconds * 1000, &loop, &QEventLoop::quit);
        loop.exec();
    }

    // The order of the members matters: m_views is built from the world in m_game, so the game
    // comes first and is destroyed last.
    TestGame m_game;
    QuickViewHost m_views{m_game.world};
    QQuickWindow m_window;
    RaceListData m_page{.total_page = 3};
    RaceDetailData m_race = SampleGates("OPEN", 11);
};

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    Hub hub;
    // Has to come before the windows are opened, or their views would be counted as made on
    // entering. Each CountFrames relies on the TimeOpening before it, whose last round leaves its
    // window open.
    hub.CountViews();
    hub.TimeOpening("the race list", &Hub::OpenList);
    hub.CountFrames("the race list over the home panel");
    hub.TimeOpening("a race's window", &Hub::OpenDetail);
    hub.CountFrames("a race's window over the home panel");
}
