/*
 * Changes the size of the primary screen and compares the size a new game window takes on it.
 */
#include <qpa/qwindowsysteminterface.h>

#include <QGuiApplication>
#include <QScreen>

#include "engine/view/GameWindow.h"
#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

struct WindowTest : ViewTest {
    // The screen is shared by the whole process, so its geometry is put back for later tests.
    ~WindowTest() override { SetScreen(usual); }

    static void SetScreen(QRect free) {
        QWindowSystemInterface::handleScreenGeometryChange(qGuiApp->primaryScreen(), free, free);
        QCoreApplication::processEvents();
    }

    const QRect usual = qGuiApp->primaryScreen()->availableGeometry();
};

TEST_F(WindowTest, IsSmallerOnlyWhereTheScreenIsTooSmallAndLeavesRoomForItsFrame) {
    // On the three small screens the height is seven eighths of the screen's, 680 giving 595, and
    // the width follows at 16 to 9, giving 1057.
    const std::pair<QSize, QSize> cases[] = {{{1920, 1080}, {1280, 720}},
                                             {{1280, 720}, {1280, 720}},
                                             {{1280, 680}, {1057, 595}},
                                             {{1093, 614}, {954, 537}},
                                             {{960, 540}, {840, 473}}};
    for (const auto& [screen, window] : cases) {
        SetScreen({{}, screen});
        EXPECT_EQ(GameWindow(game.world, views).size(), window) << screen.width() << " x " << screen.height();
    }
}

}  // namespace
