/*
 * Runs the screen for one horse's lending contract, which is being set up, on offer or rented
 * according to its lending_status. OnPropertiesSet rebuilds the window from the properties: it
 * picks the visible controls, clears what the previous contract left behind and hands over to
 * ShowSetUp, ShowOffer or ShowRental. After that, signals bring in picked durations, new balances
 * and newly read contracts, and TakeNewTerms decides how much has to be redrawn. Clicks lead to
 * LendingController, a popup or a question first.
 */
#include "farm/lending/LendingDetailWindow.h"

#include "api/MainMenuApiHelper.h"
#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "base/RaceStatus.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "farm/lending/LendingBorrowPopup.h"
#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"
#include "kit/Texts.h"
#include "kit/race/RaceCheck.h"

namespace Trovenna {

namespace {

constexpr auto TooDear = "You don't have enough ORVA for this duration";

// Only a rental at a price has a fee to speak of, and there the text depends on the side that
// cancels. An owner with a rent_fee of 50 is told to return 50, a renter that the fee is lost.
QString WarningBeforeCancel(const LendingInfo& rental) {
    if (!LendingTerms::IsPricing(rental.lending_type))
        return "You are about to cancel this lending.\nAre you sure you want to process?";
    if (!rental.is_owner) return "You won't receive rent fee back.\nDo you still want to process?";
    return QString(
               "To cancel this lending, you'll have to return %1%2  to renter. Do you still want to process?")
        .arg(QString::number(rental.rent_fee), FunctionUtils::GetIconCurrency(GameConstant::ORVA_NEW));
}

/// With all that is offered: a field that was left empty holds its least amount.
QString QuestionBeforeLending(const QString& lendingType, const QList<PriceConfig>& prices) {
    QString question = "Do you want to lend this horse?\n";
    const QString unit = LendingTerms::IsPricing(lendingType) ? "ORVA" : "% for you";
    for (const auto& [days, value] : prices)
        question += QString("\n%1 %2: %3 %4").arg(days).arg(LendingTerms::DayUnit(days)).arg(value).arg(unit);
    return question;
}

/// Whether a renter who has agreed to the one offer agrees to the other, too.
bool AreSameTerms(const LendingInfo& one, const LendingInfo& other) {
    const auto isSame = [](const PriceConfig& a, const PriceConfig& b) {
        return a.day == b.day && a.value == b.value;
    };
    return one.lending_type == other.lending_type &&
           one.target_user.public_address == other.target_user.public_address &&
           std::ranges::equal(one.price_configs, other.price_configs, isSame);
}

}  // namespace

void LendingDetailWindow::AddListeners() {
    using Window = LendingDetailWindow;
    btnBack.clicked.AddListener(this, &Window::OnClickBack);
    btnLending.clicked.AddListener(this, &Window::OnClickLending);
    btnBorrow.clicked.AddListener(this, &Window::OnClickBorrow);
    btnCancelBorrow.clicked.AddListener(this, &Window::OnClickCancelBorrow);
    btnCancelLending.clicked.AddListener(this, [this] {
        Ask(Parting(YesOrNo({}, "Do you want to cancel lending this horse?")), Cancellation());
    });
    m_btnShowBorrowerInfo.clicked.AddListener(this, [this] { ShowUserInfo(Contract().renter.id); });

    drSelectType.SetOptions(QStringList{"Pricing", "Share revenue"});
    // A change of type also resets the input rows through InitLendingTypeUI, so an ORVA price does
    // not carry over as a percentage.
    drSelectType.changed.AddListener(this, [this](int) { InitLendingTypeUI(SelectedType()); });
    objInputDuration.changed.AddListener(this, &Window::SetLendingInteractable);
    objGroupUser.edited.AddListener(this, [this](const QString& warning) {
        txtWarning.SetText(warning);
        SetLendingInteractable();
    });

    Signals::Get<ShowWarningMessageSignal>().AddListener(
        this, [this](const QString& text) { txtWarning.SetText(text); });
    Signals::Get<OnContractRead>().AddListener(this, &Window::TakeNewTerms);
    Signals::Get<OnContractInDoubt>().AddListener(this, [this](const LendingDetailData& now) {
        if (!IsOpen() || HorseShown().id != now.horse.id) return;
        ClosePopup(ScreenIds::LendingBorrowPopup);  // it may offer what the player has rented
        if (!Properties().Holds(now)) LendingController::Instance()->RouteAgain(now);
    });
    Signals::Get<OnDurationChangeSinal>().AddListener(this, &Window::OnDurationChange);
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &Window::ShowBalance);
}

