// The whole race scene in a window of 1280 x 720, against an empty 3D view in the same window.
#include <QGuiApplication>
#include <QProcess>
#include <QQmlComponent>
#include <QQuickWindow>

#include "Goal.h"
#include "ServedRace.h"
#include "StartedGame.h"
#include "engine/view/QuickViewHost.h"
#include "realtime/WebSocketComponent.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif

using namespace Trovenna;

namespace {

constexpr double ScreenFrame = 1.0 / 60;  // no screen shows more, however fast they are drawn

/// The signed-in game in its window, frame by frame.
struct Screen {
    Screen() {
        window.resize(1280, 720);
        views.Root()->setParentItem(window.contentItem());
        views.FitInto(window.size());
        window.show();
        QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [this] { isDrawn = true; });

        QQmlComponent component(&views.Engine());
        component.setData(
            "import QtQuick3D\nView3D { width: 1280; height: 720; visible: false; PerspectiveCamera {}\n"
            "environment: SceneEnvironment { backgroundMode: SceneEnvironment.Color } }",
            {});
        empty.reset(qobject_cast<QQuickItem*>(component.create()));
        empty->setParentItem(window.contentItem());

        Start(game);
    }
    ~Screen() { views.Close(); }

    void Draw() {
        isDrawn = false;
        window.update();
        while (!isDrawn) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }

    /// The seconds that a frame of the game takes.
    double Frame() {
        return bench::Seconds([this] {
            ownWork.push_back(bench::Seconds([this] { game.Frame(); }));
            Draw();
        });
    }

    double EmptyFrame() {
        return bench::Seconds([this] {
            empty->update();
            Draw();
        });
    }

    void ShowEmpty(bool show) {
        empty->setVisible(show);
        views.Root()->setVisible(!show);
        Draw();
    }

    GameController& Open(int distance, int graphicsLevel) {
        game.preferences->values["GraphicSetting"] = graphicsLevel;
        GameController& race = OpenRace(game, ServeRace(*game.http, distance));
        for (int frame = 0; frame < 180; ++frame) game.Frame(), Draw();
        return race;
    }

    TestGame game;
    QuickViewHost views{game.world};
    QQuickWindow window;
    std::unique_ptr<QQuickItem> empty;
    std::vector<double> ownWork;
    bool isDrawn = false;
};

double Median(std::vector<double> numbers) {
    std::ranges::sort(numbers);
    return numbers[numbers.size() / 2];
}

/// Through each of the five cameras in turn; the slowest one counts.
void MeasureFrames(Screen& screen, int level, const std::string& name) {
    GameController& race = screen.Open(2400, level);
    race.StepSkip();
    screen.game.Run(10);
    screen.ownWork.clear();
    double ours = 0, theirs = 0;
    for (const char* camera : {"FRONT", "LEFT", "RIGHT", "TOP", "AUTO"}) {
        const auto [frame, empty] = bench::Medians(
            [&] { return screen.ShowEmpty(false), bench::Seconds([&] { screen.Frame(); }, 6); },
            [&] { return screen.ShowEmpty(true), bench::Seconds([&] { screen.EmptyFrame(); }, 6); }, 9);
        std::printf("%s, %s: %.1f ms a frame, the empty view %.1f ms\n", name.c_str(), camera, frame * 1e3,
                    empty * 1e3);
        if (frame > ours) ours = frame, theirs = empty;
        race.ChangeCamModeVer2();
    }
    screen.ShowEmpty(false);
    const auto rate = [](double seconds) {
        return bench::Figure(1 / std::max(seconds, ScreenFrame), "frames a second");
    };
    bench::Tell("a race of 12 in the rain on \"" + name + '"', rate(ours), "an empty 3D view " + rate(theirs),
                "as many as a screen shows", ours <= ScreenFrame);
}

void MeasureOwnWork(const Screen& screen) {
    const double seconds = Median(screen.ownWork);
    bench::Tell("the game's own work in a frame of a race", bench::Duration(seconds), "none", "under 2 ms",
                seconds < 0.002);
}

/// Prints how long each frame takes from the count before the start to the winner.
void PrintFrames() {
    Screen screen;
    GameController& race = screen.Open(400, 1);
    race.StepSkip();
    while (!race.IsShowEnd()) std::printf("%f\n", screen.Frame());
}

