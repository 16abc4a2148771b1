#pragma once

namespace engine {
class Scenes;
}

namespace Trovenna {

struct Screens;

Screens AllScreens();  ///< what all rooms offer together

/// All scenes of the game, by name. It starts with "SplashScene".
void DefineScenes(engine::Scenes& scenes);

}  // namespace Trovenna
