/*
 * Assembles the desktop game: device options first, then the world, its views and window, and the
 * wallet and picture helpers. Start opens the window with a light launch picture, and the first
 * scene is loaded after a frame has been on screen. The launch picture goes once that scene has
 * been loaded.
 */
#include "desktop/DesktopGame.h"

#include "api/ServerSettings.h"
#include "app/GameScenes.h"
#include "core/Messages.h"
#include "desktop/LaunchPicture.h"
#include "engine/controls/RichText.h"

namespace desktop {

DesktopGame::DesktopGame(const QString& dataFolder, const QString& configurationFolder)
    : m_world(engine::MakeDeviceServices(MakeOptions(dataFolder, configurationFolder))),
      m_views(m_world),
      m_window(m_world, m_views),
      m_wallet(m_window, m_views),
      m_pictures(m_window, m_views) {}

engine::DeviceOptions DesktopGame::MakeOptions(const QString& dataFolder,
                                               const QString& configurationFolder) {
    // This runs while m_world is being made, before m_wallet and m_pictures exist. The handlers
    // may therefore just keep `this` here; they must not be called until the constructor is done.
    engine::DeviceOptions options;
    options.dataFolder = dataFolder;
    options.configurationFolder = configurationFolder;
    options.phone.serverIsHere = true;
    options.phone.openInside = [this](const QString& address) { return m_wallet.Open(address); };
    options.phone.tellUnopened = [](const QString& address) {
        Trovenna::ShowTrouble("Information", "Nothing on this device opens this address:\n" +
                                                 engine::RichText::Escape(address));
    };
    options.phone.pickPicture = [this](auto chosen) { m_pictures.Open(std::move(chosen)); };
    return options;
}

bool DesktopGame::ChooseServerPort(const QString& port) {
    // toUShort gives 0 for text that is no number or is out of range: "8081" is accepted, "70000"
    // and "0" are not.
    Trovenna::ServerSettings::localPort = port.toUShort();
    return Trovenna::ServerSettings::localPort != 0;
}

void DesktopGame::Start(const QString& firstScene) {
    // The picture must be in place before the window shows. Qt can emit frameSwapped on the render
    // thread and does so for each frame, hence the queued, single-shot connection.
    m_launchPicture = std::make_unique<LaunchPicture>(*m_views.Root());

    // The first scene takes a moment to make; the player already sees the game meanwhile.
    QObject::connect(
        &m_window, &QQuickWindow::frameSwapped, &m_window, [this, firstScene] { LoadFirstScene(firstScene); },
        Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    m_window.show();
}

void DesktopGame::LoadFirstScene(const QString& name) {
    Trovenna::DefineScenes(m_world.scenes);
    const auto dropLaunchPicture = [this] {
        m_world.timers.Add(nullptr, 0, 0, engine::TimeKind::Real, [this] { m_launchPicture.reset(); });
    };
    m_world.scenes.Load(name)->completed = {this, dropLaunchPicture};
}

}  // namespace desktop
