/*
 * Keeps the player's balances, follows transactions and sends the player back to sign in when the
 * session has ended. Answers from the server replace the stored balances and then signal the UI,
 * which reads the amounts from here. A change that no known payment explains is announced to the
 * player. Signing out drops the requests and the marks that belong to the account.
 */
#include "core/GameApp.h"

#include <QLocale>
#include <algorithm>
#include <array>

#include "api/AnswerData.h"
#include "api/GuildApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "api/ShopAPApiHelper.h"
#include "core/LoginInfoLoader.h"
#include "core/Messages.h"
#include "core/TNWeb3Wallet.h"
#include "core/login/LoginSignals.h"
#include "engine/Log.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"
#include "ui/FadeAnimation.h"
#include "ui/Uncovered.h"

namespace Trovenna {

namespace {

constexpr double LongestBackground = 480;  // seconds
constexpr double SecondsBetweenNotices = 3;

// The field to compare is given as a pointer to member, so one search serves both resources and
// tokens. The first match wins.
template <class Balances, class Type>
auto Find(const Balances& balances, Type type, const QString& code) {
    return std::find_if(balances.begin(), balances.end(),
                        [&](const auto& balance) { return balance.*type == code; });
}

// A code that isn't listed counts as 0, the same as an empty balance.
template <class Balances, class Type>
double Amount(const Balances& balances, Type type, const QString& code) {
    const auto balance = Find(balances, type, code);
    return balance == balances.end() ? 0 : balance->amount;
}

std::array<Store*, 2> Stores() {
    return {Device().preferences.get(), Device().secrets.get()};
}

Routine TellOfFullDisk() {
    co_await Wait::Frame();
    // Holds the notice back until the player is free, so that it doesn't cut into something else.
    co_await Wait::Until(IsPlayerFree);
    ShowTrouble("INFORMATION",
                "This device has no space left.\nYour sign-in and your settings can't be kept.");
}

}  // namespace

void GameApp::OnCreated() {
    DSingleton::OnCreated();
    // In every frame, because a machine that slept tells of its pause only when it is awake again.
    constexpr double Frame = 0.001;
    Every(Frame, [this] { _timePause = Device().time->SinceStart(); }, TimeKind::Real);

    Signals::Get<OnSigningOut>().AddListener(this, &GameApp::DropBalances);

    const auto noticeFullDisk = [this] {
        // Stops listening to both stores, so a failure of one also silences the other.
        for (Store* store : Stores()) store->failed.RemoveListener(this);  // once is enough
        StartRoutine(TellOfFullDisk());
    };
    for (Store* store : Stores()) store->failed.AddListener(this, noticeFullDisk);
    // Makes QLocale objects created without a locale format numbers the same way on every device.
    QLocale::setDefault(QLocale(QLocale::English, QLocale::UnitedStates));
    if (const NetworkManager* server = NetworkManager::Instance(); server && !IsDestroyed())
        TNWeb3Wallet::Init(server->WalletLink(), server->MetamaskUrl());
}

void GameApp::OnApplicationPause(bool paused) {
    // _timePause is the time of the last frame that ran. If that was at 1000 and the game returns
    // at 1481, the 481 seconds exceed the limit; exactly 480 don't.
    if (!paused && Device().time->SinceStart() - _timePause > LongestBackground) {
        Log::Line("[GameApp] Back to Login scene because game was interupted over 8 minutes");
        IsForceToLogIn = true;
        ChangeScene("Login");
    }
}

// Balances

/// After a refusal a change is announced, whoever asked.
void GameApp::LoadUserResource(bool needToCheckBalanceChanged, const Callback<>& known) {
    const auto ask = [this, mustCheck = needToCheckBalanceChanged](const RequestCallback& callback) mutable {
        // The first request uses the caller's wish. The exchange leaves true behind, so when the
        // same lambda asks again the comparison is made even if the caller didn't want it.
        _needToCheckBalanceChanged = std::exchange(mustCheck, true);
        MainMenuApiHelper::GetResource(callback);
    };
    // Returns false for any code but 200 and for a body that can't be read; the old balances then
    // stay as they are.
    const auto take = [this](int code, const QByteArray& body) {
        const auto balances = code == 200 ? DataIn<ResourceResponse>(body) : std::nullopt;
        if (balances) UpdateResources(balances->items);
        return balances.has_value();
    };
    m_resources.Begin(ask, take, known);
}

void GameApp::UpdateResources(const QList<ResourcesData>& items) {
    // Counts only types that are in both lists with different amounts. The first load, with
    // nothing stored yet, therefore announces nothing.
    const auto hasChanged = [&](const ResourcesData& old) {
        const auto now = Find(items, &ResourcesData::item_type, old.item_type);
        return now != items.end() && now->amount != old.amount;
    };
    // Must run before ResouceDatas is replaced, since it compares the old amounts with the new.
    // Stopping the earlier routine keeps two changes in a row from giving two messages.
    if (_needToCheckBalanceChanged && m_unreadPayments == 0 &&
        std::ranges::any_of(ResouceDatas, hasChanged)) {
        m_balanceNews.Stop();
        m_balanceNews = StartRoutine(TellThatBalanceChanged());
    }
    // Stored before the signals go out, so that listeners read the new amounts.
    ResouceDatas = items;
    Signals::Get<ReloadTopBar>().Dispatch();
    Signals::Get<UpdateInGameTokenUISignal>().Dispatch();
    Log::Line("Resources Updated");
    LoadDataComplete = true;
}

/// Who has just read that a payment failed would take a toast for nothing, and pay again.
Routine GameApp::TellThatBalanceChanged() {
    const QString news = "Your balance has changed.\nPlease check all your transactions.";
    const auto isInRace = [] { return World::Current().scenes.Active().Name() == "Game"; };
    if (isPaying()) co_await Wait::Until([this] { return !isPaying(); });  // it may come of that
    if (hasDoubts() && !isInRace()) {
        // The message of the failure waits for the overlay to go, and may be the slower one.
        co_await Wait::Until([] { return IsScreenUncovered() && !HasSessionNotice(); });
        // Asked again because a race may have begun during the wait; the news then comes as a
        // toast, which doesn't need an answer.
        if (!isInRace()) co_return ShowOutcome(news);
    }
    ShowToast(news);
}

// Drops news that is still waiting, as the payment may explain it. While m_unreadPayments is above
// 0, UpdateResources announces nothing, even if a repeated request asks for the comparison. It is
// a count and not a flag because payments can overlap.
void GameApp::OnPaid() {
    m_balanceNews.Stop();
    if (!hasDoubts()) return;  // nobody reads them but who has paid
    ++m_unreadPayments;
    LoadUserResource(false, {this, [this] { --m_unreadPayments; }});
}

// Works like LoadUserResource but compares nothing, so a change of tokens is never announced from
// here.
void GameApp::GetUserToken() {
    const auto take = [this](int code, const QByteArray& body) {
        const auto balances = code == 200 ? DataIn<UserTokensResponse>(body) : std::nullopt;
        if (!balances) return false;
        UserTokens = balances->tokens;
        Signals::Get<UpdateUserTokenUISignal>().Dispatch();
        return true;
    };
    m_tokens.Begin(MainMenuApiHelper::GetUserTokens, take);
}

void GameApp::ReadBalances(bool needToCheckBalanceChanged, const Callback<>& known) {
    LoadUserResource(needToCheckBalanceChanged, known);
    GetUserToken();
}

void GameApp::TryBalancesNow(const Callback<bool>& tried) {
    // Does nothing once the balances are known, and `tried` isn't called then.
    if (!m_resources.IsKnown()) m_resources.TryNow(tried);
}

void GameApp::CatchUpWithTransactions() {
    // Reads with the comparison on, so the player hears of it if the undecided transaction went
    // through after all.
    if (HasUndecidedTransaction) ReadBalances(true);
}

void GameApp::DropBalances() {
    m_resources.Drop();
    m_tokens.Drop();
    m_balanceNews.Stop();
    // A count left above 0 would keep UpdateResources from announcing changes to the next account.
    m_unreadPayments = 0;
    HasUndecidedTransaction = false;
}

double GameApp::GetResourcesAmount(const QString& itemType) const {
    return Amount(ResouceDatas, &ResourcesData::item_type, itemType);
}

double GameApp::GetTokenAmount(const QString& tokenType) const {
    return Amount(UserTokens, &UserTokenData::token_type, tokenType);
}

// Transactions

void GameApp::CheckNonce(const Callback<>& succeeded, const NoncePolling::Ended& ended) {
    CheckNonceAt(MainMenuApiHelper::CheckNone, succeeded, ended);
}

void GameApp::CheckNonceStable(const Callback<>& succeeded, const NoncePolling::Ended& ended) {
    CheckNonceAt(MainMenuApiHelper::CheckNonceCurrentFarm, succeeded, ended);
}

void GameApp::CheckNonceInShop(const Callback<>& succeeded, const NoncePolling::Ended& ended) {
    CheckNonceAt(ShopAPApiHelper::CheckNonce, succeeded, ended);
}

void GameApp::CheckNonceInGuild(const Callback<>& succeeded, const NoncePolling::Ended& ended) {
    CheckNonceAt(GuildApiHelper::CheckNonce, succeeded, ended);
}

void GameApp::CheckNonceGuildVaultDonation(const Callback<>& succeeded, const NoncePolling::Ended& ended) {
    CheckNonceAt(GuildApiHelper::PostGuildVaultCheckNonce, succeeded, ended);
}

// The five checks above differ only in their endpoint and share one m_noncePolling, which
// AbandonTransaction stops.
void GameApp::CheckNonceAt(NoncePolling::Endpoint endpoint, const Callback<>& succeeded,
                           const NoncePolling::Ended& ended, const Callback<>& released) {
    m_noncePolling.Start(std::move(endpoint), succeeded, ended, released);
}

// Ends both waits, for the wallet and for the server, before clearing the marks.
// HasUndecidedTransaction isn't touched here, so CatchUpWithTransactions can still read the
// balances later.
void GameApp::AbandonTransaction() {
    TNWeb3Wallet::StopAwait();
    m_noncePolling.Stop();
    HasTransactionInprogress = false;
    MetamaskTransactionResponse.clear();
}

// Signing in again

void GameApp::NoticeUserNeedToReLogin(bool isShowCancelBtn, int errorCode) {
    // The method is static and needs an existing GameApp.
    GameApp& app = *Instance();
    const double now = app.Clock().Now();
    // Several requests can fail at once but should give one notice: after one at 10 s, a call at
    // 11.5 s is ignored and one at 13 s goes through. A time of 0 means that none was shown yet.
    if (app._timeToShowNoticeLogin > 0 && now - app._timeToShowNoticeLogin < SecondsBetweenNotices) return;
    app._timeToShowNoticeLogin = now;
    // Done before the notice appears, so the stored sign-in is gone whatever the player answers.
    LoginInfoLoader::DeleteAll();

    // If the login scene is already active it isn't loaded again; its button is just enabled.
    const auto signIn = [] {
        if (World::Current().scenes.Active().Name() != "Login") Instance()->ChangeScene("Login");
        EnableLoginButton();
    };
    // Captures copies, because it may run after this method has returned.
    const auto show = [=] {
        ShowSignInNotice(errorCode == 403 ? "Your session has expired.\nPlease login again"
                                          : "Your account is currently logged into another device",
                         isShowCancelBtn, signIn);
    };
    if (FadeAnimation* overlay = FadeAnimation::Instance()) overlay->WaitingFadeOut({&app, show});
}

}  // namespace Trovenna
