#pragma once

namespace engine {
class Scenes;
}

namespace Trovenna {

/// All scenes of the game, by name. It starts with "SplashScene".
void DefineScenes(engine::Scenes& scenes);

}  // namespace Trovenna
