/*
 * Switches a course between its looks by changing the surroundings, the surface, the fence and the
 * winner's stage together. InitMap sets the first look, and the two PerformAction methods follow
 * as the race goes on.
 */
#include "content/scenery/MapConfiguration.h"

namespace Trovenna {

void MapConfiguration::InitMap(const QString& raceType) {
    SetEnableEnv(true);
    SetTrackMaterial(true, IsDirtRace(raceType));
    SetEnableWinnerStage(false);
}

void MapConfiguration::SetTrackMaterial(bool isNormal, bool isDirtRace) {
    course.SetSurface(!isNormal ? "black" : isDirtRace ? "dirt" : "turf");
}

void MapConfiguration::SetFinishLinePos(float, float, float z) {
    const QVector3D now = _tfmFinishLine.GetPosition();
    _tfmFinishLine.SetPosition(QVector3D(now.x(), now.y(), z) + _offsetFinishLine);
}

void MapConfiguration::SetWinnerStagePosition(float, float, float z) {
    const QVector3D now = _goWinerStage.place.GetPosition();
    _goWinerStage.place.SetPosition({now.x(), now.y(), z});
}

void MapConfiguration::SetEnableWinnerStage(bool isEnable) {
    _goWinerStage.Owner().SetActive(isEnable);
    // The fence gives way to the winner's stage and returns when that is hidden.
    _fence.SetShown(!isEnable);
}

void MapConfiguration::ShowWeather(bool show) {
    constexpr double Seconds = 1.5;
    // Ends a fade still under way. The new one starts from the share reached, say from 0.4 down to
    // 0, so the light doesn't jump.
    m_weatherChange.Kill();
    m_weatherChange = Tween::Number(course.WeatherShare(), show, Seconds, [this](double share) {
                          course.SetWeatherShare(share);
                      }).For(this);
}

void MapConfiguration::PerformActionForLast300M() {
    SetEnableEnv(false);
    SetTrackMaterial(false, false);
}

// Leaves the surface black; InitMap sets it back for the next race.
void MapConfiguration::PerformActionForRaceFinished() {
    SetEnableEnv(true);
    SetEnableWinnerStage(true);
}

}  // namespace Trovenna
