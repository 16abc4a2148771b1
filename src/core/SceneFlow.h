#pragma once

#include <QString>
#include <memory>

#include "core/Retry.h"
#include "engine/objects/Scenes.h"
#include "engine/time/Routine.h"

namespace Trovenna {
using namespace engine;

class GameApp;

/// Changes between the game's main scenes: tidies up what is left behind, reads what the next scene needs,
/// and covers the screen with the loading overlay meanwhile. Of several changes that overlap, the last one
/// wins.
class SceneFlow {
public:
    explicit SceneFlow(GameApp& app);

    /// To "Login" is the way to sign out. Returns at once.
    void Change(const QString& nextSceneName);
    /// A change that is under way ends here, with its cover and its offer to try again.
    void Stop();

    // The broadcast view, which is loaded beside the main menu.
    void LoadGameStream();
    void UnloadGameStream();
    static std::shared_ptr<SceneOperation> UnloadGameStreamingSceneAsync();

private:
    void GiveUp();
    void TidyUpForLogin();
    void LoadPlayer();
    void OnPlayer(int code, const QByteArray& body);
    void OnNoPlayer(bool isTold);
    void OnAdvertOver();
    Routine OfferToLoadPlayerAgain();
    void TakeOfferBack();
    void LoadScene();
    Routine ShowLoading();

    GameApp& m_app;
    QString m_sceneName;  ///< where the game is going
    int m_change = 0;     ///< answers to earlier changes are dropped
    Retry m_retry;
    TimerHandle m_patience;      ///< with the request for the player's record
    bool m_isOffering = false;   ///< to load that record again
    bool m_lacksPlayer = false;  ///< the request service has settled that request: the player knows why
    std::shared_ptr<SceneOperation> m_load;
    std::shared_ptr<SceneOperation> m_streamLoad, m_streamUnload;
    RoutineHandle m_loading;  ///< shows the load, or the offer to try again
};

}  // namespace Trovenna
