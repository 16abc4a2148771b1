/*
 * Describes each of the two transfers as a question, a request and a wallet action, and sends both
 * down one path. That path checks for a wallet, asks the player, and only on consent runs the
 * steps, the last of which calls the caller back.
 */
#include "farm/special/SpecialRaceTransfer.h"

#include "api/MainMenuApiHelper.h"
#include "farm/FarmingConfirmPopup.h"
#include "farm/special/SpecialRaceState.h"
#include "kit/GameConstant.h"
#include "kit/deeds/Truths.h"

namespace Trovenna {

struct SpecialRaceTransfer::Way {
    Question question;
    void (*send)(const QList<int>& horseIds, const CallbackFor<SpecialRaceTransactionResponse>&);
    QString walletAction;
};

void SpecialRaceTransfer::Add(int horseId, const Callback<>& done) {
    Confirm({{GameConstant::SPECIAL_RACE_SERVICE_TITLE, GameConstant::SPECIAL_RACE_SERVICE_CONTENT},
             MainMenuApiHelper::AddHorseToStable,
             "addStable"},
            horseId, done);
}

void SpecialRaceTransfer::Withdraw(int horseId, const Callback<>& done) {
    // The mode is read now, before the question appears, so the request stays the one chosen here
    // even if the mode changes while the popup is open.
    Confirm({Parting({"WITHDRAW NFT TO WALLET",
                      "To register to special race, your NFT horse will be transfer to farm.\n"
                      "A fee(SEKO) is required for farming.\n"
                      "After put into farm, your authority over your horse will temporary locked.\n"
                      "Withdraw NFT horse from farm to your wallet will also require fee(SEKO).\n\n"
                      "Do you want to withdraw your NFT horse to wallet?"}),
             SpecialRaceState::IsHistory() ? MainMenuApiHelper::WithdrawOldHorseFromStable
                                           : MainMenuApiHelper::WithdrawHorseFromStable,
             "withdrawStable"},
            horseId, done);
}

// The Way is a temporary of the caller. The steps copy what they need from it and from `done`,
// because they may run after this method has returned.
void SpecialRaceTransfer::Confirm(const Way& way, int horseId, const Callback<>& done) {
    // Without a wallet the question isn't asked and `done` isn't called.
    if (!RequireWallet()) return;
    // A lost answer is only a transaction that nobody has signed.
    const Action::Steps steps{
        .deed = {"tournament transfer", horseId, Truths::OfBalances()},
        .send = [=](const auto& answer) { way.send({horseId}, answer); },
        .wallet = WalletStep{way.walletAction, MainMenuApiHelper::CheckNonceCurrentFarm},
        .done = [=](const QByteArray&) { done(); }};
    ConfirmFarming(way.question, {this, [this, steps] { m_action.Run(steps); }});
}

}  // namespace Trovenna
