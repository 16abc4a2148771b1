#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "api/records/AccountRecords.h"
#include "base/DSingleton.h"
#include "base/GameBuildConfig.h"
#include "core/LastingReading.h"
#include "core/NoncePolling.h"
#include "core/SceneFlow.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
using namespace engine;

struct HorseDetailData;
struct RaceDetailData;

/// What the main menu opens when it starts.
enum class HomeAction { NONE, OPENRACE, RESULT, SCHEDULE, SPECIAL_RACE_DETAIL, SHOP, PROFILE };

/// The tabs of the special-race window.
enum class SpecialRaceScreen { NONE, STATUS, RACE, FARM, EVENT };
enum class SpecialRaceModeScreen { NONE, CURRENT, HISTORY };

/// A past event that is open inside the special-race window.
struct SpecialRaceSubTabData {
    SpecialRaceScreen _subSpecialRaceScreen = SpecialRaceScreen::NONE;    ///< the tab shown
    SpecialRaceScreen _specialRaceScreenOwner = SpecialRaceScreen::NONE;  ///< where it was opened from
};

/// The tabs of the item shop.
enum class ShopMenu { DEFAULT, HEAD, BODY, LEG, SKIN, ENERGY, DOPING };

/// The list of the player's horses, as they left it to look at one.
struct ProfileListState {
    int Page = 1;
    QString HorseSearch;
    int HorseRegionIndex = 0;
    int HorseStatusIndex = 0;
};

/// The balances have been read anew: top bar and balance labels show them.
struct ReloadTopBar : Signal<> {};
struct UpdateInGameTokenUISignal : Signal<> {};
struct UpdateUserTokenUISignal : Signal<> {};

/// What scenes and features share: who plays and what they own, and what one screen leaves for another. It
/// lives as long as the game does.
class GameApp : public DSingleton<GameApp> {
public:
    // The player. What isn't loaded yet is empty: a user has an id.
    Trovenna::UserInfomation UserInfomation;
    QList<ResourcesData> ResouceDatas;
    QList<UserTokenData> UserTokens;
    bool LoadDataComplete = true;  ///< off from a change to the main menu until the balances are there

    /// Both ask until the balances are there. `known` as in LastingReading.
    void LoadUserResource(bool needToCheckBalanceChanged, const Callback<>& known = {});
    void GetUserToken();
    /// Both at once, for something that may have changed them. `known` doesn't wait for the wallet's.
    void ReadBalances(bool needToCheckBalanceChanged, const Callback<>& known = {});
    void TryBalancesNow(const Callback<bool>& tried);  ///< as in LastingReading
    /// Set by who knows: whether the answer to something paid was lost, so that a change may come of that.
    std::function<bool()> hasDoubts = [] { return false; };
    std::function<bool()> isPaying = [] { return false; };  ///< whether such an answer is awaited
    /// Sees to it that they read how long to wait before they pay again. False where that is no news.
    std::function<bool(const Callback<>& onOK)> tellToWait = [](const Callback<>&) { return false; };
    /// The server has done what the player paid for: what changes by that is no news to them.
    void OnPaid();
    /// For a screen that opens and shows them: a transaction whose end isn't known may have changed them
    /// since.
    void CatchUpWithTransactions();
    double GetResourcesAmount(const QString& itemType) const;  ///< "ORVA_NEW", "TALIN_NEW" ...
    double GetTokenAmount(const QString& tokenType) const;     ///< "SEKO"

    // How they signed in.
    bool IsLoginViaWallet = false;  ///< only then transactions are offered
    QString UserAddress;            ///< the wallet that signed in during this run
    bool IsForceToLogIn = false;    ///< the login panel must say that the sign-in expired

    /// Tells the player to sign in again and forgets the saved sign-in. Of several calls within 3 seconds
    /// only the first one counts. 403 stands for an expired sign-in, 401 for one on another device.
    static void NoticeUserNeedToReLogin(bool isShowCancelBtn, int errorCode);

