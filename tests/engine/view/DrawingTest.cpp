/*
 * Holds the render thread of a threaded, null-graphics window inside a frame while an object is
 * destroyed, and expects the object's item to outlast that frame and still be gone from the root
 * afterwards.
 */
#include <QQuickWindow>
#include <QSemaphore>
#include <QTest>

#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

using DrawingTest = ViewTest;

TEST_F(DrawingTest, AStageOutlivesTheFrameThatDrawsIt) {
    // The game's own way of drawing, without a display.
    qputenv("QSG_RENDER_LOOP", "threaded");
    QQuickWindow::setSceneGraphBackend("rhi");
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Null);
    QQuickWindow window;
    views.Root()->setParentItem(window.contentItem());
    Object& arena = Open<Component>("Arena.qml").Owner();
    window.show();
    ASSERT_TRUE(QTest::qWaitForWindowExposed(&window));

    QSemaphore gone;
    std::atomic<bool> isDrawing = false, wentWhileDrawn = false;
    QObject::connect(views.Root()->childItems().front(), &QObject::destroyed, [&] { gone.release(); });
    QObject::connect(&window, &QQuickWindow::beforeRendering, [&] {
        // Runs on the render thread. Only the first frame waits, up to 200 ms, for a destruction
        // that must not come while it draws.
        if (!isDrawing.exchange(true)) wentWhileDrawn = gone.tryAcquire(1, 200);  // a slow frame
    });
    window.update();
    while (!isDrawing) QCoreApplication::processEvents();
    arena.Destroy();
    Frame();

    EXPECT_THAT(views.Root()->childItems(), testing::IsEmpty());
    window.destroy();
    EXPECT_FALSE(wentWhileDrawn);
}

}  // namespace
