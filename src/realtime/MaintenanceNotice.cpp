#include "realtime/MaintenanceNotice.h"

#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

void ApplyMaintenance(const MaintenanceDtoRes& notice) {
    GameApp* app = GameApp::Instance();
    UIFrameManager* windows = UIFrameManager::Instance();
    if (!app || !windows) return;

    app->MaintenanceDtoRes = notice;
    const UserInfomation& player = app->UserInfomation;
    if (player.id != 0 && notice.publicAddresses.contains(player.public_address)) return;

    app->IsMaintenance = notice.maintenance.system || notice.maintenance.mobile;
    if (!app->IsMaintenance) return windows->CloseWindow(ScreenIds::MessegerPopupM);
    ShowMaintenanceNotice();
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->StopSound(true, true);
}

}  // namespace Trovenna
