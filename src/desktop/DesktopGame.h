#pragma once

#include <memory>

#include "desktop/PictureDialog.h"
#include "desktop/WalletApp.h"
#include "engine/device/qt/DeviceServices.h"
#include "engine/view/GameWindow.h"

namespace desktop {

/// The whole game on a desktop: the world with this machine's services, its window, and a stand-in for the
/// wallet app.
class DesktopGame : public engine::Referable {
public:
    /// `dataFolder` holds what the game keeps; the user's own place for it when empty. The same goes
    /// for `configurationFolder` and what the owner of the installation provides.
    explicit DesktopGame(const QString& dataFolder, const QString& configurationFolder = {});

    /// For a server on this machine that has another port than the usual. False where that is no port.
    static bool ChooseServerPort(const QString& port);

    void Start(const QString& firstScene = "SplashScene");  ///< opens the window

    engine::World& World() { return m_world; }
    engine::GameWindow& Window() { return m_window; }
    engine::QuickViewHost& Views() { return m_views; }

private:
    engine::DeviceOptions MakeOptions(const QString& dataFolder, const QString& configurationFolder);

    void LoadFirstScene(const QString& name);

    engine::World m_world;
    engine::QuickViewHost m_views;
    engine::GameWindow m_window;
    WalletApp m_wallet;
    PictureDialog m_pictures;
    std::unique_ptr<QQuickItem> m_launchPicture;  ///< until the first scene has its own
};

}  // namespace desktop
