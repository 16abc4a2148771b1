#pragma once

#include "engine/Signals.h"
#include "engine/objects/Callback.h"
#include "engine/stage/Camera.h"

namespace Trovenna {
using namespace engine;

class MapConfiguration;
class TrackPostController;

/// The weather of a race, and what its effect travels with.
struct WeatherObject {
    QString name;
    Ref<Object> parent;
};

/// Loads the course of a race, puts the weather over it and keeps the player's graphics level. Until the
/// course has come, what is asked of it does nothing.
class EnvironmentController : public Component {
public:
    explicit EnvironmentController(std::vector<Camera*> cameras) : _cameraRenderDatas(std::move(cameras)) {}

    Signal<bool> loadingMap;  ///< begins or has ended, however it went

    void InitEnvironment(const QString& raceCourseName, const QString& raceType, const WeatherObject& weather,
                         const Callback<>& initSuccessCallback);
    void InstantiateMap(const QString& raceCourseName, const QString& raceType,
                        const Callback<>& initSuccessCallback);
    void ReleaseEnvPrefab();
    MapConfiguration* CurrentMap() const;

    void ShowWeatherVFX(bool show);
    void InitFence(float distance, const QString& raceCourse);
    void SetFinishLinePos(float x, float y, float z);
    void SetEnableStartLine(bool isEnable);
    void SetEnableStalls(bool isEnable);
    TrackPostController* GetTrackPosition() const;
    void PerformActionForLast300M();
    void PerformActionForRaceFinished();
    void SetWinnerStagePosition(float x, float y, float z);

    void OnSettingChange();  ///< "Low", "Normal", "High", and round again
    void UpdateEnvironment();

    void OnStarted() override;
    void OnDestroyed() override { ReleaseEnvPrefab(); }

private:
    Routine LoadMap(QString raceCourseName, QString raceType, Callback<> initSuccessCallback);
    int Level() const;

    std::vector<Camera*> _cameraRenderDatas;
    int _index = 1;  ///< the player's graphics level
    QString _raceCourse;
    QString m_weather;
    Ref<Object> _goWeatherVFX;
    Ref<Object> m_course;
};

}  // namespace Trovenna