// Showing

void LendingDetailWindow::OnPropertiesSet() {
    using namespace GameConstant;
    const LendingInfo& contract = Contract();
    // A status other than these three leaves all the flags false: ShowOffer still lists the
    // durations, but no button to lend, borrow or cancel appears.
    const bool isSetUp = Is(STATUS_IN_FARM), isOffered = Is(STATUS_LENDING), isRented = Is(STATUS_BORROWED);
    ShowHorse();
    LendingTerms::ShowStatus(txtLendingStatus, contract.lending_status);

    drSelectType.SetShown(isSetUp);
    objInputDuration.SetShown(isSetUp);
    btnLending.SetShown(isSetUp);
    durationParent.SetShown(!isSetUp);
    objGroupUser.SetShown(isSetUp || isOffered);
    btnBorrow.SetShown(isOffered && !contract.is_owner);
    btnCancelLending.SetShown(isOffered && contract.is_owner);
    objRental.SetShown(isRented);
    btnCancelBorrow.SetShown(isRented);

    // The old pick and rows go first, since ShowBalance would otherwise judge the new contract by
    // a duration from the last one.
    _priceConfigSelected.reset();
    durationParent.Clear();
    txtPrizeBorrower.SetText({});
    // This has to run before ShowSetUp: its reset puts the prices to 0, and Open then raises them
    // to the least allowed amount. Set-up starts with pricing, which is also entry 0 of
    // drSelectType.
    InitLendingTypeUI(isSetUp || contract.lending_type.isEmpty() ? AVAILABLE_PRICING : contract.lending_type);
    if (isSetUp)
        ShowSetUp();
    else if (isRented)
        ShowRental();
    else
        ShowOffer();
    ShowBalance();
}

void LendingDetailWindow::ShowHorse() {
    horse.Init(HorseShown(), HorseSheet::ReadOnly);
    horse.txtName.SetText(Texts::Name(HorseShown().name));
    horse.objBorrowed.SetShown(Is(GameConstant::STATUS_BORROWED));
}

// Takes over a contract that was read again. While the horse is in the farm nothing is accepted,
// because a redraw would reset the durations and prices the owner is entering. A closed window
// still stores the new data but does no drawing.
void LendingDetailWindow::TakeNewTerms(const LendingDetailData& now) {
    if (HorseShown().id != now.horse.id || Is(GameConstant::STATUS_IN_FARM)) return;
    const bool isHeld = Properties().Holds(now);
    // This must be worked out before the properties are overwritten below; afterwards Contract()
    // would return the new terms and they would be compared with themselves.
    const bool isAgreed = isHeld && AreSameTerms(Contract(), now.lending_info);
    if (!isAgreed) ClosePopup(ScreenIds::LendingBorrowPopup);  // it asks about the old ones
    if (!isHeld || WriteRecord(now.lending_info) == WriteRecord(Contract())) return;
    Properties().LendingDetailData = now;
    if (!IsOpen()) return;
    // Is() already reads the new contract here. Unchanged terms that are still on offer need only
    // the horse redrawn; OnPropertiesSet would drop _priceConfigSelected.
    if (isAgreed && Is(GameConstant::STATUS_LENDING)) return ShowHorse();  // the picked duration stays
    OnPropertiesSet();
}

