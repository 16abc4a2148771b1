#include "race/scene/GameController.h"

#include "base/Broadcast.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void GameController::OnStarted() {
    // The way into a race leaves the loading overlay up until the race can be seen.
    if (FadeAnimation* overlay = FadeAnimation::Instance()) overlay->WaitingFadeOut();
}

bool GameController::HasWeather() const {
    return !m_raceData->weather.name.trimmed().isEmpty() && !m_raceData->race_conditions.weather;
}
bool GameController::IsForGameStreaming() const {
    return isStreaming && Broadcast::Is(Broadcast::Alone);
}
float GameController::GetTotalIntroDurations() const {
    return m_raceData->jackpot ? 77 : 70;
}
int GameController::NumberFinish() const {
    return 0;
}
bool GameController::HasHorseReachedNewRecord() const {
    return false;
}
bool GameController::IsShowEnd() const {
    return false;
}
BaseHorseController* GameController::Winner() const {
    return nullptr;
}
bool GameController::IsAvailableHorse(const BaseHorseController* horse) {
    return horse;
}
std::vector<BaseHorseController*> GameController::GetListAvailableHorses() const {
    return Horses;
}
int GameController::GetAmountHorsesInCurrentRace() const {
    return int(Horses.size());
}
QVector3D GameController::GetHorseMaxPosition() const {
    return {};
}
QVector2D GameController::HorseMinMaxPosition(BaseHorseController**) const {
    return {};
}
void GameController::StartGame() {}
void GameController::EventIntro1() {}
void GameController::StepSkip() {}
void GameController::OfferResultSkip() {}
void GameController::ChangeCamModeVer2() {}
void GameController::ChangeCamMode() {}
void GameController::ChangeCamManualMode(int) {}
void GameController::CamAutoOnOff(bool) {}
void GameController::UpdateCam(BaseHorseController&) {}
void GameController::ChangeGraphicSetting() {}
void GameController::ChangeGameMode() {}
void GameController::SetEnableLoadingMap(bool, bool) {}
void GameController::Home(bool) {}
void GameController::Restart() {}
void GameController::HomeOpenRace() {}
void GameController::GameGoToSpecialRace() {}
void GameController::OpenRaceDetail() {}
void GameController::ShowRace(std::shared_ptr<RaceDetailData>, ServerMode) {}

}  // namespace Trovenna
