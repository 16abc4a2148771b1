/*
 * Runs inside a loading scene: the target's name and mode wait in static fields while that scene
 * opens, and its start sets off the real load. The target is held back until it is prepared and
 * the bar has been up for a second, then let in.
 */
#include "core/PanelLoading.h"

#include "base/Broadcast.h"
#include "core/SceneFlow.h"
#include "engine/World.h"

namespace Trovenna {

namespace {
constexpr double ShortestShowing = 1;  // seconds
}  // namespace

void PanelLoading::LoadScene(const QString& name) {
    nextSceneName = name;
    loadSceneMode = LoadMode::Single;
    World::Current().scenes.Load("Loading");
}

std::shared_ptr<SceneOperation> PanelLoading::LoadSceneStreaming(const QString& name, LoadMode mode) {
    nextSceneName = name;
    loadSceneMode = mode;
    AbortGameStream = false;
    return World::Current().scenes.Load("LoadingStreaming", mode);
}

void PanelLoading::OnStarted() {
    if (!nextSceneName.isEmpty()) StartRoutine(Load());
}

Routine PanelLoading::Load() {
    Scenes& scenes = World::Current().scenes;
    const auto load = scenes.Load(nextSceneName, loadSceneMode);
    load->HoldActivation();
    const double start = Clock().Now();
    do {
        // Measured against Prepared, so half of that fills half the bar and a prepared scene fills
        // it.
        img_process.SetFill(load->Progress() / SceneOperation::Prepared);
        co_await Wait::Frame();
        co_await Wait::Seconds(0.1);
    } while (load->Progress() < SceneOperation::Prepared || Clock().Now() - start <= ShortestShowing);
    load->AllowActivation();

    const auto isDone = [load] { return load->IsDone(); };
    co_await Wait::Until(isDone);  // the end, when the scene takes the place of this one
    if (!Broadcast::Is(Broadcast::InMenu)) co_return;
    // Read only now, as the view may have been given up while it was loading.
    if (AbortGameStream)
        SceneFlow::UnloadGameStreamingSceneAsync();
    else
        scenes.SetActive("GameStreaming");
    scenes.Unload("LoadingStreaming");
}

}  // namespace Trovenna
