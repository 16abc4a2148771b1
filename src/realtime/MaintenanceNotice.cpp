/*
 * Applies a maintenance notice to the app's state, windows and sound, provided that both the app
 * and the window manager exist.
 */
#include "realtime/MaintenanceNotice.h"

#include <utility>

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
    // The notice is stored by now, but for a listed wallet the closed state, windows and sound
    // stay untouched. A player with id 0 is never exempt.
    if (player.id != 0 && notice.publicAddresses.contains(player.public_address)) return;

    UISoundManager* sounds = UISoundManager::Instance();
    const bool isClosed = notice.maintenance.system || notice.maintenance.mobile;
    // The old state tells a reopening from a repeated notice: only a change from closed to open
    // drops the touch and resumes the sound.
    const bool wasClosed = std::exchange(app->IsMaintenance, isClosed);
    if (isClosed) {
        ShowMaintenanceNotice();
        if (sounds) sounds->StopSound(true, true);
    } else {
        windows->CloseWindow(ScreenIds::MessegerPopupM);
        if (wasClosed) windows->DropTouch();
        if (sounds && wasClosed) sounds->ResumeSound();
    }
}

}  // namespace Trovenna
