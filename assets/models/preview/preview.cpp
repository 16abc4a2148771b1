// Shows a QML file of the stage and saves what it draws.
//
//   stage_preview Look.qml out.png [shots]    sets the root's `shot` to 0, 1 ... and saves each picture
//   stage_preview Look.qml --speed [seconds]  lets it run and prints the frames a second
#include <QtQuick3D/qquick3d.h>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickView>
#include <QTimer>
#include <cstdio>
#include <ctime>
#ifdef __GLIBC__
#include <malloc.h>
#endif

// Skins and shadows settle in the frames after a change.
static void letItDraw(QQuickView& view) {
    int frames = 0;
    auto counting = QObject::connect(&view, &QQuickView::frameSwapped, [&] { ++frames; });
    while (frames < 3) {
        view.update();
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
    QObject::disconnect(counting);
}

static void savePictures(QQuickView& view, const QString& file, int shots) {
    for (int shot = 0; shot < shots; ++shot) {
        view.rootObject()->setProperty("shot", shot);
        letItDraw(view);
        QString name = file;
        if (shots > 1) name.replace(".png", QString("-%1.png").arg(shot));
        view.grabWindow().save(name);
    }
}

static void measure(QQuickView& view, int seconds) {
    int frames = 0;
    QElapsedTimer clock;
    QObject::connect(&view, &QQuickView::frameSwapped, [&] { ++frames; });
    std::clock_t work = 0;
    QTimer::singleShot(1500, &view, [&] { frames = 0, work = std::clock(), clock.start(); });
    QTimer::singleShot(1500 + seconds * 1000, &view, [&] {
        std::printf("%.1f frames a second, %.1f ms of processor time each\n",
                    frames * 1000.0 / clock.elapsed(),
                    (std::clock() - work) * 1000.0 / CLOCKS_PER_SEC / frames);
        QCoreApplication::quit();
    });
    QCoreApplication::exec();
}

int main(int count, char** words) {
#ifdef __GLIBC__
    // The software renderer takes and returns large blocks in each frame; keeping them doubles its speed.
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 512 << 20);
    mallopt(M_TOP_PAD, 64 << 20);
#endif
    QGuiApplication app(count, words);
    QSurfaceFormat::setDefaultFormat(QQuick3D::idealSurfaceFormat());
    const QStringList given = app.arguments();
    if (given.size() < 3) return std::puts("stage_preview Look.qml out.png|--speed [number]"), 2;

    QQuickView view;
    view.engine()->addImportPath("qrc:/");
    view.setSource(QUrl::fromLocalFile(given[1]));
    if (view.status() != QQuickView::Ready) return 1;
    view.show();
    const int number = given.value(3, "0").toInt();
    if (given[2] == "--speed")
        measure(view, qMax(number, 5));
    else
        savePictures(view, given[2], qMax(number, 1));
}
