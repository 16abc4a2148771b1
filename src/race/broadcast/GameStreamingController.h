#pragma once

#include "base/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// Where the broadcast is seen: on the whole screen, or inside the home panel. The first one of a run
/// decides.
class GameStreamingController : public DSingleton<GameStreamingController> {
public:
    explicit GameStreamingController(bool useRenderTexture) : _useRenderTexture(useRenderTexture) {}

    bool IsStreamAtHome() const { return _useRenderTexture; }
    static bool HasWholeScreen() { return Instance() && !Instance()->IsStreamAtHome(); }
    /// A broadcast on a screen of its own whose session has ended.
    static bool MustSignInAgain();

    static constexpr char SignInScene[] = "LoginStreaming";

    /// The root for all that a scene of the broadcast shows.
    static Object& AddPicture(Scene& scene);

    /// Leaves the broadcast's scene for "LoadingStreaming", which leads to the next race, or for a new
    /// sign-in.
    static void Leave(const Scene& scene);

private:
    bool _useRenderTexture;
};

}  // namespace Trovenna
