/*
 * Decides whether today's advert is due, shows it and records that the day is done.
 * CheckAndShowDailyAd asks the server and either opens the popup or marks the day;
 * ForceShowDailyAd skips the question. Both ways of showing it wait until the screen is uncovered.
 * The popup reports back through its callbacks, and the normal endings come together in
 * MarkAsWatched, which announces OnDailyAdOver. The last date and game token keep the question
 * from being repeated for the same day and sign-in.
 */
#include "messaging/adverts/DailyAdManager.h"

#include "api/LumacastApiHelper.h"
#include "api/NetworkManager.h"
#include "api/records/AdvertRecords.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "routes/MessagingRoutes.h"
#include "routes/SessionSignals.h"
#include "ui/UIFrameManager.h"
#include "ui/Uncovered.h"

namespace Trovenna {

namespace {

namespace GameScene = GameConstant::GameScene;

QDate Today() {
    return QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds(), Qt::UTC).date();
}

/// Also while the home panel's broadcast is the active scene.
bool IsInMainMenu() {
    return World::Current().scenes.IsLoaded(GameScene::HOME);
}

bool IsOnTheWayIn() {
    const Scenes& scenes = World::Current().scenes;
    return scenes.IsLoaded(GameScene::SPLASH_SCENE) || scenes.IsLoaded(GameScene::LOGIN);
}

/// Where a window hides the home panel there is no broadcast, and the panel loads it when it is back.
void ReloadGameStream() {
    if (!IsInMainMenu() || !World::Current().scenes.IsLoaded(GameScene::GAME_STREAMING)) return;
    GameApp::Instance()->UnloadGameStream();
    GameApp::Instance()->LoadGameStream();
}

}  // namespace

void DailyAdManager::OnCreated() {
    DSingleton::OnCreated();
    Signals::Get<OnDailyAdDemanded>().AddListener(this, &DailyAdManager::ForceShowDailyAd);
    Signals::Get<OnSigningOut>().AddListener(this, &DailyAdManager::ResetOnLogout);
}

// Whether it is due

void DailyAdManager::CheckAndShowDailyAd() {
    const NetworkManager* server = NetworkManager::Instance();
    if (IsChecking() || !IsInMainMenu() || !server || server->GameToken().isEmpty()) return;
    // Ends an earlier wait for the network, so that no more than one is pending.
    m_networkWait.Stop();
    if (!Device().phone->IsOnline()) {
        m_networkWait = StartRoutine(WaitForNetwork());
        return;
    }
    // Another game token means another sign-in, for which the remembered day doesn't count.
    if (!_lastCheckedGameToken.isEmpty() && _lastCheckedGameToken != server->GameToken()) ForgetTheDay();
    if (_lastCheckedDate == Today()) return;

    _lastCheckedGameToken = server->GameToken();
    const auto decide = [this](const DailyTrackViewResponse& day) {
        if (day.daily_ad_enabled && !day.is_watched)
            ShowMandatoryAdPopup();
        else
            MarkAsWatched();
    };
    // Failure counts as watched too, so a broken check doesn't hold the player up.
    LumacastApiHelper::GetTrackView(m_check.Into(Reading::Silent, decide, [this] { MarkAsWatched(); }));
}

Routine DailyAdManager::WaitForNetwork() {
    while (!Device().phone->IsOnline()) co_await Wait::RealSeconds(1);
    // Emptied first, because CheckAndShowDailyAd stops whatever this handle holds, and that would
    // be this very routine.
    m_networkWait = {};
    CheckAndShowDailyAd();
}

// Checks again when the day has changed, for example watched on Monday and back on Tuesday, or
// when the last advert was passed over. The day must be forgotten first, or the check would stop
// at the date it finds. Without a remembered day or a bypass nothing happens.
void DailyAdManager::OnApplicationFocus() {
    const bool isNewDay = HasWatchedDailyAd() && _lastCheckedDate != Today();
    if (!isNewDay && !_bypassedThisSession) return;
    ForgetTheDay();
    CheckAndShowDailyAd();
}

