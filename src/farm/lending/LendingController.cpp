/*
 * Sends lending requests to the server and turns the answers into windows, lists or refusals.
 * Lists go through RequestPage, while a single horse goes through Fetch, which hands the contract
 * to a router that picks the window by status, tab and player. Deals start from the steps of About
 * and run in m_deal, or in m_transfer where the wallet takes part. The routers and the way back to
 * a list read _currentLendingScreen, so the tab has to be set before a horse is opened.
 */
#include "farm/lending/LendingController.h"

#include "api/MainMenuApiHelper.h"
#include "api/WebRequestManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/GameConstant.h"
#include "kit/deeds/OpenDeeds.h"
#include "ui/FadeAnimation.h"
#include "ui/UIFrameManager.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

namespace {

constexpr char NotForRent[] = "This horse is not available for renting.";
constexpr char InactiveHorseMark[] = "not active";

void ShowLendingPage(const LendingData& page) {
    LendingWindowProperties list;
    list.Data = page;
    Show<OnShowLendingWindow>(list);
}

/// Two players may have one name.
bool IsRentedByPlayer(const LendingInfo& contract) {
    return contract.renter.id == GameApp::Instance()->UserInfomation.id;
}

void CloseLendingWindows() {
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
}

}  // namespace

void LendingController::CatchUpWithRentals() {
    GameApp& app = *GameApp::Instance();
    // An undecided transaction comes first: catching up with it takes the place of the plain
    // reload.
    if (app.HasUndecidedTransaction) return app.CatchUpWithTransactions();
    app.LoadUserResource(OpenDeeds::Instance().HasDoubts());
}

// The lists

ParameterTable LendingController::FirstQuery(LendingScreen tab, int page) {
    // The market starts with the latest lending date, the other tabs with the lowest horse id.
    return {{"limit", 50},
            {"page", page},
            {"sort", tab == LendingScreen::MARKET ? "lending_date-desc" : "horse_id-asc"}};
}

void LendingController::BeginTab(LendingScreen tab) {
    // Without this, a page asked for under the old tab could still arrive and be shown under the
    // new one.
    m_page.Drop();
    _currentLendingScreen = tab;
}

void LendingController::RequestPage(LendingScreen tab, const ParameterTable& query,
                                    const CallbackFor<LendingResponse>& answer) {
    // Set before the request goes out, because a horse tapped in this list is routed by it.
    _currentLendingScreen = tab;
    CatchUpWithRentals();
    switch (tab) {
        case LendingScreen::MARKET:
            return MainMenuApiHelper::GetMarket(query, answer);
        case LendingScreen::MY_ASSET:
            return MainMenuApiHelper::GetMyAsset(query, answer);
        case LendingScreen::MY_BORROW:
            return MainMenuApiHelper::GetMyBorrow(query, answer);
        case LendingScreen::MY_LENDING:
            return MainMenuApiHelper::GetMyLending(query, answer);
        case LendingScreen::NONE:
            // No request goes out here, so the answer is ended by hand; otherwise its owner would
            // never hear that the loading is over.
            return answer.End(RequestEnd::Settled);
    }
}

void LendingController::GetProfitActive(const ParameterTable& query,
                                        const CallbackFor<LendingProfitRespone>& answer) {
    MainMenuApiHelper::OnGetProfitActive(query, answer);
}

void LendingController::GetProfitHistory(const ParameterTable& query,
                                         const CallbackFor<LendingProfitRespone>& answer) {
    MainMenuApiHelper::OnGetProfitHistory(query, answer);
}

void LendingController::GetLendingByType(LendingScreen type, const ParameterTable& param,
                                         const PageCallback& callback) {
    const auto take = [callback](const LendingData& page) { callback(page); };
    // The answer is bound to m_page, which is what lets BeginTab drop it.
    RequestPage(type, param, m_page.Into(Reading::Covered, take));
}

void LendingController::GetMarket(int page, const PageCallback& callback) {
    GetLendingByType(LendingScreen::MARKET, FirstQuery(LendingScreen::MARKET, page), callback);
}

void LendingController::GetMyBorrow(int page, const PageCallback& callback) {
    GetLendingByType(LendingScreen::MY_BORROW, FirstQuery(LendingScreen::MY_BORROW, page), callback);
}

void LendingController::ReturnToList(LendingScreen tab) {
    CloseLendingWindows();
    // The query starts at page 1, whatever page the player had reached.
    GetLendingByType(tab, FirstQuery(tab), {this, ShowLendingPage});
}

// One horse

