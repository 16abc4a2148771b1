/*
 * Connects the window of the "Profile" scene with its 3D model. ShowHorseDetail opens the window
 * for an id, and the detail that the window then reports as filled is loaded into the model. Drags
 * on the turntable rotate that model, and a wish for the shop leaves for the main menu.
 */
#include "profile/horse/ProfileController.h"

#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "economy/items/HorseScreenSignals.h"
#include "profile/horse/MainMenuUserProfileWindow.h"
#include "race/horse/BaseHorseController.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

constexpr float rotationSpeed = 0.4f;  // degrees for each unit of the screen

}  // namespace

void ProfileController::OnCreated() {
    if (!Instance) Instance = this;
    userProfileWindow.turntable.moved.AddListener(this, &ProfileController::Turn);
    userProfileWindow.horse.filled.AddListener(this, &ProfileController::LoadHorse);
    Signals::Get<OnOpenShop>().AddListener(this, &ProfileController::OpenShop);
}

Routine ProfileController::EnsureHorseDetailOrGoHome() {
    // One frame of grace lets whoever loaded the scene call ShowHorseDetail first.
    co_await Wait::Frame();
    if (!_horseDetailShown) GameApp::Instance()->ChangeScene("MainMenu");
}

void ProfileController::ShowHorseDetail(int horseId) {
    if (horseId <= 0) return GameApp::Instance()->ChangeScene("MainMenu");
    _horseDetailShown = true;
    userProfileWindow.Owner().SetActive(true);
    userProfileWindow.Open(horseId);
    FadeAnimation::Instance()->WaitingFadeOut();
    UISoundManager::Instance()->SwichMusic("Profile");
}

void ProfileController::LoadHorse(const HorseDetailData& detail) {
    horse.LoadData(detail, false);
    horse.ForceStop();  // or it would gallop as soon as a turn takes it off the start line
}

/// The side that faces the player follows the finger.
void ProfileController::Turn(QPointF, QPointF by) {
    Place& place = horse.transform.place;
    // A drag of 100 units to the side turns the horse by 40 degrees.
    place.SetRotation(place.GetRotation() *
                      QQuaternion::fromAxisAndAngle(0, 1, 0, float(by.x()) * rotationSpeed));
    // Keeps Middle where it is while the model turns about its own origin. After half a turn (0,
    // 1, 0.3) is rotated to (0, 1, -0.3), so the position becomes (0, 0, 0.6) and the two add up
    // to Middle again.
    place.SetPosition(Middle - place.GetRotation().rotatedVector(Middle));
}

void ProfileController::OpenShop(ShopMenu menu) {
    GameApp& app = *GameApp::Instance();
    app.ChangeScene("MainMenu");
    app.homeAction = HomeAction::SHOP;
    app.ShopStartMenu = menu;
}

}  // namespace Trovenna
