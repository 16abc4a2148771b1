// The operations of GuildController that move horses into, inside and out of the guild farm.

#include "api/GuildApiHelper.h"
#include "farm/FarmingConfirmPopup.h"
#include "guild/GuildController.h"
#include "guild/actions/GuildActionRunner.h"
#include "kit/Navigation.h"
#include "ui/ScreenIds.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

// The common shape of this farm's questions: Yes and No, opened over the current window.
Question FarmQuestion(const QString& title, const QString& message) {
    return {title, message, "Yes", "No", Opening::Over};
}

// Picks the question by where the horse stands: a lent or offered horse loses that arrangement
// too, so the player is told so. The toast is the same for each. With "ON_MARKET", for example,
// the title speaks of cancelling the lending as well as withdrawing.
GuildAction WithdrawalFrom(const QString& lendingStatus) {
    static const QHash<QString, std::pair<QString, QString>> questions{
        {"GUILD_FARM", {"WITHDRAW FROM GUILD", "Do you want to withdraw this horse from the guild?"}},
        {"RENTING",
         {"CANCEL RENTING & WITHDRAW", "This horse is joining in the race. Do you want to continue?"}},
        {"ON_MARKET",
         {"CANCEL LENDING & WITHDRAW",
          "Do you want to cancel setting lending and withdraw this horse from the guild?"}},
    };
    const auto [title, message] = questions.value(lendingStatus);
    return {Parting(FarmQuestion(title, message)), "You have successfully withdraw your horse from guild"};
}

// This and the actions below are shared constants: they hold the question and the toast, while the
// horse and the callbacks come with the request given to Run.
const GuildAction EndOffer{
    Parting(FarmQuestion("CANCEL LENDING", "Do you want to cancel lending this horse?")),
    "Successful cancel lending a horse"};
const GuildAction EndRental{
    Parting(FarmQuestion("CANCEL RENTING", "Do you want to cancel the lease of this horse?")),
    "Successful cancel renting a horse"};
// Ends with the AtOnce value that AddHorse sets as its failure mode.
const GuildAction PutHorses{
    FarmQuestion("PUT HORSE TO GUILD",
                 "When horse are put on the guild farm, the guild managers have the right to manage them.\r\n"
                 "Are you sure you want to put this horse on the guild farm?"),
    "You have successfully added your horse to the guild farm", GuildAction::AtOnce};
const GuildAction OfferHorse{FarmQuestion("SETTING LENDING", "Do you want to setting lend this horse?"),
                             "You have set up lending successfully"};
// Has a toast but no question, because RentHorse asks in a popup of its own before it runs this.
const GuildAction RentOffered{.toast = "You have successfully rented a horse"};

// Shown by AddHorse before the transfer. The text names the fees and the temporary lock, so it has
// to follow any change in those terms.
constexpr char GuildFarmEntryTerms[] =
    "To register to guild farm, your NFT horse will be transfer to farm.\n"
    "A fee (SEKO) is required for farming.\r\n"
    "If the horse is wearing armor or skin, a fee must be paid for it.\r\n"
    "After put into farm, your authority over your horse will temporary locked.\r\n"
    "Withdraw NFT horse from farm to your wallet will also require fee (SEKO).\r\n\r\n"
    "Do you want to register your NFT horse to guild farm?";
// The counterpart for WithDrawToWallet.
constexpr char GuildFarmExitTerms[] =
    "To register to guild farm, your NFT horse will be transfer to farm.\n"
    "A fee (SEKO) is required for farming.\n"
    "After put into farm, your authority over your horse will temporary locked.\n"
    "Withdraw NFT horse form farm to your wallet will also require fee (SEKO).\n\n"
    "Do you want to withdraw your NFT horse your wallet?";

}  // namespace

// Between the wallet and the farm

void GuildController::AddHorse(int horseId, const Callback<>& callBackSuccess,
                               const Callback<>& callBackFail) {
    // Without a wallet the method ends here: no question is asked, nothing is sent, and neither
    // callback is called from this method.
    if (!RequireWallet()) return;
    // The request is put together before the question and sent after it. The horse's id is bound
    // as the first argument of the API call; the runner supplies the rest. The wallet step names
    // the contract call that goes with the transfer, and WithDrawToWallet uses the same deed name,
    // "farm transfer", for the way back.
    const GuildRequest request{.deed = GuildDeed("farm transfer", horseId),
                               .send = std::bind_front(GuildApiHelper::AddHorse, horseId),
                               .done = callBackSuccess,
                               .failed = callBackFail,
                               .wallet = WalletStep{"addHorseToGuildFarm", GuildApiHelper::CheckNonce},
                               .known = OnceInSight(callBackSuccess)};
    // The lambda keeps its own copy of the request, as the player answers after this method has
    // returned. Run gets an action without a question, since ConfirmFarming has already asked.
    ConfirmFarming({"REGISTER HORSE TO GUILD FARM", GuildFarmEntryTerms},
                   {this, [this, request] { m_actions.Run({.failure = GuildAction::AtOnce}, request); }});
}

