/*
 * Carries the game from one scene to the next. A change first cancels whatever the last one left
 * running, then loads the target at once or, for the main menu, fetches the player's record first.
 * The target is held back until the progress overlay has been up long enough. If the record
 * doesn't come, the player is offered another try or the login, until a scene change or a late
 * record takes the offer back. The broadcast view loads and unloads beside all this.
 */
#include "core/SceneFlow.h"

#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "core/Messages.h"
#include "core/PanelLoading.h"
#include "core/login/LoginSignals.h"
#include "engine/Log.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"
#include "ui/FadeAnimation.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {

constexpr double ShortestLoading = 1;  // seconds, so that the progress bar can be read
constexpr double LongestWaitForPlayer = 30;

bool IsActive(const QString& scene) {
    return World::Current().scenes.Active().Name() == scene;
}

bool IsUnderWay(const std::shared_ptr<SceneOperation>& operation) {
    return operation && !operation->IsDone();
}

}  // namespace

SceneFlow::SceneFlow(GameApp& app) : m_app(app), m_retry(app) {
    Signals::Get<OnDailyAdOver>().AddListener(&app, [this] { OnAdvertOver(); });
}

void SceneFlow::GiveUp() {
    // Requests remember the number they started with, so a late answer to an abandoned change is
    // dropped.
    ++m_change;
    m_lacksPlayer = false;
    m_patience.Stop();
    m_retry.Reset();
    TakeOfferBack();
    m_loading.Stop();
    if (m_load) m_load->Cancel();
}

void SceneFlow::Stop() {
    GiveUp();
    if (FadeAnimation* cover = FadeAnimation::Instance(); cover && !cover->IsIdle()) cover->FadeOutThen({});
}

void SceneFlow::Change(const QString& nextSceneName) {
    GiveUp();
    m_sceneName = nextSceneName;

    if (nextSceneName == "Login") TidyUpForLogin();
    GameServerTime* clock = GameServerTime::Instance();
    if (clock && !NetworkManager::Instance()->GameToken().isEmpty()) clock->SyncGameServerTime();
    // Comes after the clock, which is synchronised only while there is a token: cleared earlier,
    // the way to Login would skip that.
    if (nextSceneName == "Login") NetworkManager::Instance()->InitSignInfo({});

    if (nextSceneName == "MainMenu") {
        m_app.LoadDataComplete = false;
        return LoadPlayer();
    }
    if (nextSceneName == "Game") {
        World::Current().mainThread.Clear();
        UnloadGameStream();
    }
    LoadScene();
}

void SceneFlow::TidyUpForLogin() {
    m_app.PendingLumacastLogout = true;
    m_app.ProfileListState.reset();
    m_app.homeAction = HomeAction::NONE;
    m_app.AbandonTransaction();
    Signals::Get<OnCloseAdvertPages>().Dispatch();
    Signals::Get<OnSigningOut>().Dispatch();
    UIFrameManager* windows = UIFrameManager::Instance();
    if (windows && !IsActive("SplashScene")) windows->CloseAllWindow();
}

/// The main menu shows the player, so their record comes before the scene.
void SceneFlow::LoadPlayer() {
    RequestCallback callback(&m_app,
                             [this](bool, int code, const QByteArray& body) { OnPlayer(code, body); });
    callback.While([this, change = m_change] { return change == m_change; });
    callback.WhenEnded([this](RequestEnd end) {
        if (end != RequestEnd::Answered) OnNoPlayer(end == RequestEnd::Settled);
    });
    MainMenuApiHelper::GetUserInfo(callback, true);
    // Each retry passes here and gets its own 30 seconds. The timer doesn't cancel the request, so
    // a later answer still reaches OnPlayer() and takes the offer back.
    m_patience.Stop();
    m_patience = m_app.After(LongestWaitForPlayer, [this] { OnNoPlayer(false); });  // it may still come
}

void SceneFlow::OnPlayer(int code, const QByteArray& body) {
    m_patience.Stop();
    UserInfomationResponse answer;
    if (code != 200 || !TryReadRecord(body, answer) || answer.data.id == 0) {
        // After an unusable answer the record is asked for again in 1, 2, 4 and 8 seconds; the
        // fifth such answer makes the offer. While the offer stands, nothing is repeated by
        // itself.
        if (!m_isOffering && !m_retry.Again([this] { LoadPlayer(); })) OnNoPlayer(false);
        return;
    }
    TakeOfferBack();
    if (answer.data.id != m_app.UserInfomation.id) {  // what somebody else had is no measure
        m_app.ResouceDatas.clear();
        m_app.UserTokens.clear();
    }
    m_app.UserInfomation = answer.data;
    m_app.LoadUserResource(true);
    m_app.GetUserToken();
    LoadScene();
}