void DailyAdManager::ForceShowDailyAd() {
    ForgetTheDay();
    // On the way in, the first call sets the flag and shows the advert; a second one finds it set
    // and sends the player back to the login. Elsewhere the flag is neither read nor changed.
    if (!IsOnTheWayIn() || !std::exchange(m_hasHeldUpEntry, true)) return ShowMandatoryAdPopup();
    ShowTrouble("Information", "Today's advertisement hasn't been counted.\nPlease sign in again.",
                [] { GameApp::Instance()->ChangeScene(GameScene::LOGIN); });
}

void DailyAdManager::ResetOnLogout() {
    ForgetTheDay();
    _lastCheckedGameToken.clear();
    m_hasHeldUpEntry = false;
    m_networkWait.Stop();
    m_fadeWait.Stop();
}

// Leaves the token alone: only signing out clears that. A check under way is dropped with the day
// it was about.
void DailyAdManager::ForgetTheDay() {
    _lastCheckedDate = {};
    _bypassedThisSession = false;
    m_check.Drop();
}

// Also runs when no advert was needed, so whoever waits for OnDailyAdOver hears of that as well.
void DailyAdManager::MarkAsWatched() {
    _lastCheckedDate = Today();
    Signals::Get<OnDailyAdOver>().Dispatch();
}

// Showing it

void DailyAdManager::ShowMandatoryAdPopup() {
    // A newer request replaces one that still waits for the screen.
    m_fadeWait.Stop();
    m_fadeWait = StartRoutine(WaitForOverlay());
}

Routine DailyAdManager::WaitForOverlay() {
    if (!IsScreenUncovered()) {
        co_await Wait::Until(IsScreenUncovered);
        // The player may have gone elsewhere during the wait, and then the advert is given up.
        if (!IsInMainMenu() && !IsOnTheWayIn()) co_return;
    }
    OpenAdPopup();
}

void DailyAdManager::OpenAdPopup() {
    auto advert = std::make_shared<LumacastAdPopupProperties>();
    advert->Type = "required";
    advert->ShowCloseBtn = false;
    advert->Title = "Daily Advertisement";
    advert->OnAdCompleted = {this, &DailyAdManager::OnAdCompleted};
    // Leaving the advert counts for the day as well, but without telling the server that it was
    // watched.
    advert->OnClose = {this, &DailyAdManager::MarkAsWatched};

    // The server's warning comes at the same moment, and only once: it stays for afterwards.
    const bool isWarned = UIFrameManager::Instance()->IsOpen(ScreenIds::WarningPopup);
    // An advert that is still open is closed first, so the new one starts with its own properties.
    ClosePopup(ScreenIds::LumacastAdPopup);
    OpenPopup(ScreenIds::LumacastAdPopup, advert, isWarned ? Opening::Over : Opening::InPlace);
}

void DailyAdManager::OnAdCompleted(bool bypassed) {
    // After a bypass the server isn't told and the stream isn't reloaded. The flag makes the next
    // return to the game check again.
    _bypassedThisSession = bypassed;
    if (bypassed) return MarkAsWatched();

    const bool isHoldingUpEntry = IsOnTheWayIn();  // then nobody presses anything until it goes on
    if (isHoldingUpEntry) FadeAnimation::Instance()->OnFadeIn();
    RequestCallback anyAnswer(this, [](bool, int, const QByteArray&) {});
    // The day is marked when the request ends, whatever the answer. The token is captured because
    // the player may sign out meanwhile: the tokens then differ, and the old advert doesn't count
    // for the next sign-in. On the way in, the mark waits for the fade-out instead.
    LumacastApiHelper::UpdateAdRequired(
        anyAnswer.WhenEnded([=, this, token = _lastCheckedGameToken](RequestEnd) {
            if (isHoldingUpEntry)
                FadeAnimation::Instance()->FadeOutThen({this, &DailyAdManager::MarkAsWatched});
            else if (token == _lastCheckedGameToken)
                MarkAsWatched();
        }));
    ReloadGameStream();
}

}  // namespace Trovenna