/// Of a race that is the first since the game was installed: nothing is compiled yet.
std::vector<double> FramesOfFirstRace() {
    QProcess race;
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    environment.insert("MESA_SHADER_CACHE_DISABLE", "true");
    environment.insert("QT_DISABLE_SHADER_DISK_CACHE", "1");
    race.setProcessEnvironment(environment);
    race.start(QCoreApplication::applicationFilePath(), {"frames"});
    race.waitForFinished(-1);
    std::vector<double> seconds;
    for (const QByteArray& line : race.readAllStandardOutput().split('\n'))
        if (!line.isEmpty()) seconds.push_back(line.toDouble());
    return seconds;
}

/// A longer frame would be seen as a jerk. What the game is slow at is slow in every run, give or take a
/// frame; what the machine held up is so in one.
void MeasureStalls() {
    constexpr double Longest = 0.05;
    const std::vector<double> races[] = {FramesOfFirstRace(), FramesOfFirstRace(), FramesOfFirstRace()};
    const size_t frames = std::ranges::min(races, {}, &std::vector<double>::size).size();
    double always = 0, once = 0;
    for (size_t frame = 1; frame + 1 < frames; ++frame) {
        double least = races[0][frame];
        for (const std::vector<double>& race : races) {
            least = std::min(least, std::max({race[frame - 1], race[frame], race[frame + 1]}));
            once = std::max(once, race[frame]);
        }
        if (least > Longest) std::printf("frame %zu takes %.0f ms every time\n", frame, least * 1e3);
        always = std::max(always, least);
    }
    bench::Tell("the longest frame from start to winner, in each of 3 races", bench::Duration(always),
                "in one of them " + bench::Duration(once), "at most " + bench::Duration(Longest),
                always > 0 && always <= Longest);
}

double Megabytes() {
#ifdef __GLIBC__
    const struct mallinfo2 heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / (1 << 20);
#else
    return 0;
#endif
}

void MeasureMemory(Screen& screen) {
    constexpr int Races = 20, Few = 5;
    screen.empty.reset();  // the renderer keeps its caches for as long as the window has any 3D view
    ServeRace(*screen.game.http, 400);
    if (!WebSocketComponent::Instance()) screen.game.Add<WebSocketComponent>();  // Open has taken it away
    screen.game.world.scenes.Load("MainMenu");
    screen.game.Run(1);
    GameApp::Instance()->LoadGameStream();
    std::vector<double> used;
    Ref<GameController> counted;
    for (int frame = 0; std::ssize(used) < Races && frame < 100'000; ++frame) {
        screen.game.Frame(0.1);
        GameController* race = GameController::Instance();
        if (frame % 50 == 0 || !race) screen.Draw();
        if (!race || !race->Winner() || counted == race) continue;
        counted = race;
        screen.Draw();
        screen.game.log.clear();
        screen.game.http->sent.clear();
        screen.views.Engine().collectGarbage();
        used.push_back(Megabytes());
    }
    used.resize(Races);
    const double early = Median({used.begin(), used.begin() + Few}),
                 late = Median({used.end() - Few, used.end()});
    bench::Tell("memory in the last 5 of 20 broadcast races", bench::Figure(late, "MB"),
                "in the first 5 " + bench::Figure(early, "MB"), "at most 5 % more",
                used.back() > 0 && late <= early * 1.05);
}

}  // namespace

int main(int argc, char** argv) {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 32 << 20);  // as the game does
    mallopt(M_TRIM_THRESHOLD, 512 << 20);
    mallopt(M_TOP_PAD, 64 << 20);
#endif
    qputenv("QT_QPA_UPDATE_IDLE_TIME", "0");  // or Qt waits 5 ms before each frame
    QGuiApplication application(argc, argv);
    const auto wanted = [&](const char* part) { return argc == 1 || application.arguments().contains(part); };
    if (argc > 1 && wanted("frames")) return PrintFrames(), 0;
    if (wanted("stalls")) MeasureStalls();
    Screen screen;
    if (wanted("low")) MeasureFrames(screen, 0, "Low");
    if (wanted("normal")) MeasureFrames(screen, 1, "Normal");
    if (wanted("normal")) MeasureOwnWork(screen);
    if (wanted("memory")) MeasureMemory(screen);
}
