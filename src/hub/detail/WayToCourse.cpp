/*
 * Tells whether a race is past watching, says so to the player, and leads into the race's scene.
 * These steps don't call one another: the caller checks the time before it enters.
 */
#include "hub/detail/WayToCourse.h"

#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "kit/GameConstant.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

bool WayToCourse::IsTooLate(const QString& status, qint64 endAt) {
    // Measured by the server's time, not the device's clock. A race that is neither live nor
    // cancelled is not too late, whatever `endAt` says.
    const qint64 left = endAt - GameServerTime::Instance()->Milliseconds();
    return status == RaceStatus::CANCEL ||
           (status == RaceStatus::LIVE && left <= GameConstant::REMAIN_TIME_CAN_JOIN);
}

void WayToCourse::TellTooLate(const Callback<>& onOK) {
    ShowMessage("Race finished", "You are late! The race is over. Please join another race!", onOK);
}

void WayToCourse::Enter(std::shared_ptr<RaceDetailData> race, std::function<void()> backToList) {
    if (WebSocketComponent* socket = WebSocketComponent::Instance()) socket->OnCloseRace();
    GameApp& app = *GameApp::Instance();
    // The race and the way back are stored before the scene changes.
    app.CurrentRaceDetailData = std::move(race);
    app.BackToRaceList = std::move(backToList);
    app.ChangeScene(GameConstant::GameScene::GAME);
}

}  // namespace Trovenna