void SceneFlow::OnNoPlayer(bool isTold) {
    m_patience.Stop();
    // Set only when the player was already told why, as with a demanded advert; OnAdvertOver()
    // then starts the change anew.
    m_lacksPlayer = isTold;
    FadeAnimation::Instance()->FadeOutThen({});
    EnableLoginButton();
    // On Login, a player who has been told can use the button again, so they get no offer.
    if (m_isOffering || (isTold && IsActive("Login"))) return;
    m_isOffering = true;
    // m_loading holds either the offer or ShowLoading(), and m_isOffering tells which.
    m_loading = m_app.StartRoutine(OfferToLoadPlayerAgain());
}

void SceneFlow::TakeOfferBack() {
    if (!std::exchange(m_isOffering, false)) return;
    // Stopped before the windows close, or the routine would find the player free and open the
    // offer again.
    m_loading.Stop();
    UIFrameManager::Instance()->CloseAllWindow();
}

void SceneFlow::OnAdvertOver() {
    if (m_lacksPlayer) Change("MainMenu");
}

/// Whatever else the player is told first, and whatever takes the offer's place: it stands until a scene
/// change.
Routine SceneFlow::OfferToLoadPlayerAgain() {
    while (true) {
        co_await Wait::Until(IsPlayerFree);
        OfferToTryAgain("Your data could not be loaded.\nPlease try again.",
                        {&m_app, [this] { Change("MainMenu"); }}, {&m_app, [this] { Change("Login"); }});
        co_await Wait::Frame();
    }
}

void SceneFlow::LoadScene() {
    m_load = World::Current().scenes.Load(m_sceneName);
    m_load->HoldActivation();
    m_loading = m_app.StartRoutine(ShowLoading());
}

Routine SceneFlow::ShowLoading() {
    FadeAnimation& overlay = *FadeAnimation::Instance();
    const bool toRace = m_sceneName == "Game";
    // Taken before the wait for the old cover, so that wait counts towards the shortest loading
    // time.
    const double start = m_app.Clock().Now();
    while (overlay.Fading()) co_await Wait::Frame();  // the cover of a request that was answered quickly
    overlay.OnFadeIn({}, ShowIconType::ProgressBar, toRace);

    // Even a scene that is prepared at once waits here until a second has passed since the start,
    // then half a second with a full bar, so it is activated after 1.5 seconds at the earliest.
    do {
        overlay.OnLoadingBar(m_load->Progress(), true);
        co_await Wait::Frame();
        co_await Wait::Seconds(0.1);
    } while (m_load->Progress() < SceneOperation::Prepared || m_app.Clock().Now() - start <= ShortestLoading);

    overlay.OnLoadingBar(1, true);
    co_await Wait::Seconds(0.5);
    m_load->AllowActivation();
    co_await Wait::Seconds(0.5);
    co_await Wait::Until([this] { return m_load->IsDone(); });
    if (!toRace) overlay.WaitingFadeOut();  // the race takes it down itself
}

void SceneFlow::LoadGameStream() {
    const Scenes& scenes = World::Current().scenes;
    const bool isComing = IsUnderWay(m_streamLoad) || scenes.IsLoaded("LoadingStreaming");
    // A loaded view that is already being unloaded doesn't count, so a new one is loaded.
    const bool isStaying = scenes.IsLoaded("GameStreaming") && !IsUnderWay(m_streamUnload);
    // Takes back an abort from UnloadGameStream(), so a view that is still loading stays and no
    // second one is needed.
    PanelLoading::AbortGameStream = false;
    if (!isComing && !isStaying)
        m_streamLoad = PanelLoading::LoadSceneStreaming("GameStreaming", LoadMode::Additive);
}

void SceneFlow::UnloadGameStream() {
    PanelLoading::AbortGameStream = !IsActive("GameStreaming");  // one that is still loading removes itself
    if (!PanelLoading::AbortGameStream) m_streamUnload = UnloadGameStreamingSceneAsync();
}

std::shared_ptr<SceneOperation> SceneFlow::UnloadGameStreamingSceneAsync() {
    Log::Line("GameApp => UnloadGameStreamingSceneAsync");
    return World::Current().scenes.Unload("GameStreaming");
}

}  // namespace Trovenna