void LendingController::GetLendingHorseDetailByToken(int horseId, bool isBackToFarm) {
    // On the way back to the farm the router is OpenFarm itself, so neither status nor tab is
    // consulted.
    if (isBackToFarm)
        Fetch(horseId, std::bind_front(&LendingController::OpenFarm, this), "Cancel successfully!");
    else
        Fetch(horseId, std::bind_front(&LendingController::RouteFromList, this));
}

void LendingController::FetchAgain(int horseId, const QString& toast) {
    Fetch(horseId, std::bind_front(&LendingController::RouteAgain, this), toast);
}

/// Of several requests the latest opens its horse. The toast tells of a deal that is done, so it comes
/// whatever becomes of this request.
void LendingController::Fetch(int horseId, const Router& route, const QString& toast) {
    // Each ending of the request calls this, and without a toast it does nothing. A toast waits
    // for the fade-out before it is shown.
    const auto tell = [this, toast] {
        if (!toast.isEmpty()) FadeAnimation::Instance()->FadeOutThen({this, [toast] { ShowToast(toast); }});
    };
    // The watch starts with the request, not with the answer. If it no longer holds when the
    // answer comes, neither the refusal nor the list gets in the player's way.
    const auto leave = [this, isHere = ScreenMoves::Watch()](const QByteArray& answer) {
        if (isHere()) ShowRefusal(answer, {this, [this] { ReturnToList(_currentLendingScreen); }});
    };
    const auto open = [=, this, isHere = ScreenMoves::Watch()](const QByteArray& answer) {
        // A contract whose horse id differs from the one asked for is never routed; it ends as a
        // refusal with an empty body.
        const LendingDetailData detail = ReadRecord<LendingDetailResponse>(answer).data;
        if (!isHere())
            Signals::Get<OnContractInDoubt>().Dispatch(detail);  // only a notice may lie over the old one
        else if (detail.horse.id == horseId)
            route(detail);
        else
            leave({});
        tell();
    };
    // Each fetch keeps its own number and compares it with the counter later. If horse 7 is fetch
    // 3 and horse 9 then becomes fetch 4, the answer for horse 7 finds 3 against 4 and opens
    // nothing; at most its toast is shown.
    const auto isLatest = [this, fetch = ++m_fetches] { return fetch == m_fetches; };
    const auto take = [=](bool, int code, const QByteArray& answer) {
        if (!isLatest()) return tell();
        FadeAnimation::Instance()->FadeOutThen({});
        if (code == 200) return open(answer);
        tell();
        leave(answer);
    };
    RequestCallback callback(this, take);
    // Just a fetch without a toast is tied to being the latest. One with a toast has to live on to
    // its end, or a finished deal would go untold.
    if (toast.isEmpty()) callback.While(isLatest);
    // Answered requests are dealt with in take. Other ends get their toast here, and an Unnoticed
    // one also shows a refusal with an empty body.
    callback.WhenEnded([tell](RequestEnd end) {
        if (end != RequestEnd::Answered) tell();
        if (end == RequestEnd::Unnoticed) ShowRefusal({});
    });
    MainMenuApiHelper::GetLendingHorseDetailByToken(
        horseId, WebRequestManager::Instance()->rules->CoverScreen(callback));
}

void LendingController::RouteFromList(const LendingDetailData& detail) {
    using enum LendingScreen;
    const LendingInfo& info = detail.lending_info;
    const LendingScreen tab = _currentLendingScreen;
    // The status is looked at before the tab. An available horse opens the farm window from every
    // tab, while one in the farm does so just from MY_ASSET; MARKET and MY_BORROW turn the player
    // away.
    if (info.lending_status == GameConstant::STATUS_AVAILABLE) return OpenFarm(detail);
    if (info.lending_status == GameConstant::STATUS_IN_FARM) {
        if (tab == MY_ASSET) OpenFarm(detail);
        if (tab == MARKET) TurnAway(NotForRent, tab);
        if (tab == MY_BORROW) TurnAway("This horse is not available.", tab);
        return;
    }
    // A borrowed horse on the market is refused to outsiders alone. Its owner and its renter go on
    // to the contract.
    const bool isParty = info.is_owner || IsRentedByPlayer(info);
    if (info.lending_status == GameConstant::STATUS_BORROWED && tab == MARKET && !isParty)
        return TurnAway(NotForRent, tab);
    OpenDetail(detail);
}

void LendingController::RouteAgain(const LendingDetailData& detail) {
    const LendingInfo& info = detail.lending_info;
    // Caught before RouteFromList, which would turn even the owner away from a horse in the farm
    // when the tab is MARKET or MY_BORROW.
    const bool isOwnInFarm = info.is_owner && info.lending_status == GameConstant::STATUS_IN_FARM;
    if (isOwnInFarm)
        OpenFarm(detail);
    else
        RouteFromList(detail);
}

