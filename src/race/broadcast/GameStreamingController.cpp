/*
 * Tells how the broadcast is shown and moves it from scene to scene. An empty game token leads to
 * a new sign-in only on the whole screen; the home panel goes on to the loading scene.
 */
#include "race/broadcast/GameStreamingController.h"

#include "api/NetworkManager.h"
#include "engine/View.h"
#include "kit/GameConstant.h"

namespace Trovenna {

bool GameStreamingController::MustSignInAgain() {
    return HasWholeScreen() && NetworkManager::Instance()->GameToken().isEmpty();
}

Object& GameStreamingController::AddPicture(Scene& scene) {
    Object& picture = scene.Add("Picture");
    if (!HasWholeScreen()) picture.Add<View>("stage/SceneInset.qml");
    return picture;
}

void GameStreamingController::Leave(const Scene& scene) {
    Scenes& scenes = World::Current().scenes;
    const LoadMode mode = HasWholeScreen() ? LoadMode::Single : LoadMode::Additive;
    // An additive load leaves the other scenes in place, so this one has to be unloaded by name.
    if (mode == LoadMode::Additive) scenes.Unload(scene.Name());
    if (MustSignInAgain())
        scenes.Load(SignInScene);
    else
        scenes.Load(GameConstant::GameScene::LOADING_STREAMING, mode);
}

}  // namespace Trovenna