void LendingDetailWindow::InitLendingTypeUI(const QString& lendingType) {
    const bool isPricing = LendingTerms::IsPricing(lendingType);
    txtContractType.SetText(LendingTerms::Words(lendingType));
    objORVA.SetShown(isPricing);
    objTALIN.SetShown(!isPricing);
    txtWarning.SetText({});
    Signals::Get<ShowTextPercentSignal>().Dispatch(!isPricing);
    Signals::Get<ResetDurationDataSignal>().Dispatch();
}

void LendingDetailWindow::ShowSetUp() {
    // Silently, because the listener on `changed` would run InitLendingTypeUI once more.
    drSelectType.SetValueSilently(0);
    objGroupUser.LetChoose();
    for (LendingInputDurationElement& row : objInputDuration.rows) row.Open();
}

void LendingDetailWindow::ShowOffer() {
    objGroupUser.ShowChosen(Contract().target_user.public_address);
    for (const PriceConfig& config : Contract().price_configs)
        durationParent.Add(&m_durations).Init(config, Contract());
}

void LendingDetailWindow::ShowRental() {
    const LendingInfo& rental = Contract();
    txtBtnCancelBorrow.SetText(rental.is_owner ? "Cancel Renting" : "Cancel Borrowing");
    txtBorrowerName.SetText(
        Texts::Name(StringUtils::GetStringName(rental.renter.name), rental.renter.guild_tag));
    txtStartAt.SetText(DateTimeUtils::GetDateTime(rental.start_date));
    txtEndAt.SetText(DateTimeUtils::GetDateTime(rental.end_date));

    // With offers for 1, 3 and 7 days and a rent_days of 3, only the row for 3 days is built. If
    // no offer matches, the name and dates stay and the row is left out.
    const auto taken = std::ranges::find(rental.price_configs, rental.rent_days, &PriceConfig::day);
    if (taken == rental.price_configs.end()) return;
    LendingDurationElement& row = durationParent.Add(&m_durations);
    row.Init(*taken, rental);
    // A silent tick sends no OnDurationChangeSinal, so nothing counts as picked for borrowing, and
    // the share has to be shown by the call below.
    row.tgDuration.SetOnSilently(true);
    ShowRentersShare(*taken);
}

void LendingDetailWindow::ShowRentersShare(const PriceConfig& config) {
    // The value is the owner's share: 30 gives the renter "70%". For a price the text stays empty,
    // as OnPropertiesSet left it.
    if (!LendingTerms::IsPricing(Contract().lending_type))
        txtPrizeBorrower.SetText(QString::number(100 - config.value) + '%');
}

// Lending

QString LendingDetailWindow::SelectedType() const {
    // Depends on the order in which AddListeners passes the options: "Pricing" is 0.
    return drSelectType.Value() == 0 ? GameConstant::AVAILABLE_PRICING : GameConstant::SHARE_REVENUE;
}

void LendingDetailWindow::SetLendingInteractable() {
    btnLending.SetInteractable(!objInputDuration.Ticked().isEmpty() && objGroupUser.IsComplete());
}

void LendingDetailWindow::OnClickLending() {
    const QList<PriceConfig> prices = objInputDuration.Ticked();
    // Zero is refused for a price only; a share of 0 leaves the renter 100% and is accepted.
    if (LendingTerms::IsPricing(SelectedType()) && std::ranges::count(prices, 0, &PriceConfig::value) > 0)
        return txtWarning.SetText("Please enter a price greater than 0");

    txtWarning.SetText({});
    // Type, prices and renter are copied before the question opens, so what is sent is what was
    // entered at the click, even if the inputs are reset meanwhile.
    const auto send = [id = HorseShown().id, type = SelectedType(), prices, renter = objGroupUser.Address()] {
        LendingController::Instance()->SendToMarket(id, type, prices, renter);
    };
    Ask(YesOrNo("LENDING SETTING", QuestionBeforeLending(SelectedType(), prices)), {this, send});
}