void GuildController::WithDrawToWallet(int horseId, const Callback<>& callbackSuccess,
                                       const Callback<>& callbackFail) {
    // The same condition as in AddHorse: no wallet, no question and no request.
    if (!RequireWallet()) return;
    // Mirrors AddHorse, with one difference to keep in mind: `known` is built by InSight from the
    // failure callback here, and by OnceInSight from the success callback there. The other
    // operations follow the same split: those that put in, offer or rent use the latter, those
    // that withdraw or cancel the former.
    const GuildRequest request{.deed = GuildDeed("farm transfer", horseId),
                               .send = std::bind_front(GuildApiHelper::WithDrawHorse, horseId),
                               .done = callbackSuccess,
                               .failed = callbackFail,
                               .wallet = WalletStep{"withdrawHorseFromGuildFarm", GuildApiHelper::CheckNonce},
                               .known = InSight(callbackFail)};
    // The farming question stands in for the action's own, so the action given to Run is empty: no
    // question and no toast text.
    ConfirmFarming(Parting({"WITHDRAW TO WALLET", GuildFarmExitTerms}),
                   {this, [this, request] { m_actions.Run({}, request); }});
}

// Between the farm and a guild

void GuildController::PutHorseToGuildFarm(int guidId, const QList<int>& horseIds,
                                          const Callback<>& callBackSuccess, const Callback<>& callBackFail) {
    // Several horses travel in one request, so the deed is named after the guild and not after a
    // horse as in the other operations. No wallet is needed, as the horses are already in the
    // farm.
    m_actions.Run(PutHorses, {.deed = GuildDeed("put horses", guidId),
                              .send = std::bind_front(GuildApiHelper::PutHorseToGuildFarm, guidId, horseIds),
                              .done = callBackSuccess,
                              .failed = callBackFail,
                              .known = OnceInSight(callBackSuccess)});
}

void GuildController::WithDrawFromGuild(int horseId, const QString& lendingStatus,
                                        const Callback<>& callbackSuccess, const Callback<>& callbackFail) {
    // The status serves to choose the question; the request itself carries just the horse's id. A
    // caller with an outdated status would therefore show the wrong warning but send the same
    // request.
    m_actions.Run(WithdrawalFrom(lendingStatus),
                  {.deed = GuildDeed("take out of guild", horseId),
                   .send = std::bind_front(GuildApiHelper::WithDrawFromGuild, horseId),
                   .done = callbackSuccess,
                   .failed = callbackFail,
                   .known = InSight(callbackFail)});
}

// The guild's market

void GuildController::SendHorseToMarket(int horseId, const QList<PriceConfig>& priceConfigs,
                                        const Callback<>& refresh) {
    // The one callback serves success and failure alike, so the caller's view is renewed in both
    // cases. The price configurations are bound into the call, so later edits in the caller's list
    // don't reach it.
    m_actions.Run(OfferHorse,
                  {.deed = GuildDeed("offer", horseId),
                   .send = std::bind_front(GuildApiHelper::SendHorseToMarket, horseId, priceConfigs),
                   .done = refresh,
                   .failed = refresh,
                   .known = OnceInSight(refresh)});
}

void GuildController::CancelLending(int horseId, const Callback<>& callbackSuccess,
                                    const Callback<>& callbackFail) {
    // Takes back an offer through BackToFarm. A rental under way is ended by CancelRenting, which
    // has its own API call and question.
    m_actions.Run(EndOffer, {.deed = GuildDeed("end offer", horseId),
                             .send = std::bind_front(GuildApiHelper::BackToFarm, horseId),
                             .done = callbackSuccess,
                             .failed = callbackFail,
                             .known = InSight(callbackFail)});
}

// Asks in a popup with a picture, then runs the request with RentOffered. `isMsp` and the expiry
// date shape the text alone; what is sent is the horse and the chosen price configuration.
void GuildController::RentHorse(int horseId, bool isMsp, const QString& mspExpiredDate,
                                const PriceConfig& priceConfig, const Callback<>& refresh) {
    // Success and failure both lead to the same refresh, as in SendHorseToMarket.
    const GuildRequest request{.deed = GuildDeed("rent from guild", horseId),
                               .send = std::bind_front(GuildApiHelper::RentHorse, horseId, priceConfig),
                               .done = refresh,
                               .failed = refresh,
                               .known = OnceInSight(refresh)};
    auto question = std::make_shared<MessegerPopupProperties>();  // no plain Question, for its picture
    question->Title = "BORROWING";
    // For a configuration of 7 days the second line reads "Total rental days : 7".
    question->Message =
        QString("Do you really want to rent horse?\nTotal rental days : %1").arg(priceConfig.day);
    // A further paragraph, with the expiry date, for horses that have the pass.
    if (isMsp)
        question->Message += QString(
                                 "\n\n<size=34><sprite=0> <color=#FFB501>Vip Expired :</color>   %1\n"
                                 "<color=#FFEA00>This expired date might be changed</color></size>")
                                 .arg(mspExpiredDate);
    // Supplies the picture for the <sprite=0> tag in the paragraph above.
    question->SpriteAssetOfTextContent = SpriteSet{"qrc:/assets/icons/status/vip_pass.png"};
    question->OKText = "Yes";
    question->CancelText = "No";
    question->ShowOption = true;
    // The request leaves from the OK button alone. It is copied into the lambda because the popup
    // outlives this call.
    question->OnClickOK = {this, [this, request] { m_actions.Run(RentOffered, request); }};
    OpenPopup(ScreenIds::MessegerPopup2, question, Opening::Over);
}

void GuildController::CancelRenting(int horseId, const Callback<>& callbackSuccess,
                                    const Callback<>& callbackFail) {
    // Ends the lease through WithDrawFromMarket, not through BackToFarm, which CancelLending uses
    // for an offer.
    m_actions.Run(EndRental, {.deed = GuildDeed("end rental", horseId),
                              .send = std::bind_front(GuildApiHelper::WithDrawFromMarket, horseId),
                              .done = callbackSuccess,
                              .failed = callbackFail,
                              .known = InSight(callbackFail)});
}

}  // namespace Trovenna