void LendingController::OpenDetail(const LendingDetailData& detail) const {
    // Built before the windows close, while a detail that belongs to one of them is still certain
    // to exist.
    const LendingDetailProperties properties(_currentLendingScreen, detail);
    CloseLendingWindows();
    Show<OnShowLendingDetailWindow>(properties);
}

void LendingController::OpenFarm(const LendingDetailData& detail) {
    CloseLendingWindows();
    Show<OnShowLendingInFarmWindow>({_currentLendingScreen, detail});
}

void LendingController::TurnAway(const QString& message, LendingScreen tab) {
    // The message is written in the form of a server answer, so ShowRefusal can take it like a
    // real one. The list is opened by the callback, not at once.
    ShowRefusal(WriteRecord(MessageResponse{.message = message}), {this, [this, tab] { ReturnToList(tab); }});
}

// Deals

Action::Steps LendingController::About(const QString& deed, int horseId) {
    // Shared by both callbacks: keep overwrites it whenever the contract is read, and known passes
    // on the last one read. The shared pointer keeps it alive after this method returns, for as
    // long as the steps are held.
    const auto latest = std::make_shared<LendingDetailData>();
    const auto keep = [latest](const LendingDetailData& detail) {
        *latest = detail;
        Signals::Get<OnContractRead>().Dispatch(detail);
    };
    const Truth contract(this, std::bind_front(MainMenuApiHelper::GetLendingHorseDetailByToken, horseId),
                         keep);
    // Just the common part is filled in. The caller still adds send and done, and what it needs
    // for a refusal, a failure or the wallet.
    return {.deed = {deed, horseId, contract},
            .known = [latest] { Signals::Get<OnContractInDoubt>().Dispatch(*latest); }};
}

/// The request names no price, so the terms are read once more: new ones close the question about the old.
void LendingController::BorrowHorse(int horseID, int day) {
    const auto rentIfUnchanged = [=, this](const QByteArray& answer) {
        const auto contract = DataIn<LendingDetailResponse>(answer);
        // Without a readable contract nothing is rented.
        if (!contract) return ShowRefusal({});
        // Dispatched before the popup is looked at, so that listeners have had their chance to
        // close it. In the other order the rental could go out under terms that the player hasn't
        // seen.
        Signals::Get<OnContractRead>().Dispatch(*contract);
        if (UIFrameManager::Instance()->IsOpen(ScreenIds::LendingBorrowPopup)) return Rent(horseID, day);
        // The popup is gone. A horse that is no longer on offer goes to OnTaken, since its renter
        // may be this very player; for one still on offer a notice is enough.
        if (contract->lending_info.lending_status != GameConstant::STATUS_LENDING)
            return OnTaken(*contract, NotForRent);
        ShowMessage("Information", "The terms of this offer have changed.");
    };
    // The check names the rental, although the first request merely reads: if the rental may not
    // begin, the terms aren't read either.
    if (m_deal.MayBegin({"rent", horseID}))
        m_deal.Run({.deed = Deed::Asking("read terms", horseID),
                    .ask = std::bind_front(MainMenuApiHelper::GetLendingHorseDetailByToken, horseID),
                    .done = rentIfUnchanged});
}

void LendingController::Rent(int horseID, int day) {
    const auto refused = [=, this](const QByteArray& answer) {
        ClosePopup(ScreenIds::LendingBorrowPopup);
        if (m_deal.Status() == 500) return ShowRefusal(answer);  // the offer may stand
        const QString reason = ServerMessage(answer);
        // The server's own words are shown just where they contain the mark; any other reason
        // becomes NotForRent.
        const QString message = reason.contains(InactiveHorseMark) ? reason : NotForRent;
        // The fresh contract goes to OnTaken instead of a window router, because a refused rental
        // may already belong to the player, and the contract tells who the renter is.
        Fetch(horseID, [=, this](const LendingDetailData& contract) { OnTaken(contract, message); });
    };
    Action::Steps steps = About("rent", horseID);
    steps.send = std::bind_front(MainMenuApiHelper::RentHorse, horseID, ParameterTable{{"day", day}});
    steps.done = [=, this](const QByteArray&) { OnRented(horseID); };
    steps.refused = refused;
    m_deal.Run(steps);
}

void LendingController::OnRented(int horseId) {
    ClosePopup(ScreenIds::LendingBorrowPopup);
    GameApp::Instance()->LoadUserResource(false);
    // The toast travels with the fetch, so the rental is reported even if reading the horse fails.
    FetchAgain(horseId, "Borrow successfully!");
}