    // Scenes: see SceneFlow.
    void ChangeScene(const QString& nextSceneName) { m_sceneFlow.Change(nextSceneName); }
    void StopChangingScene() { m_sceneFlow.Stop(); }
    void LoadGameStream() { m_sceneFlow.LoadGameStream(); }
    void UnloadGameStream() { m_sceneFlow.UnloadGameStream(); }
    static auto UnloadGameStreamingSceneAsync() { return SceneFlow::UnloadGameStreamingSceneAsync(); }

    // Transactions: see NoncePolling.
    QString CurrentChainNonce;                ///< of the transaction on its way
    bool HasTransactionInprogress = false;    ///< the wallet has it and its result isn't known
    bool HasUndecidedTransaction = false;     ///< one has taken longer than its checks
    QStringList MetamaskTransactionResponse;  ///< the wallet's last answer

    /// Ask the server until the transaction has come to its end.
    void CheckNonce(const Callback<>& succeeded, const NoncePolling::Ended& ended = {});
    void CheckNonceStable(const Callback<>& succeeded, const NoncePolling::Ended& ended = {});
    void CheckNonceInShop(const Callback<>& succeeded, const NoncePolling::Ended& ended = {});
    void CheckNonceInGuild(const Callback<>& succeeded, const NoncePolling::Ended& ended = {});
    void CheckNonceGuildVaultDonation(const Callback<>& succeeded, const NoncePolling::Ended& ended = {});
    void CheckNonceAt(NoncePolling::Endpoint endpoint, const Callback<>& succeeded,
                      const NoncePolling::Ended& ended = {}, const Callback<>& released = {});
    void AbandonTransaction();  ///< nobody waits for it any more

    // What the next screen opens.
    Trovenna::HomeAction homeAction = Trovenna::HomeAction::NONE;
    ShopMenu ShopStartMenu = ShopMenu::DEFAULT;
    std::shared_ptr<HorseDetailData> PreloadedHorseDetail;  ///< for the profile scene
    std::optional<Trovenna::ProfileListState> ProfileListState;
    Trovenna::SpecialRaceScreen SpecialRaceScreen = Trovenna::SpecialRaceScreen::STATUS;
    Trovenna::SpecialRaceModeScreen SpecialRaceModeScreen = Trovenna::SpecialRaceModeScreen::CURRENT;
    std::optional<Trovenna::SpecialRaceSubTabData> SpecialRaceSubTabData;
    bool SpecialRaceIsShowRaceDetail = true;

    // The race list and the race chosen from it.
    ParameterTable Param;
    QString RACESTATUS;   ///< "OPEN", "SCHEDULING" ...
    QString TitleStatus;  ///< "OPEN RACES", "NEXT RACES" ...
    std::shared_ptr<RaceDetailData> CurrentRaceDetailData;
    /// Opens the list that the player came to this race by, as they left it. Empty for who came by none.
    std::function<void()> BackToRaceList;
    bool RaceDetalShowing = false;
    QString RacePassword;

    // Maintenance.
    Trovenna::MaintenanceDtoRes MaintenanceDtoRes;
    bool IsMaintenance = false;

    /// The partner advert page must sign out too; it clears this.
    bool PendingLumacastLogout = false;

    static const VersionConfig& VersionCode() { return GameBuildConfig::instance().version; }

    void OnCreated() override;
    void OnApplicationPause(bool paused) override;

private:
    void UpdateResources(const QList<ResourcesData>& items);
    Routine TellThatBalanceChanged();
    void DropBalances();

    SceneFlow m_sceneFlow{*this};
    NoncePolling m_noncePolling{*this};
    LastingReading m_resources{*this};
    LastingReading m_tokens{*this};
    RoutineHandle m_balanceNews;
    bool _needToCheckBalanceChanged = true;
    int m_unreadPayments = 0;  ///< the balances haven't been asked for and told since
    double _timePause = 0;
    double _timeToShowNoticeLogin = 0;  ///< game time of the last notice
};

}  // namespace Trovenna
