/*
 * Waits for the next sign that the server answers, then starts reading the balances and runs the
 * callbacks once. In the Login scene there is nothing to read, so `known` directly follows
 * `reachable`.
 */
#include "core/LostAnswer.h"

#include "api/ReachSignals.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"

namespace Trovenna {

void ReadBalancesWhenReachable(const Callback<>& reachable, const Callback<>& known) {
    auto& answered = Signals::Get<OnServerAnswered>();
    // AddListener returns the id only after the lambda has been made, so the lambda shares a
    // pointer to it; a captured copy would still be unset.
    const auto listener = std::make_shared<ListenerId>();
    *listener = answered.AddListener(GameApp::Instance(), [=, &answered] {
        answered.RemoveListener(*listener);
        const bool isSignedIn = World::Current().scenes.Active().Name() != "Login";
        if (isSignedIn) {
            GameApp::Instance()->LoadUserResource(true, known);
            GameApp::Instance()->GetUserToken();
        }
        reachable();
        if (!isSignedIn) known();
    });
    GameServerTime::Instance()->CheckServerConnection();  // the real-time connection goes on asking
}

}  // namespace Trovenna
