/*
 * Shows one of the player's horses and moves it between wallet and farm. The lending status
 * decides between the two sides: a horse in the wallet can be registered, any other can be
 * withdrawn or offered if the player logged in by wallet. Both transfers run through Confirm,
 * which checks the wallet, asks, and then calls the controller method it was given; the callback
 * passed along fetches the horse again.
 */
#include "farm/lending/LendingInFarmWindow.h"

#include "core/GameApp.h"
#include "farm/FarmingConfirmPopup.h"
#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"
#include "kit/Texts.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {

constexpr char LendingWithdrawalTerms[] =
    "Trovenna Farm Service\n"
    "When farming, racehorse NFTs are transacted to the lending pool.\n"
    "A fee(SEKO) is required for farming.\n"
    "If the horse is wearing armor or skin, a fee must be paid for it.\n"
    "After farming, you will not be able to:\n"
    "・Level up\n"
    "・Participating in races\n"
    "Withdraw the transaction from the lending pool to your wallet.\n"
    "A processing fee(SEKO) is also required for withdraw.\n\n"
    "Do you want withdraw horse from farm?";

}  // namespace

void LendingInFarmWindow::AddListeners() {
    using namespace GameConstant;
    btnInFarm.clicked.AddListener(this, [this] {
        Confirm({LENDING_SERVICE_TITLE, LENDING_SERVICE_CONTENT}, &LendingController::LeaseHorse);
    });
    btnWithdraw.clicked.AddListener(this, [this] {
        Confirm(Parting({"TROVENNA FARM SERVICE", LendingWithdrawalTerms}),
                &LendingController::WidthdrawHorse);
    });
    btnLending.clicked.AddListener(this, [this] { LendingController::Instance()->OpenDetail(Shown()); });
    btnBack.clicked.AddListener(
        this, [this] { LendingController::Instance()->ReturnToList(Properties().LendingType); });

    Signals::Get<OnSetBtnInFarmInteractable>().AddListener(
        this, [this](bool on) { btnInFarm.SetInteractable(on); });
    Signals::Get<OnSetWithdrawInteractable>().AddListener(
        this, [this](bool on) { btnWithdraw.SetInteractable(on); });
    Signals::Get<OnContractInDoubt>().AddListener(this, [this](const LendingDetailData& now) {
        // The signal can arrive while this window is closed or shows another horse, so both are
        // checked before the controller is told to route again.
        if (IsOpen() && Shown().horse.id == now.horse.id && !Properties().Holds(now))
            LendingController::Instance()->RouteAgain(now);
    });
    Signals::Get<OnHorseRead>().AddListener(this, [this](const HorseDetailData& now) {
        if (!IsOpen() || Shown().horse.id != now.id) return;
        // Only the horse is replaced; the contract, and with it the choice of buttons, stays as it
        // was.
        Properties().LendingDetailData.horse = now;
        ShowHorse();
    });
    Signals::Get<ReloadCurrentHorseSignal>().AddListener(this,
                                                         &LendingInFarmWindow::ReloadCurrentHorseDetail);
}

void LendingInFarmWindow::OnPropertiesSet() {
    const QString& status = Shown().lending_info.lending_status;
    const bool isInWallet = status == GameConstant::STATUS_AVAILABLE;
    const bool hasWallet = GameApp::Instance()->IsLoginViaWallet;
    ShowHorse();
    horse.txtLevel.SetShown(isInWallet);
    LendingTerms::ShowStatus(txtLendingStatus, status);

    txtHint.SetText(isInWallet ? "This horse is in your wallet. Register it to the farm to lend it."
                    : hasWallet
                        ? "This horse is in the farm. Put it on the market, or take it back to your wallet."
                        : "This horse is in the farm. Login by MetaMask to lend or withdraw it.");
    btnInFarm.SetShown(isInWallet);
    btnWithdraw.SetShown(!isInWallet && hasWallet);
    btnLending.SetShown(!isInWallet && hasWallet);
    // The signals above may have disabled these for an earlier horse, so each time the properties
    // are set they are enabled again.
    btnInFarm.SetInteractable(true);
    btnWithdraw.SetInteractable(true);
}

void LendingInFarmWindow::ShowHorse() {
    horse.Init(Shown().horse, HorseSheet::Usable);
    horse.txtName.SetText(Texts::Name(Shown().horse.name));
}

void LendingInFarmWindow::Confirm(const Question& question, Transfer transfer) {
    if (!RequireWallet()) return;
    // The ids are copied before the question opens, so the answer moves the horse it was asked
    // about. The reload afterwards goes by the horse shown at that time.
    const auto send = [this, transfer, id = Shown().horse.id, token = Shown().horse.token_id] {
        (LendingController::Instance()->*transfer)(id, token, {this, [this] { ReloadCurrentHorseDetail(); }});
    };
    ConfirmFarming(question, {this, send});
}

void LendingInFarmWindow::ReloadCurrentHorseDetail() {
    // A transfer can finish after the player has left; then nothing is fetched.
    if (IsOpen()) LendingController::Instance()->FetchAgain(Shown().horse.id);
}

}  // namespace Trovenna
