#include "realtime/MaintenanceNotice.h"

#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "ui/MessegerPopupProperties.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {

void OpenNotice(UIFrameManager& windows) {
    auto notice = std::make_shared<MessegerPopupProperties>();
    notice->Title = "Maintenance Notice";
    notice->Message =
        "Currently undergoing maintenance.\nPlease wait for a while till the resumption of service.\nClick "
        "OK to quit "
        "game.";
    notice->OnClickOK = [] { Device().phone->Quit(); };
    windows.OpenWindow(ScreenIds::MessegerPopupM, notice, true);
}

}  // namespace

void ApplyMaintenance(const MaintenanceDtoRes& notice) {
    GameApp* app = GameApp::Instance();
    UIFrameManager* windows = UIFrameManager::Instance();
    if (!app || !windows) return;

    app->MaintenanceDtoRes = notice;
    const UserInfomation& player = app->UserInfomation;
    if (player.id != 0 && notice.publicAddresses.contains(player.public_address)) return;

    app->IsMaintenance = notice.maintenance.system || notice.maintenance.mobile;
    if (!app->IsMaintenance) return windows->CloseWindow(ScreenIds::MessegerPopupM);
    OpenNotice(*windows);
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->StopSound(true, true);
}

}  // namespace Trovenna