// Borrowing

void LendingDetailWindow::OnDurationChange(const PriceConfig& config) {
    if (!IsOpen()) return;  // a guild's offer has such rows, too
    _priceConfigSelected = config;
    ShowRentersShare(config);
    ShowBalance();
}

/// With what it lets the player do.
void LendingDetailWindow::ShowBalance() {
    const double balance = GameApp::Instance()->GetResourcesAmount(GameConstant::ORVA_NEW);
    const bool isFree = !LendingTerms::IsPricing(Contract().lending_type);
    // With a balance of 40 a price of 50 is too dear, while a balance of exactly 50 will do. A
    // revenue share has no price to pay, so the balance plays no part.
    const bool isTooDear = _priceConfigSelected && !isFree && balance < _priceConfigSelected->value;
    txtBalance.SetText(StringUtils::GetNumberFormat(balance));
    btnBorrow.SetInteractable(_priceConfigSelected && !isTooDear);
    // txtWarning is shared, so only this method's own text is cleared; a warning from elsewhere
    // stays unless the price is too dear.
    if (isTooDear || txtWarning.GetText() == TooDear) txtWarning.SetText(isTooDear ? TooDear : "");
}

void LendingDetailWindow::OnClickBorrow() {
    auto deal = std::make_shared<LendingBorrowProperties>();
    deal->horseID = HorseShown().id;
    deal->HorseName = HorseShown().name;
    deal->LendingType = Contract().lending_type;
    // value() throws on an empty optional; ShowBalance keeps btnBorrow disabled until a duration
    // is picked. The popup gets a copy of the terms, which is why TakeNewTerms closes it when they
    // change.
    deal->PriceConfig = _priceConfigSelected.value();
    deal->IsMsp = HorseShown().msp_details.msp;
    deal->MspExpiredDate = DateTimeUtils::GetDateTime(HorseShown().msp_details.msp_expired_at);
    OpenPopup(ScreenIds::LendingBorrowPopup, deal);
}

// Leaving

/// Of the contract as it is shown now.
Callback<> LendingDetailWindow::Cancellation() {
    return {this, [id = HorseShown().id, status = Contract().lending_status, isOwner = Contract().is_owner] {
                LendingController::Instance()->CancelLending(id, status, isOwner);
            }};
}

void LendingDetailWindow::OnClickCancelBorrow() {
    const auto goOn = [cancel = Cancellation()](const QByteArray& answer) {
        // There are three outcomes: no value ends in a refusal, false cancels at once, and true
        // asks a second time before the same callback runs.
        const std::optional<bool> isInRace = IsInRace(answer);
        if (!isInRace) return ShowRefusal({});
        if (!*isInRace) return cancel();
        Ask(Parting(
                {"Information", "This horse is joining in the race.\nDo you want to continue?", "Yes", "No"}),
            cancel);
    };
    const ParameterTable openRaces{{"statuses", RaceStatus::OPEN}};
    m_raceCheck.Run({.deed = Deed::Asking("race check", HorseShown().id),
                     .question = Question{.title = "WARNING",
                                          .message = WarningBeforeCancel(Contract()),
                                          .ok = "Yes",
                                          .cancel = "No",
                                          .opening = Opening::Over,
                                          .isParting = true},
                     .ask = std::bind_front(MainMenuApiHelper::CheckHorseInRace, HorseShown().id, openRaces),
                     .done = goOn});
}

void LendingDetailWindow::OnClickBack() {
    LendingController& lending = *LendingController::Instance();
    // LendingType in the properties names the list to return to and is not the contract's
    // lending_type. A horse that is still being set up is fetched again instead.
    if (Is(GameConstant::STATUS_IN_FARM))
        lending.FetchAgain(HorseShown().id);
    else
        lending.ReturnToList(Properties().LendingType);
}

}  // namespace Trovenna
