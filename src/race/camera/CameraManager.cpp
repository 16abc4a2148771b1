/*
 * Switches camera objects on and off for the intro, the race and its end, while OnLateUpdate turns
 * the result into a picture. Several cameras may be on at once; the first active one in the
 * ranking draws. SetTarget supplies the horses, from which each update builds a field ordered from
 * the leader back, the common input of the framings. The mode and view changes share
 * camManualsIndex, and LoadCamUI shows the view that it names.
 */
#include "race/camera/CameraManager.h"

#include "base/Broadcast.h"
#include "engine/stage/Stage3D.h"
#include "race/camera/Sight.h"
#include "race/horse/BaseHorseController.h"
#include "ui/widgets/ReActiveUiCameraSignal.h"

namespace Trovenna {

namespace {

// The position of a name is also the index of its camera in camManuals, so both have to keep the
// same order.
constexpr std::array ViewNames{"FRONT", "LEFT", "RIGHT", "TOP"};
constexpr int Views = ViewNames.size();

void SetOn(const Camera& camera, bool on) {
    camera.Owner().SetActive(on);
}

bool IsOn(const Camera* camera) {
    return camera->Owner().IsActive();
}

}  // namespace

CameraManager::CameraManager(Stage3D& stage, const RaceCameras& cameras)
    : cameras(cameras), m_stage(stage), camAutoController(cameras.StartAutoPath()) {
    // Run works on a copy of the way, so these events have to be in Datas before a path is played.
    for (const int path : {FromAbove, AlongTheGates})
        cameras.introWays.Datas[path].EndMoveEvent = {this, [this, path] { introPathEnded.Dispatch(path); }};
    stage.LookThrough(cameras.camDefault);
}

Camera* CameraManager::Drawing() const {
    const std::vector<Camera*> ranked = cameras.ByRank();
    const auto first = std::ranges::find_if(ranked, IsOn);
    return first == ranked.end() ? nullptr : *first;
}

void CameraManager::OnLateUpdate() {
    cameras.camFollow.KeepUp();
    const Field field = FieldInOrder();
    // Framings also run for cameras that are off, so their smoothed values keep up with the field.
    for (Framing* framing : cameras.framings) framing->Frame(field, Clock().Delta());
    if (IsOn(&cameras.camOrbit)) cameras.moveCam.KeepUp();
    // This comes after all the movement above, and before the loop below, which measures from the
    // lens. With no camera on, the stage keeps the one it had.
    if (const Camera* camera = Drawing()) m_stage.LookThrough(*camera);
    for (const Ref<BaseHorseController>& horse : m_horses)
        if (horse && horse->IsOwn())
            horse->MarkIfSeen(ShareInSight(m_stage.lens.GetPosition(), horse->Position(), field.horses));
}

Field CameraManager::FieldInOrder() const {
    Field field;
    for (const Ref<BaseHorseController>& horse : m_horses) {
        if (!horse || !horse->IsAvailable()) continue;
        const QVector3D place = horse->Position();
        field.horses.push_back(place);
        // Of several own horses, the one furthest ahead counts.
        if (horse->IsOwn() && (!field.own || place.z() > field.own->z())) field.own = place;
    }
    // The greatest z comes first: the framings take the front of the list for the leader.
    std::ranges::sort(field.horses, std::greater(), &QVector3D::z);
    return field;
}

void CameraManager::DisableCamDefault() {
    SetOn(cameras.camDefault, false);
}

void CameraManager::EnableCameraIntro(bool active) {
    SetOn(cameras.camIntro, active);
    SetOn(cameras.camShowUp, !active);
}

void CameraManager::SetDOF(const QString& raceCourseName) {
    const bool isCity = raceCourseName == "TOKYO CITY" || raceCourseName == "LIGHT CITY";
    for (Camera* camera : cameras.ByRank()) camera->optics.skyFieldOfView = isCity ? 69.2 : 50;
}

void CameraManager::SetFarClipPlaneForCameraIntro(const QString& raceCourseName) {
    cameras.camIntro.optics.farClip = raceCourseName == "LIGHT CITY" ? 9000 : 3000;
}

void CameraManager::SetTarget(const std::vector<BaseHorseController*>& horses) {
    m_horses.assign(horses.begin(), horses.end());
    // An empty list clears the field but leaves the cameras' former targets.
    if (horses.empty()) return;
    // The third horse from the end is followed, index 9 of 12; with fewer than three it is the
    // first.
    UpdateCam(*horses[horses.size() < 3 ? 0 : horses.size() - 3]);
    cameras.moveCam._target = &horses.front()->transform;
}

void CameraManager::UpdateCam(BaseHorseController& target) {
    cameras.camFollow.target = &target.transform;
}

void CameraManager::LoadCamUI(CamMode camMode) {
    for (const Camera* camera :
         {&cameras.camIntro, &cameras.camShowUp, &cameras.camFinish, &cameras.camDefault})
        SetOn(*camera, false);
    cameras.introWays.Stop();  // its end would begin the intro's next scene in the middle of the race

    const bool isAuto = camMode == CamMode::AUTO;
    SetOn(cameras.camAutos, isAuto);
    // No view has the index -1, so the automatic mode switches all the manual ones off.
    ShowManualView(isAuto ? -1 : camManualsIndex);
    camModeNamed.Dispatch(isAuto ? "AUTO" : ViewNames[camManualsIndex]);
    autoToggleShown.Dispatch(isAuto && !Broadcast::IsRunning());
    if (isAuto && Broadcast::Is(Broadcast::InMenu)) Signals::Get<ReActiveUiCameraSignal>().Dispatch();
}

CamMode CameraManager::ChangeCamModeVer2(CamMode camMode) {
    // From FRONT, repeated calls pass LEFT, RIGHT and TOP; the next one finds index 4, goes back
    // to 0 and returns AUTO. Only the index changes here, and LoadCamUI has to be called with the
    // result to show it.
    if (camMode == CamMode::manual && ++camManualsIndex < Views) return CamMode::manual;
    camManualsIndex = 0;
    return camMode == CamMode::manual ? CamMode::AUTO : CamMode::manual;
}

void CameraManager::ChangeCamManualMode(int change) {
    const int index = camManualsIndex + change;
    // One step back from 0 gives 3, and one step on from 3 gives 0. Larger steps past an end land
    // on the opposite end, without counting on from there.
    camManualsIndex = index < 0 ? Views - 1 : index < Views ? index : 0;
    ShowManualView(camManualsIndex);
}

void CameraManager::ShowManualView(int index) {
    for (int view = 0; view < Views; ++view) SetOn(*cameras.camManuals[view], view == index);
}

void CameraManager::CamAutoOnOff(bool) {
    // The state of the tween decides, not the argument.
    if (camAutoController.IsRunning())
        camAutoController.Pause();
    else
        camAutoController.Resume();
}

void CameraManager::EnableOrbit(bool active) {
    SetOn(cameras.camOrbit, active);
}

void CameraManager::InitCamera300EndRace(bool show, int totalHorseFinish) {
    for (Camera* camera : cameras.ByRank()) {
        if (camera == &cameras.camWinSolo) continue;
        camera->optics.isBacklit = !show;
        // Without `show`, the sky stays only for the two cameras that can be switched on below.
        camera->optics.showsSky =
            show || camera == &cameras.camera300mEndRace || camera == &cameras.camFinish;
    }
    ShowManualView(-1);
    SetOn(cameras.camAutos, false);
    autoToggleShown.Dispatch(false);
    // With one horse finished and `show` false, camFinish takes over; with none finished, or with
    // `show` true, it is camera300mEndRace.
    const bool isAtTheLine = totalHorseFinish > 0 && !show;
    SetOn(cameras.camFinish, isAtTheLine);
    SetOn(cameras.camera300mEndRace, !isAtTheLine);
}

void CameraManager::LoadCamFinish() {
    cameras.camFollow.Active = false;
    if (IsOn(&cameras.camAutos)) {
        SetOn(cameras.camAutos, false);
        // Leaving the automatic camera moves on to the next manual view, so an index of 0 brings
        // up LEFT.
        ChangeCamManualMode(1);
    }
    SetOn(cameras.camera300mEndRace, false);
    SetOn(cameras.camFinish, true);
}

void CameraManager::HideCameraInMatch() {
    cameras.camFollow.Active = false;
    SetOn(cameras.camAutos, false);
}

void CameraManager::LoadCamReplay() {
    // Each stage of the ending switches off only the camera of the stage before: finish, replay,
    // then the winner. If one is skipped, an earlier camera stays on and may outrank the new one.
    SetOn(cameras.camFinish, false);
    SetOn(cameras.camReplay, true);
}

void CameraManager::ShowCameraWin() {
    SetOn(cameras.camReplay, false);
    SetOn(cameras.camWinSolo, true);
}

}  // namespace Trovenna
