#include "core/LostAnswer.h"

#include "api/ReachSignals.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"

namespace Trovenna {

void ReadBalancesWhenReachable(const Callback<>& reachable) {
    auto& answered = Signals::Get<OnServerAnswered>();
    const auto listener = std::make_shared<ListenerId>();
    *listener = answered.AddListener(GameApp::Instance(), [=, &answered] {
        answered.RemoveListener(*listener);
        if (World::Current().scenes.Active().Name() != "Login") {
            GameApp::Instance()->LoadUserResource(true);
            GameApp::Instance()->GetUserToken();
        }
        reachable();
    });
    GameServerTime::Instance()->CheckServerConnection();  // the real-time connection goes on asking
}

}  // namespace Trovenna
