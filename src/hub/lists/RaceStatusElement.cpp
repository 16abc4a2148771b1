#include "hub/lists/RaceStatusElement.h"

#include "api/MainMenuApiHelper.h"
#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "core/Messages.h"
#include "kit/GameConstant.h"
#include "kit/Reading.h"
#include "realtime/WebSocketComponent.h"
#include "routes/HubRoutes.h"

namespace Trovenna {

void RaceStatusElement::OnCreated() {
    btnRace.clicked.AddListener(this, &RaceStatusElement::OnClick);
}

void RaceStatusElement::UpdateContent(const std::shared_ptr<Record>& race) {
    m_data = race;
    summary.Show(*race);
    txtStatus.SetText(race->status);
}

void RaceStatusElement::OnClick() {
    if (IsOver())
        return ShowMessage("Race finished", "You are late! The race is over. Please join another race!");
    MainMenuApiHelper::GetRaceById(m_data->id, Read<RaceDetailResponse>(this, Reading::Covered, Enter));
}

bool RaceStatusElement::IsOver() const {
    const qint64 remaining = m_data->end_at - GameServerTime::Instance()->Milliseconds();
    return m_data->status == "CLOSED" || m_data->status == "CANCEL" ||
           (m_data->status == "LIVE" && remaining <= GameConstant::REMAIN_TIME_CAN_JOIN);
}

void RaceStatusElement::Enter(const RaceDetailData& race) {
    if (race.status == "LIVE" || race.status == "WAITING") {
        GameApp& app = *GameApp::Instance();
        app.CurrentRaceDetailData = std::make_shared<RaceDetailData>(race);
        WebSocketComponent::Instance()->OnCloseRace();
        return app.ChangeScene(GameConstant::GameScene::GAME);
    }
    Show<OnShowMainMenuRaceDetailWindow>({race, true, true});
    UISoundManager::Instance()->SwichMusic("Race");
}

}  // namespace Trovenna
