#include "desktop/DesktopGame.h"

#include "core/GameScenes.h"

namespace desktop {

DesktopGame::DesktopGame(const QString& dataFolder)
    : m_world(engine::MakeDeviceServices(MakeOptions(dataFolder))),
      m_views(m_world),
      m_window(m_world, m_views),
      m_wallet(m_window, m_views),
      m_pictures(m_window, m_views.Engine()) {
    Trovenna::DefineScenes(m_world.scenes);
}

engine::DeviceOptions DesktopGame::MakeOptions(const QString& dataFolder) {
    engine::DeviceOptions options;
    options.dataFolder = dataFolder;
    options.phone.serverIsHere = true;
    options.phone.openInside = [this](const QString& address) { return m_wallet.Open(address); };
    options.phone.pickPicture = [this](auto chosen) { m_pictures.Open(std::move(chosen)); };
    return options;
}

void DesktopGame::Start() {
    m_world.scenes.Load("SplashScene");
    m_window.show();
}

}  // namespace desktop
