#pragma once

#include <QString>
#include <QVector2D>
#include <QVector3D>
#include <memory>
#include <vector>

#include "api/records/RaceProcessRecords.h"
#include "engine/Signals.h"
#include "engine/objects/Component.h"
#include "race/scene/StartLadder.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;
class CameraManager;
class EnvironmentController;
class UIIngameController;
enum class CamMode;

/// Runs one race, live or as a replay. It exists while the race's scene is loaded.
class GameController : public Component {
public:
    enum class GameMode {
        AUTO,    ///< the horses run by themselves and are recorded
        replay,  ///< the horses run the server's steps
    };
    enum class ServerMode { replay, live };
    enum class FXMode { None, Dust, Rain, Snow, Finish, MaxSpeed };

    static GameController* Instance() { return s_instance.Get(); }

    // Set by the scene.
    bool isStreaming = false;  ///< a broadcast, which chooses its races itself
    bool ManualClick = false;  ///< the intro presents the next horse only when it is asked to
    GameMode gameMode = GameMode::replay;
    std::vector<BaseHorseController*> Horses;  ///< one for each slot, the empty ones too
    CameraManager* cameraManager = nullptr;
    UIIngameController* UIController = nullptr;
    EnvironmentController* environmentController = nullptr;

    // The race.
    ServerMode serverMode = ServerMode::live;
    IntroRungs rungs;
    bool IsHighlightRaceMode = false;  ///< the last 300 m are shown in silhouettes
    bool IsRaceCreatedByUser = false;
    Ref<BaseHorseController>
        HorseMax;  ///< for cameras that look at one horse; none unless the scene names one

    const RaceDetailData& RaceData() const { return *m_raceData; }  ///< empty until a race is chosen
    QString RaceId() const { return QString::number(m_raceData->id); }
    bool HasWeather() const;
    bool IsStreaming() const { return isStreaming; }
    bool IsForGameStreaming() const;       ///< a broadcast that has the whole screen
    float GetTotalIntroDurations() const;  ///< seconds
    int NumberFinish() const;
    bool HasHorseReachedNewRecord() const;
    bool IsShowEnd() const;
    BaseHorseController* Winner() const;  ///< none until it stands on its stage

    // The field.
    static bool IsAvailableHorse(const BaseHorseController* horse);
    std::vector<BaseHorseController*> GetListAvailableHorses() const;
    int GetAmountHorsesInCurrentRace() const;
    QVector3D GetHorseMaxPosition() const;
    /// How far the last horse and the leader have come.
    QVector2D HorseMinMaxPosition(BaseHorseController** horseMax = nullptr) const;

    // The start.
    void StartGame();    ///< begins the intro
    void EventIntro1();  ///< the intro is over

    // The player's controls.
    void StepSkip();
    void OfferResultSkip();  ///< the finish is so near that the next skip leads to the result
    void ChangeCamModeVer2();
    void ChangeCamMode();
    void ChangeCamManualMode(int change);
    void CamAutoOnOff(bool isOn);
    void UpdateCam(BaseHorseController& target);
    void ChangeGraphicSetting();
    void ChangeGameMode();
    void SetEnableLoadingMap(bool show, bool isRightAway);

    // The ways out.
    void Home(bool confirm);
    void Restart();
    void HomeOpenRace();
    void GameGoToSpecialRace();
    void OpenRaceDetail();

    // For whoever runs a broadcast.
    void ShowRace(std::shared_ptr<RaceDetailData> race,
                  ServerMode mode);  ///< sets it up and asks for its steps
    void Consider(std::shared_ptr<RaceDetailData> race) {
        m_raceData = std::move(race);
    }  ///< shows nothing yet
    void RestartScene() { restartWanted.Dispatch(); }
    Signal<> raceWanted;     ///< the scene has started
    Signal<> restartWanted;  ///< nothing more can be shown in this scene
    Signal<> raceRefused;    ///< the live race can't be had; restartWanted follows
    Signal<> raceOver;       ///< the end panel is up

    void OnCreated() override { s_instance = this; }
    void OnStarted() override;

private:
    static inline Ref<GameController> s_instance;

    std::shared_ptr<RaceDetailData> m_raceData = std::make_shared<RaceDetailData>();
};

}  // namespace Trovenna