/// By the player, where an earlier try of theirs was booked late.
void LendingController::OnTaken(const LendingDetailData& contract, const QString& message) {
    // The player's own rental counts as a success, with balances reloaded and the horse opened. In
    // all other cases the market list follows, whatever the current tab.
    if (IsRentedByPlayer(contract.lending_info))
        OnRented(contract.horse.id);
    else
        TurnAway(message, LendingScreen::MARKET);
}

void LendingController::CancelLending(int horseID, const QString& currentStatus, bool isOwner) {
    const auto done = [=, this](const QByteArray&) {
        GameApp::Instance()->LoadUserResource(false);
        // The owner gets the horse back and sees it in the farm window. A renter has no more to do
        // with it and returns to the list.
        if (isOwner)
            GetLendingHorseDetailByToken(horseID, true);
        else
            ReturnToList(_currentLendingScreen);
    };
    // The status that the player was looking at goes along, so the server can refuse when it has
    // changed; OnCancelRefused handles that case.
    const ParameterTable seen{{"current_status", currentStatus}};
    Action::Steps steps = About("end lending", horseID);
    steps.send = std::bind_front(MainMenuApiHelper::CancelLending, horseID, seen);
    steps.done = done;
    steps.refused = std::bind_front(&LendingController::OnCancelRefused, this, horseID);
    m_deal.Run(steps);
}

void LendingController::OnCancelRefused(int horseId, const QByteArray& answer) {
    const QString message = ServerMessage(answer);
    // The code is tested before the texts. A changed status leads to the horse read anew, the two
    // known messages lead back to the list, and any other answer is shown without leaving the
    // window.
    if (ReadRecord<ErrorResponse>(answer).code == "E2001")  // the horse's status has changed meanwhile
        ShowRefusal(answer, {this, [this, horseId] { FetchAgain(horseId); }});
    else if (message.contains("Only horse at market or Share Revenue"))
        TurnAway("Can not cancel lending this horse.", _currentLendingScreen);
    else if (message.contains(InactiveHorseMark))
        TurnAway(message, _currentLendingScreen);
    else
        ShowRefusal(answer);
}

void LendingController::SendToMarket(int horseID, const QString& lendingType,
                                     const QList<PriceConfig>& priceConfigs,
                                     const QString& targetUserAddress) {
    Action::Steps steps = About("lend", horseID);
    steps.send = std::bind_front(MainMenuApiHelper::SendToMarket, horseID, lendingType, priceConfigs,
                                 targetUserAddress);
    steps.done = [=, this](const QByteArray&) {
        FetchAgain(horseID, "You have set up lending successfully");
    };
    // No window is opened or closed on a refusal; just the server's message goes out.
    steps.refused = [](const QByteArray& answer) {
        Signals::Get<ShowWarningMessageSignal>().Dispatch(ServerMessage(answer));
    };
    m_deal.Run(steps);
}

/// After a transaction whose end isn't known the button stays locked, for the chain may still carry it out.
template <class ButtonSignal>
void LendingController::Transfer(Endpoint endpoint, const QString& walletAction, int horseId, int tokenId,
                                 const Callback<>& moved) {
    const auto send = [=](const RequestCallback& answer) {
        // Locked when the request goes out, not when Transfer is called, so a run that ends before
        // sending never locks the button.
        Signals::Get<ButtonSignal>().Dispatch(false);
        endpoint({{"horse_id", horseId}}, answer);
    };
    Action::Steps steps = About("farm transfer", horseId);
    steps.send = send;
    // The wallet step takes the token id, while the endpoint above is asked by horse id; the two
    // must not be swapped.
    steps.wallet = WalletStep{walletAction, MainMenuApiHelper::CheckNone, tokenId};
    steps.done = [moved](const QByteArray&) { moved(); };
    // Of the steps set here this alone unlocks the button. After a success that is left to moved.
    steps.failed = [] { Signals::Get<ButtonSignal>().Dispatch(true); };
    m_transfer.Run(steps);
}

void LendingController::LeaseHorse(int horseId, int tokenID, const Callback<>& moved) {
    // The signal given as template argument decides which button is locked; a lease and a
    // withdrawal each name their own.
    Transfer<OnSetBtnInFarmInteractable>(MainMenuApiHelper::LeaseHorse, "lease", horseId, tokenID, moved);
}

void LendingController::WidthdrawHorse(int horseId, int tokenId, const Callback<>& moved) {
    // Runs in the same m_transfer as a lease, apart from the deals in m_deal.
    Transfer<OnSetWithdrawInteractable>(MainMenuApiHelper::WithDrawHorse, "withdraw", horseId, tokenId,
                                        moved);
}

}  // namespace Trovenna
