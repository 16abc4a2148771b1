#pragma once

#include <memory>

#include "engine/controls/Image.h"
#include "engine/objects/Scenes.h"

namespace Trovenna {
using namespace engine;

/// The bar of the loading scenes, which load another scene in their turn: the way back from a race without
/// GameApp, and the way into the broadcast view beside the main menu.
class PanelLoading : public Component {
public:
    static void LoadScene(const QString& name);
    static std::shared_ptr<SceneOperation> LoadSceneStreaming(const QString& name, LoadMode mode);

    /// A broadcast view that is still loading must go as soon as it has loaded.
    static inline bool AbortGameStream = false;

    void OnStarted() override;

private:
    Routine Load();

    Image img_process{this, "img_process"};

    static inline QString nextSceneName;
    static inline LoadMode loadSceneMode = LoadMode::Single;
};

}  // namespace Trovenna
