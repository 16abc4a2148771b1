#pragma once

#include "engine/Signals.h"
#include "race/camera/RaceCameras.h"

namespace engine {
class Stage3D;
}

namespace Trovenna {

class BaseHorseController;

enum class CamMode { AUTO, manual };

/// Switches between the cameras of a race, and lets the stage look through the one that draws.
class CameraManager : public Component {
public:
    CameraManager(Stage3D& stage, const RaceCameras& cameras);

    const RaceCameras cameras;
    Signal<int> introPathEnded;    ///< FromAbove or AlongTheGates; the others just stop
    Signal<QString> camModeNamed;  ///< "FRONT", "LEFT", "RIGHT", "TOP" or "AUTO"
    Signal<bool> autoToggleShown;  ///< whether the player may hold the automatic camera

    Object& CamFollowTrans() const { return cameras.camFollow.Owner(); }
    Camera* Drawing() const;  ///< none while all are off

    // Before the race.
    void DisableCamDefault();
    void EnableCameraIntro(bool active);  ///< otherwise the one that presents the horses
    void PlayIntroCamera(int index) { cameras.introWays.Run(index); }
    void StartMoveCameShowUp() { cameras.camShowUpController.StartMove(); }
    void SetDOF(const QString& raceCourseName);  ///< how much of the course's sky is in sight
    void SetFarClipPlaneForCameraIntro(const QString& raceCourseName);

    // During it.
    void SetTarget(const std::vector<BaseHorseController*>& horses);
    void UpdateCam(BaseHorseController& target);
    void LoadCamUI(CamMode camMode);
    CamMode ChangeCamModeVer2(CamMode camMode);  ///< the one after it
    void ChangeCamManualMode(int change);
    void CamAutoOnOff(bool isOn);  ///< each call holds the automatic camera or lets it go on
    void EnableOrbit(bool active);

    // At its end.
    void InitCamera300EndRace(bool show, int totalHorseFinish);
    void LoadCamFinish();
    void HideCameraInMatch();
    void LoadCamReplay();
    void ShowCameraWin();

    void OnLateUpdate() override;

private:
    void ShowManualView(int index);  ///< -1 for none
    Field FieldInOrder() const;

    Stage3D& m_stage;
    std::vector<Ref<BaseHorseController>> m_horses;
    Tween camAutoController;
    int camManualsIndex = 0;
};

}  // namespace Trovenna
