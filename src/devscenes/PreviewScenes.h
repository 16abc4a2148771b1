#pragma once

#include <QStringList>

namespace engine {
class Scenes;
}

namespace Trovenna {

QStringList PreviewSceneNames();

/// The preview scenes, beside those of the game. Each can be the first one, and needs no sign-in.
void DefinePreviewScenes(engine::Scenes& scenes);

}  // namespace Trovenna
