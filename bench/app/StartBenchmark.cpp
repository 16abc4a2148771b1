// How long the game takes to its first picture, beside an empty Qt Quick window, and what a still screen costs.
// Each measurement is a process of its own, timed from the outside.

#include <sys/resource.h>

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QTemporaryDir>
#include <QTextStream>
#include <QTimer>
#include <algorithm>

#include "desktop/DesktopGame.h"

namespace {

constexpr int Runs = 7;
constexpr int SettleSeconds = 12;  // the start's own windows and loading have ended by then
constexpr int StillSeconds = 10;

double ProcessorSeconds() {
    rusage usage;
    getrusage(RUSAGE_SELF, &usage);
    const auto seconds = [](const timeval& time) { return time.tv_sec + time.tv_usec / 1e6; };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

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
            QTextStream(stdout) << frames << " frames drawn in " << StillSeconds << " s, "
                                << 100 * (ProcessorSeconds() - before) / StillSeconds << " % of one core" << Qt::endl;
            _exit(0);
        });
    });
    return qApp->exec();
}

QString Run(const QString& mode, qint64* milliseconds = nullptr) {
    QElapsedTimer timer;
    timer.start();
    QProcess process;
    process.start(QCoreApplication::applicationFilePath(), {mode});
    process.waitForReadyRead(60'000);
    if (milliseconds) *milliseconds = timer.elapsed();
    process.waitForFinished();
    return QString::fromUtf8(process.readAllStandardOutput()).trimmed();
}

qint64 MedianStart(const QString& mode) {
    std::vector<qint64> times(Runs);
    for (qint64& time : times) Run(mode, &time);
    std::sort(times.begin(), times.end());
    return times[Runs / 2];
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    application.setApplicationName("trovenna-bench");
    const QString mode = application.arguments().value(1);
    if (mode == "empty") return ShowEmptyWindow();
    if (mode == "game") return StartGame();
    if (mode == "still") return StandStill();

    const qint64 empty = MedianStart("empty");
    const qint64 game = MedianStart("game");
    QTextStream out(stdout);
    out << "start to first picture: game " << game << " ms, empty window " << empty << " ms, "
        << QString::number(double(game) / empty, 'f', 2) << " times\n";
    out << "still screen: " << Run("still") << Qt::endl;
    return 0;
}
