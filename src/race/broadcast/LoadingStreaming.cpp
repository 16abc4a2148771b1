/*
 * Leads from one race of a broadcast to the next on the whole screen: content on the first visit,
 * then the socket, then the race's scene. OnUpdate runs beside these steps and starts over when
 * the session ends or they take too long; in the home panel only its time limit applies.
 * OnConnected and Reload share m_isLeaving, so whichever comes first makes the one scene change.
 */
#include "race/broadcast/LoadingStreaming.h"

#include "api/SplashApiHelper.h"
#include "content/AssetBundleManager.h"
#include "core/GameServerTime.h"
#include "engine/data/Record.h"
#include "kit/GameConstant.h"
#include "race/broadcast/GameStreamingController.h"
#include "race/broadcast/StreamingManager.h"
#include "realtime/WebSocketComponent.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {
constexpr double LongestWaitForBundles = 15;  // seconds
}

void LoadingStreaming::OnStarted() {
    if (!GameStreamingController::HasWholeScreen()) return;
    GameServerTime::Instance()->SyncGameServerTime();  // the next race is chosen by it
    // The flag is set as it is read, so later visits go straight to Connect.
    std::exchange(StreamingManager::Instance()->HasDownloadAssetbundle, true) ? Connect() : RequestContent();
}

void LoadingStreaming::OnUpdate() {
    if (GameStreamingController::MustSignInAgain()) return Reload();
    _time += Clock().Delta();
    if (_time > GameConstant::MAX_TIME_CONNECTION && !_isLoadingAssetBundle) Reload();
}

void LoadingStreaming::RequestContent() {
    _isLoadingAssetBundle = true;
    RequestCallback callback(this, [this](bool, int status, const QByteArray& body) {
        if (status != 200) return Reload();
        StartRoutine(LoadBundles(body));
    });
    SplashApiHelper::GetAssetbundle("WINDOWS", callback.WhenEnded([this](RequestEnd end) {
        if (end != RequestEnd::Answered) Reload();
    }));
}

Routine LoadingStreaming::LoadBundles(QByteArray list) {
    const QList<AssetBundleRes> bundles = ReadRecord<GetAssetBundleResponse>(list).data;
    // Set before the loop, in case a bundle reports back while others are still being asked for.
    m_bundlesToCome = int(bundles.size());
    for (const AssetBundleRes& bundle : bundles)
        AssetBundleManager::Instance()->LoadAssetBundle(bundle, {this, [this] { --m_bundlesToCome; }});

    // Measured on _time, which OnUpdate advances: bundles begun at 4 s are waited for until about
    // 19 s at the latest, and then the connection goes ahead without the rest.
    const double end = _time + LongestWaitForBundles;
    co_await Wait::Until([this, end] { return m_bundlesToCome == 0 || _time >= end; });
    _isLoadingAssetBundle = false;
    Connect();
}

void LoadingStreaming::Connect() {
    WebSocketComponent& socket = *WebSocketComponent::Instance();
    if (socket.OnRunSocketJs({this, &LoadingStreaming::OnConnected})) return;
    // The loading scene that follows adds a new socket in its place.
    socket.Owner().Destroy();
    Reload();
}

void LoadingStreaming::OnConnected() {
    if (std::exchange(m_isLeaving, true)) return;
    UIFrameManager::Instance()->CloseAllWindow();  // nobody is there to confirm that the server had been away
    World::Current().scenes.Load(GameConstant::GameScene::GAME_STREAMING);
}

void LoadingStreaming::Reload() {
    if (!std::exchange(m_isLeaving, true)) GameStreamingController::Leave(GetScene());
}

}  // namespace Trovenna
