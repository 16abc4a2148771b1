// Pictures of a whole race of the local server, from the gates to the end panel, in every view.
#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQuickWindow>

#include "StartedGame.h"
#include "engine/view/QuickViewHost.h"
#include "picture/ServedRun.h"

using namespace Trovenna;

namespace {

// Keeps a game and a visible window that draws it. Shoot sets m_race before it calls the helpers,
// which read the race through it. The pictures are numbered in the order in which they are taken.
class Film {
public:
    Film(QDir folder, QSize size) : m_folder(std::move(folder)) {
        m_window.resize(size);
        m_views.Root()->setParentItem(m_window.contentItem());
        m_views.FitInto(m_window.size());
        m_window.show();
        Start(game);
    }
    ~Film() { m_views.Close(); }

    void Take(const QString& name) {
        int frames = 0;
        QObject counter;
        // The counter ties the connection to this call: it is destroyed before frames is, so the
        // slot can't touch a dead variable. It also lives in this thread, so a signal from a
        // render thread is delivered by processEvents.
        QObject::connect(&m_window, &QQuickWindow::frameSwapped, &counter, [&] { ++frames; });
        // Each pass asks for a repaint, as the wait for events might otherwise have nothing to
        // wake it. The game moves on meanwhile, so a picture takes some time of the race.
        while (frames < 3) {
            game.Frame();
            m_window.update();
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        }
        m_window.grabWindow().save(
            m_folder.filePath(QString("%1-%2.png").arg(m_number++, 2, 10, QChar('0')).arg(name)));
    }

    /// What isn't wanted is skipped.
    struct Parts {
        bool intro, views;
    };

    void Shoot(const ServedRun& run, Parts parts) {
        GameController& race = OpenRace(game, run.Serve(*game.http));
        game.Run(1);
        m_race = &race;
        if (parts.intro)
            ShowIntro();
        else
            race.StepSkip();
        const float line = race.FinishLine();
        for (const float metres : {0.5f, 8.f, 25.f}) TakeAt(metres, "start");
        if (parts.views) ShowViews();
        if (!parts.views) race.StepSkip();
        // Metres left to the line. They must fall from one to the next, since TakeAt can only
        // wait; -1 is a metre beyond. 310 and 290 lie on either side of the 300 m mark.
        for (const float left : {310, 290, 200, 60, 40, 32, 26, 20, 14, 8, 3, -1})
            TakeAt(line - left, "last");
        while (!race.IsShowEnd()) {
            Take(Camera());
            game.Run(1);
        }
        game.Run(2);
        Take("end");
    }

private:
    bool IsRunning() const { return m_race->GetHorseMaxPosition().z() > 0; }
    QString Camera() const { return m_race->cameraManager->Drawing()->Owner().Name(); }

    // A mark already passed gives a picture at once. Without the test for the end, a mark that the
    // leader doesn't reach would keep this waiting forever.
    void TakeAt(float metres, const QString& name) {
        while (m_race->GetHorseMaxPosition().z() < metres && !m_race->IsShowEnd()) game.Frame();
        Take(name);
    }
    void ShowIntro() {
        constexpr int Gap = 190;  // frames
        for (int frame = 0; !IsRunning(); ++frame) {
            if (frame % Gap == 0) Take("intro");
            game.Frame();
        }
    }
    void ShowViews() {
        // Five views with two pictures each, 3.4 s apart, take at least 34 s of the race.
        for (int view = 0; view < 5; ++view) {
            for (int picture = 0; picture < 2; ++picture) {
                game.Run(3.4);
                Take(Camera());
            }
            m_race->ChangeCamModeVer2();
        }
    }

    // Declared before m_views, which is built on its world, and so destroyed after it.
    TestGame game;

    QuickViewHost m_views{game.world};
    QQuickWindow m_window;
    QDir m_folder;
    int m_number = 0;
    GameController* m_race = nullptr;
};

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOption({"out", "Folder for the pictures.", "folder", "film"});
    options.addOption({"size", "Of the window.", "pixels", "1280x720"});
    options.addOption({"course", "Such as \"GALAXY ROAD\".", "name", "TOKYO"});
    options.addOption({"weather", "Such as RAINY_NIGHT.", "name", "CLEAR"});
    options.addOption({"number", "Of the race; an odd one has 7 horses, others 12.", "number", "0"});
    options.addOption({"distance", "Of the race.", "metres", "1200"});
    options.addOption({"lead", "Of the winner, at the line.", "seconds", "0"});
    options.addOption({"own", "Gate of the player's horse.", "gate", "0"});
    options.addOption({"intro", "Also what comes before the race."});
    options.addOption({"finish", "Only the start and the last 300 m."});
    options.process(application);
    QDir folder(options.value("out"));
    folder.mkpath(".");
    const QStringList sides = options.value("size").split(u'x');
    Film film(folder, {sides.value(0).toInt(), sides.value(1).toInt()});
    // The values follow the order of ServedRun's members, where the own gate comes before the
    // lead. No horse has gate 0, so by default none is the player's.
    film.Shoot({options.value("number").toInt(), options.value("distance").toInt(), options.value("course"),
                options.value("weather"), options.value("own").toInt(), options.value("lead").toDouble()},
               {options.isSet("intro"), !options.isSet("finish")});
}
