// How long the game takes to its first picture, beside an empty Qt Quick window, and what a still screen
// costs. Each measurement is a process of its own, timed from the outside.

#include <sys/resource.h>

#include <QGuiApplication>
#include <QProcess>
#include <QTemporaryDir>
#include <QTextStream>
#include <QTimer>

#include "Goal.h"
#include "desktop/DesktopGame.h"

namespace {

constexpr int Runs = 15;
constexpr int SettleSeconds = 12;  // the start's own windows and loading have ended by then
constexpr int StillSeconds = 10;

// User and system time of the whole process, with all its threads, since it started. Only the
// difference of two calls is useful: 2 s and 500,000 us give 2.5.
double ProcessorSeconds() {
    rusage usage;
    getrusage(RUSAGE_SELF, &usage);
    const auto seconds = [](const timeval& time) { return time.tv_sec + time.tv_usec / 1e6; };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

// Ends the process at its first swapped frame. _exit runs no destructors and flushes no buffers,
// so the line has to leave through Qt::endl before it; the parent process waits for that output.
void TellFirstPicture(QQuickWindow& window) {
    QObject::connect(&window, &QQuickWindow::frameSwapped, qApp, [] {
        QTextStream(stdout) << "first picture" << Qt::endl;
        _exit(0);
    });
}

int ShowEmptyWindow() {
    QQuickWindow window;
    window.resize(1280, 720);
    TellFirstPicture(window);
    window.show();
    return qApp->exec();
}

int StartGame() {
    const QTemporaryDir data;
    desktop::DesktopGame game(data.path());
    TellFirstPicture(game.Window());
    game.Start();
    return qApp->exec();
}

// The inner timer starts only when the outer one has fired, so the counted span begins after the
// settling time. Both lambdas hold frames and before by reference, which works because exec keeps
// this function on the stack until _exit.
int StandStill() {
    const QTemporaryDir data;
    desktop::DesktopGame game(data.path());
    game.Start();
    int frames = 0;
    double before = 0;
    QObject::connect(&game.Window(), &QQuickWindow::frameSwapped, qApp, [&] { ++frames; });
    QTimer::singleShot(SettleSeconds * 1000, qApp, [&] {
        frames = 0;
        before = ProcessorSeconds();
        QTimer::singleShot(StillSeconds * 1000, qApp, [&] {
            // Processor time over wall time: 0.2 s of work in the 10 s gives 2 %, which passes,
            // while 0.4 s gives 4 % and misses. Several busy threads can bring it above 100.
            const double percent = 100 * (ProcessorSeconds() - before) / StillSeconds;
            bench::Tell("a still screen",
                        bench::Figure(frames, "frames, ") + bench::Figure(percent, "% of a core"), "-",
                        "no frames, under 3 %", frames == 0 && percent < 3);
            _exit(0);
        });
    });
    return qApp->exec();
}

// The time runs from starting the child to its first output, with a limit of 60 s. A child that
// ends or stays silent without the expected line yields 0, which TellTimes treats as not measured,
// so a failed start cannot pass as a fast one.
double SecondsToFirstPicture(const QString& mode) {
    QProcess process;
    const double seconds = bench::Seconds([&] {
        process.start(QCoreApplication::applicationFilePath(), {mode});
        process.waitForReadyRead(60'000);
    });
    process.waitForFinished();
    return process.readAllStandardOutput().contains("first picture") ? seconds : 0;
}

}  // namespace

// The program starts itself again with a mode as the first argument. Without a known mode it is
// the parent that measures.
int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    application.setApplicationName("trovenna-bench");
    const QString mode = application.arguments().value(1);
    if (mode == "empty") return ShowEmptyWindow();
    if (mode == "game") return StartGame();
    if (mode == "still") return StandStill();

    const auto [game, empty] = bench::Medians([] { return SecondsToFirstPicture("game"); },
                                              [] { return SecondsToFirstPicture("empty"); }, Runs);
    bench::TellTimes("start to first picture", game, "an empty window", empty, bench::AtMost(1.2));
    // The child tells its own goal on the output it shares with this process, and its exit code
    // becomes this one's.
    return QProcess::execute(QCoreApplication::applicationFilePath(), {"still"});
}
