#pragma once

#include "base/DSingleton.h"
#include "farm/lending/LendingSignals.h"
#include "kit/Action.h"
#include "kit/Reading.h"

namespace Trovenna {

/// Does all lending business with the server, one deal at a time, and decides which window the player sees
/// next. Each request carries its own horse: no answer is ever applied to another.
class LendingController : public DSingleton<LendingController> {
public:
    using PageCallback = Callback<const LendingData&>;

    /// For a screen that opens and shows balances: others rent the player's horses and call rentals off, and
    /// nobody tells the game of that money. The player is told of a change only where it may come of
    /// something that they have paid.
    static void CatchUpWithRentals();

    // The lists.
    static ParameterTable FirstQuery(LendingScreen tab, int page = 1);
    LendingScreen CurrentLendingScreen() const { return _currentLendingScreen; }
    /// Makes a tab the current one. A page that is on its way is dropped.
    void BeginTab(LendingScreen tab);

    /// For a PagedList.
    void RequestPage(LendingScreen tab, const ParameterTable& query,
                     const CallbackFor<LendingResponse>& answer);
    static void GetProfitActive(const ParameterTable& query, const CallbackFor<LendingProfitRespone>& answer);
    static void GetProfitHistory(const ParameterTable& query,
                                 const CallbackFor<LendingProfitRespone>& answer);

    /// Behind the overlay.
    void GetLendingByType(LendingScreen type, const ParameterTable& param, const PageCallback& callback);
    void GetMarket(int page, const PageCallback& callback);
    void GetMyBorrow(int page, const PageCallback& callback);

    /// Closes the windows and shows the tab's list, read anew.
    void ReturnToList(LendingScreen tab);

    // One horse.
    /// Opens the window that suits the horse's status and the current tab, or says that it has gone.
    void GetLendingHorseDetailByToken(int horseId, bool isBackToFarm = false);
    /// The same for a horse that the player is looking at: their own one opens the farm window on every tab.
    void FetchAgain(int horseId, const QString& toast = {});
    /// The same, for who knows the contract.
    void RouteAgain(const LendingDetailData& detail);
    /// In the place of the window that is open, so that Back never leads to an outdated one.
    void OpenDetail(const LendingDetailData& detail) const;

    // Deals.
    void BorrowHorse(int horseID, int day);
    void CancelLending(int horseID, const QString& currentStatus, bool isOwner);
    void SendToMarket(int horseID, const QString& lendingType, const QList<PriceConfig>& priceConfigs,
                      const QString& targetUserAddress);
    /// By the wallet; `moved` runs when the transaction has succeeded.
    void LeaseHorse(int horseId, int tokenID, const Callback<>& moved);
    void WidthdrawHorse(int horseId, int tokenId, const Callback<>& moved);

private:
    using Router = std::function<void(const LendingDetailData&)>;
    using Endpoint = void (*)(const ParameterTable&, const CallbackFor<LendingTransactionResponse>&);

    void Fetch(int horseId, const Router& route, const QString& toast = {});
    void Rent(int horseId, int day);
    void OnRented(int horseId);
    void OnTaken(const LendingDetailData& contract, const QString& message);
    void RouteFromList(const LendingDetailData& detail);
    void OpenFarm(const LendingDetailData& detail);
    void TurnAway(const QString& message, LendingScreen tab);
    void OnCancelRefused(int horseId, const QByteArray& answer);
    /// What all deals have in common: the contract is read anew.
    Action::Steps About(const QString& deed, int horseId);
    template <class ButtonSignal>
    void Transfer(Endpoint endpoint, const QString& walletAction, int horseId, int tokenId,
                  const Callback<>& moved);

    LendingScreen _currentLendingScreen = LendingScreen::NONE;
    Reading m_page{this};
    int m_fetches = 0;
    Action m_deal{this};
    Action m_transfer{this};
};

}  // namespace Trovenna
