#pragma once

#include "content/scenery/CourseState.h"
#include "content/scenery/Fence.h"
#include "content/scenery/TrackPostController.h"
#include "engine/time/Tween.h"

namespace Trovenna {

/// The parts of one course, and its three looks: as it is, black for the last 300 m, and with the winner's
/// stage.
class MapConfiguration : public Component {
public:
    MapConfiguration(const CourseData& data, Object& env, Transform& winnerStage, TrackPostController& post)
        : course(this, data), _goEnv(env), _goWinerStage(winnerStage), TrackPosition(post) {}

    CourseState course;
    Fence _fence{this, "fence", Control::Optional};
    Control stalls{this, "stalls", Control::Optional};
    Control _goStartLine{this, "startLine", Control::Optional};  ///< with the doors of the stalls
    Place _tfmFinishLine{this, "finishLine", Control::Optional};
    Control _envForGraphicSettings{this, "extras", Control::Optional};
    Object& _goEnv;  ///< all that stands around the track
    Transform& _goWinerStage;
    TrackPostController& TrackPosition;
    QVector3D _offsetFinishLine;

    static bool IsDirtRace(const QString& raceType) { return raceType == "DIRT"; }
    void InitMap(const QString& raceType);
    void InitFence(float distance, const QString& raceCourse) { _fence.Init(distance, raceCourse); }
    void SetFinishLinePos(float x, float y, float z);
    void SetWinnerStagePosition(float x, float y, float z);

    void SetEnableEnv(bool isEnable) { _goEnv.SetActive(isEnable); }
    void SetEnableEnvForGraphicSettings(bool isEnable) { _envForGraphicSettings.SetShown(isEnable); }
    void SetEnableStartLine(bool isEnable) { _goStartLine.SetShown(isEnable); }
    void SetEnableWinnerStage(bool isEnable);
    void SetTrackMaterial(bool isNormal, bool isDirtRace);  ///< with its lines
    void ShowWeather(bool show);                            ///< its light comes over the course, or leaves

    void PerformActionForLast300M();
    void PerformActionForRaceFinished();

private:
    Tween m_weatherChange;
};

}  // namespace Trovenna
