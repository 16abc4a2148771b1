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
class GameRecorderController;
class GameReplayController;
class HomeStraight;
class LiveConnection;
class RaceCancellation;
class RaceEnding;
class RaceExits;
class RaceIntro;
class RaceLoader;
class RaceRecording;
class RaceResult;
class RaceSkip;
class RaceStage;
class RaceStart;
class UIIngameController;
enum class CamMode;

/// Runs one race, live or as a replay. It holds what all parts of the race share, and is the one door through
/// which panels, horses and playback reach them. The parts, in the order of a race:
///
///     RaceLoader      asks the server for the race and puts its horses into the gates
///     RaceStart       waits, has RaceIntro present the race, counts down and lets the horses go
///     LiveConnection  keeps a live race in step with the server, and decides when it is over
///     RaceSkip        the skip button
///     HomeStraight    the distance posts, and the last 300 m in silhouettes
///     RaceResult      asks for the winner and the prizes
///     RaceEnding      finish replay, prize table, winner, end panel
///     RaceExits       the quit popup and every way out
///     RaceCancellation  leads out of a race that will never be run
class GameController : public Component {
public:
    enum class GameMode {
        AUTO,    ///< the horses run by themselves and are recorded
        replay,  ///< the horses run the server's steps
    };
    enum class ServerMode { replay, live };
    enum class FXMode { None, Dust, Rain, Snow, Finish, MaxSpeed };

    static constexpr int Gates = 12;

    /// Adds a controller with all its parts to an object that is being built.
    static GameController& AddTo(Object& object, RaceStage& stage, UIIngameController& panels);
    static GameController* Instance() { return s_instance.Get(); }

    // Set by the scene.
    bool isStreaming = false;  ///< a broadcast, which chooses its races itself
    bool ManualClick = false;  ///< the intro presents the next horse only when it is asked to
    GameMode gameMode = GameMode::replay;
    std::vector<BaseHorseController*> Horses;  ///< one for each slot, the empty ones too
    RaceStage* stage = nullptr;
    CameraManager* cameraManager = nullptr;
    UIIngameController* UIController = nullptr;
    EnvironmentController* environmentController = nullptr;
    GameRecorderController* gameRecorderController = nullptr;

    // The race.
    ServerMode serverMode = ServerMode::live;
    Trovenna::RaceProcessData RaceProcessData;  ///< of a replay, once the server has told it
    IntroRung rung = IntroRung::None;           ///< how much of the intro a late viewer has no time for
    bool IsHighlightRaceMode = false;           ///< the last 300 m are shown in silhouettes
    bool IsRaceCreatedByUser = false;
    /// For cameras that look at one horse; none unless the scene names one.
    Ref<BaseHorseController> HorseMax;

    const RaceDetailData& RaceData() const { return *m_raceData; }  ///< empty until a race is chosen
    QString RaceId() const { return QString::number(m_raceData->id); }
    qint64 StartTime() const { return m_raceData->real_start_at; }  ///< when the gates open
    float FinishLine() const;                                       ///< metres
    bool HasWeather() const;
    bool IsLive() const { return serverMode == ServerMode::live; }
    bool IsStreaming() const { return isStreaming; }
    bool IsForGameStreaming() const;       ///< a broadcast that has the whole screen
    float GetTotalIntroDurations() const;  ///< seconds
    int NumberFinish() const;
    int WinnerId() const;  ///< -1 until the server has named one
    bool HasHorseReachedNewRecord() const;
    bool IsShowEnd() const;
    BaseHorseController* Winner() const;  ///< none until it stands on its stage

    // The field.
    static bool IsAvailableHorse(const BaseHorseController* horse);
    std::vector<BaseHorseController*> GetListAvailableHorses() const;
    int GetAmountHorsesInCurrentRace() const { return int(GetListAvailableHorses().size()); }
    QVector3D GetHorseMaxPosition() const;
    /// How far the last horse and the leader have come.
    QVector2D HorseMinMaxPosition(BaseHorseController** horseMax = nullptr) const;

    // The course of the race.
    void StartGame();    ///< begins the intro
    void EventIntro1();  ///< the intro is over
    /// The race runs already: an intro that has begun ends, and no frame is waited for.
    void SkipIntroFromSocket();
    void UpdateDistance();

    // The player's controls.
    void StepSkip();
    void StepSkipToResult();
    void NextHorse();  ///< of an intro that waits for clicks
    void ChangeCamModeVer2();
    void ChangeCamMode();
    void ChangeCamManualMode(int change);
    void CamAutoOnOff(bool isOn);
    void UpdateCam(BaseHorseController& target);
    void LoadCamUI();
    void ChangeGraphicSetting();
    void ChangeGameMode();  ///< only before the start
    void SetEnableLoadingMap(bool show, bool isRightAway);

    // The ways out.
    void Home(bool confirm);
    void Restart();
    void HomeOpenRace();
    void GameGoToSpecialRace();
    void OpenRaceDetail();

    // For whoever runs a broadcast.
    /// Sets it up and asks for its steps.
    void ShowRace(std::shared_ptr<RaceDetailData> race, ServerMode mode);
    /// Knows the race, and shows nothing yet.
    void Consider(std::shared_ptr<RaceDetailData> race) { m_raceData = std::move(race); }
    void RestartScene() { restartWanted.Dispatch(); }
    Signal<> raceWanted;     ///< the scene has started
    Signal<> restartWanted;  ///< nothing more can be shown in this scene
    Signal<> raceRefused;    ///< the live race can't be had; restartWanted follows
    Signal<> raceOver;       ///< the end panel is up

    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

protected:
    static inline Ref<GameController> s_instance;

private:
    friend class RacePart;

    void ListenToPanels();
    void ListenToStage();
    void ListenToPlayback();
    void InitRaceData();

    std::shared_ptr<RaceDetailData> m_raceData = std::make_shared<RaceDetailData>();
    CamMode camMode{};
    bool m_isFrozen = false;
    bool m_isHeld = false;
    bool m_isSlow = false;

    RaceLoader* m_loader = nullptr;
    RaceIntro* m_intro = nullptr;
    RaceStart* m_start = nullptr;
    LiveConnection* m_connection = nullptr;
    RaceSkip* m_skip = nullptr;
    HomeStraight* m_homeStraight = nullptr;
    RaceResult* m_result = nullptr;
    RaceEnding* m_ending = nullptr;
    RaceExits* m_exits = nullptr;
    RaceCancellation* m_cancellation = nullptr;
    GameReplayController* m_finishReplay = nullptr;
    RaceRecording* m_recording = nullptr;
};

}  // namespace Trovenna
