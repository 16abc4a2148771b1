/*
 * Describes the broadcast's three scenes and its manager. Whether the broadcast has the whole
 * screen shapes each scene: the sign-in scene creates the controller for a screen of its own,
 * while the race scene creates the one for the home panel. The builders ask HasWholeScreen, which
 * is false until a controller for the whole screen exists.
 */
#include "race/broadcast/BroadcastScreens.h"

#include "base/Broadcast.h"
#include "core/PanelLoading.h"
#include "engine/View.h"
#include "kit/GameConstant.h"
#include "race/RaceScene.h"
#include "race/broadcast/BroadcastCycle.h"
#include "race/broadcast/GameStreamingController.h"
#include "race/broadcast/LoadingStreaming.h"
#include "race/broadcast/LoginStreamingController.h"
#include "race/broadcast/StreamingManager.h"

namespace Trovenna {

namespace {

void BuildLogin(Scene& scene, const Screens& all) {
    // Read before the controller is added, since adding it is what makes HasWholeScreen true. On a
    // renewal the controller and the managers are taken to exist and are not added again.
    const bool isRenewal = GameStreamingController::HasWholeScreen();
    if (!isRenewal) {
        scene.Add("GameStreamingController", [](Object& view) {
            view.Add<GameStreamingController>(false);
            view.Add<Broadcast>(Broadcast::Alone);
        });
        all.AddManagersTo(scene);
    }
    scene.Add("LoginStreamingController", [=](Object& login) {
        login.Add<View>("race/broadcast/LoginStreamingController.qml");
        login.Add<LoginStreamingController>(isRenewal);
    });
}

void BuildLoading(Scene& scene, const Screens& all) {
    GameStreamingController::AddPicture(scene).AddChild("LoadingStreaming", [](Object& loading) {
        loading.Add<View>("race/ui/waiting/LoadingMapUI.qml");
        loading.Add<LoadingStreaming>();
    });
    if (!GameStreamingController::HasWholeScreen()) {
        scene.Add("PanelLoading").Add<PanelLoading>();
        return;
    }
    // In place of one that was given up; otherwise it removes itself.
    const Template& socket = *std::ranges::find(all.managers, "WebSocketComponent", &Template::name);
    // The managers must include one named "WebSocketComponent", as the result of the search is
    // used directly.
    scene.Add(socket.name, socket.build);
}

void BuildGame(Scene& scene, const Screens&) {
    if (!GameStreamingController::HasWholeScreen()) {
        scene.Add("GameStreamingController").Add<GameStreamingController>(true);
        scene.Add("Broadcast").Add<Broadcast>(Broadcast::InMenu);
    }
    Object& picture = GameStreamingController::AddPicture(scene);
    // The race is built first, as the cycle holds a reference to its game controller.
    picture.Add<BroadcastCycle>(BuildRace(picture, true));
}

}  // namespace

Screens BroadcastScreens() {
    using namespace GameConstant::GameScene;
    return {.managers = {Manager<StreamingManager>("StreamingManager")},
            .scenes = {{GameStreamingController::SignInScene, BuildLogin},
                       {LOADING_STREAMING, BuildLoading},
                       {GAME_STREAMING, BuildGame}}};
}

}  // namespace Trovenna
