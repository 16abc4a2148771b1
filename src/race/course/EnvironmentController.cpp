/*
 * Loads a race course with its weather effect, and applies the graphics level to the map and the
 * cameras. InitEnvironment prepares the effect, still hidden, and then starts a routine that loads
 * the course and calls back once the map is set up. Calls meant for the map look it up anew and do
 * nothing while there is none.
 */
#include "race/course/EnvironmentController.h"

#include "base/Broadcast.h"
#include "content/AddressableManager.h"
#include "content/WeatherData.h"
#include "content/scenery/MapConfiguration.h"
#include "kit/GameConstant.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

namespace {

// The order counts: a position here is the level, which also goes to the cameras as their
// smoothing, and at 0 the map's environment is disabled.
constexpr std::array qualityName{"Low", "Normal", "High"};
constexpr int Levels = qualityName.size();
constexpr int Normal = 1;

}  // namespace

void EnvironmentController::OnStarted() {
    // Clamped, as a saved number outside 0 to 2 would reach past the names.
    _index = std::clamp(Device().preferences->GetInt(GameConstant::KEY_CODE_GRAPHIC_SETTING, Normal), 0,
                        Levels - 1);
    UpdateEnvironment();
}

void EnvironmentController::OnSettingChange() {
    // After High comes Low again: (2 + 1) % 3 is 0.
    _index = (_index + 1) % Levels;
    UpdateEnvironment();
}

int EnvironmentController::Level() const {
    // While a broadcast runs it is Normal, whatever the player has chosen.
    return Broadcast::IsRunning() ? Normal : _index;
}

void EnvironmentController::UpdateEnvironment() {
    Signals::Get<UpdateGraphicUISignal>().Dispatch(qualityName[Level()]);
    if (MapConfiguration* map = CurrentMap()) map->SetEnableEnvForGraphicSettings(Level() > 0);
    for (Camera* camera : _cameraRenderDatas) camera->optics.smoothing = Level();
    // Saves the player's choice and not Level(), or a broadcast would overwrite it with Normal.
    Device().preferences->Set(GameConstant::KEY_CODE_GRAPHIC_SETTING, _index);
}

void EnvironmentController::InitEnvironment(const QString& raceCourseName, const QString& raceType,
                                            const WeatherObject& weather,
                                            const Callback<>& initSuccessCallback) {
    _raceCourse = raceCourseName;
    m_weather = weather.name;
    if (_goWeatherVFX) _goWeatherVFX->Destroy();
    if (const Template effect = WeatherData::Instance().GetWeatherVFX(weather.name)) {
        _goWeatherVFX = &effect.Instantiate(weather.parent ? weather.parent.Get() : &Owner());
        _goWeatherVFX->SetActive(false);
    }
    InstantiateMap(raceCourseName, raceType, initSuccessCallback);
}

void EnvironmentController::InstantiateMap(const QString& raceCourseName, const QString& raceType,
                                           const Callback<>& initSuccessCallback) {
    StartRoutine(LoadMap(raceCourseName, raceType, initSuccessCallback));
}

// Takes its arguments as copies: it goes on after its caller has returned, when references could
// be gone.
Routine EnvironmentController::LoadMap(QString raceCourseName, QString raceType,
                                       Callback<> initSuccessCallback) {
    loadingMap.Dispatch(true);
    if (const Template course = co_await AddressableManager::LoadTemplateAsync(raceCourseName)) {
        // The old course stands until the new one has been loaded.
        if (m_course) m_course->Destroy();
        m_course = &course.Instantiate(&Owner());
    }
    if (MapConfiguration* map = CurrentMap()) {
        map->InitMap(raceType);
        map->SetEnableEnvForGraphicSettings(Level() > 0);
        map->course.SetWeather(m_weather);
        // The effect may have been switched on while the course was loading, when ShowWeatherVFX
        // couldn't reach the new map.
        map->course.SetWeatherShare(_goWeatherVFX && _goWeatherVFX->IsActive());
        initSuccessCallback();
    }
    loadingMap.Dispatch(false);
}

void EnvironmentController::ReleaseEnvPrefab() {
    if (!_raceCourse.isEmpty()) AddressableManager::ReleaseTemplate(_raceCourse);
}

// Null until a course has been loaded.
MapConfiguration* EnvironmentController::CurrentMap() const {
    return m_course ? m_course->Get<MapConfiguration>() : nullptr;
}

void EnvironmentController::ShowWeatherVFX(bool show) {
    // Without an effect the map isn't told either.
    if (!_goWeatherVFX) return;
    _goWeatherVFX->SetActive(show);
    if (MapConfiguration* map = CurrentMap()) map->ShowWeather(show);
}

void EnvironmentController::InitFence(float distance, const QString& raceCourse) {
    if (MapConfiguration* map = CurrentMap()) map->InitFence(distance, raceCourse);
}

void EnvironmentController::SetFinishLinePos(float x, float y, float z) {
    if (MapConfiguration* map = CurrentMap()) map->SetFinishLinePos(x, y, z);
}

void EnvironmentController::SetEnableStartLine(bool isEnable) {
    if (MapConfiguration* map = CurrentMap()) map->SetEnableStartLine(isEnable);
}

void EnvironmentController::SetEnableStalls(bool isEnable) {
    if (MapConfiguration* map = CurrentMap()) map->stalls.SetShown(isEnable);
}

// Null while there is no map, so callers have to check.
TrackPostController* EnvironmentController::GetTrackPosition() const {
    return CurrentMap() ? &CurrentMap()->TrackPosition : nullptr;
}

void EnvironmentController::PerformActionForLast300M() {
    if (MapConfiguration* map = CurrentMap()) map->PerformActionForLast300M();
}

void EnvironmentController::PerformActionForRaceFinished() {
    if (MapConfiguration* map = CurrentMap()) map->PerformActionForRaceFinished();
}

void EnvironmentController::SetWinnerStagePosition(float x, float y, float z) {
    if (MapConfiguration* map = CurrentMap()) map->SetWinnerStagePosition(x, y, z);
}

}  // namespace Trovenna
