/*
 * Takes a horse's spent points back for a fee, in two questions and an order. The path runs from
 * reading the fee, through a popup with the price on its button, to a second popup that asks for
 * the payment. Agreeing there reads the fee again, and the order goes out only if currency and
 * amount are still those in m_fee, the fee the player was last shown. m_horseId and m_region are
 * set at the start and used by the later steps, so the entry point has to run first.
 */
#include "profile/care/StatPointsReset.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/Texts.h"
#include "kit/deeds/Truths.h"
#include "profile/care/ResetHorseStatsPointPopup.h"
#include "profile/horse/StatPoints.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

// Reaches the player only through an open reset popup, so callers open theirs before they warn.
void Warn(const QString& warning) {
    Signals::Get<OnShowWarningIfFailedToResetStatsPointSignal>().Dispatch(warning);
}

}  // namespace

void StatPointsReset::OnFetchFeeToResetHorseStatsPoint(const HorseDetailData& horse) {
    if (horse.in_race_live) return ShowWarningHorseInSchedulingToResultRace();
    if (!m_reset.MayBegin({"reset points", horse.id})) return;
    m_horseId = horse.id;
    m_region = horse.region.toUpper();
    ReadFee([this](const std::optional<Fee>& fee) {
        m_fee = fee.value_or(m_fee);
        ResetHorseStatsPoint();
    });
}

// Picks the fee by m_region, which must be set and in upper case by now. An empty currency counts
// as no fee, so regions other than the two named here hand nullopt to `got`.
void StatPointsReset::ReadFee(std::function<void(const std::optional<Fee>&)> got) {
    const auto pick = [this, got](const ResetHorseStatsPointFee& fees) {
        const Fee fee = m_region == "TOKYO"   ? fees.fee_for_reset_point_jp
                        : m_region == "SEOUL" ? fees.fee_for_reset_point_kr
                                              : Fee();
        got(fee.currency.isEmpty() ? std::nullopt : std::optional(fee));
    };
    MainMenuApiHelper::GetFeeToResetHorseStatsPoint(
        m_feeReading.Into(Reading::Told, pick).Holding(ShowBusyPopup()));
}

// The first question. Agreeing leads on to the second one only when the balance covers the fee;
// otherwise this popup stays and shows the warning.
void StatPointsReset::ResetHorseStatsPoint() {
    auto popup = std::make_shared<ResetHorseStatsPointPopupProperties>();
    popup->Title = "RESET HORSE'S STAT POINTS";
    popup->Message =
        "This will revert all allocated points and return your horse to its default settings.\n"
        "All points will be refunded, allowing you to reallocate them from scratch.\n"
        "This action cannot be undone.\n\nAre you sure you want to continue?";
    popup->TextAlignmentOption = Text::Left;
    popup->OKText = Price();
    popup->OnClickOK = {this, [this] {
                            if (RequireBalance()) ShowConfirmingToResetStatsPointPopup();
                        }};
    OpenPopup(ScreenIds::ResetHorseStatsPointPopup, popup);
}

void StatPointsReset::ShowConfirmingToResetStatsPointPopup() {
    const auto validate = [this](const std::optional<Fee>& fee) {
        OnValidateFeeToResetHorseStatsPoint(fee.value_or(Fee{"ORVA_NEW", 0}));
    };
    auto popup = std::make_shared<ResetHorseStatsPointPopupProperties>();
    popup->Title = "CONFIRM";
    popup->Message = QString("You need to pay %1  to continue.\n\nAre you sure?").arg(Price());
    // The lambda keeps its own copy of validate, since the local one is gone by the time the
    // button is pressed.
    popup->OnClickOK = {this, [=, this] { ReadFee(validate); }};
    popup->OnClickCancel = {this, &StatPointsReset::Drop};
    OpenPopup(ScreenIds::ResetHorseStatsPointPopup, popup);
}

void StatPointsReset::OnValidateFeeToResetHorseStatsPoint(const Fee& fee) {
    // m_fee takes the new fee before anything is compared, so the popups and warnings below quote
    // the new price. If 50 was agreed and the fee is now 60, the question is asked again with 60
    // and nothing is sent; agreeing once more compares 60 with 60 and sends.
    const Fee agreed = std::exchange(m_fee, fee);
    if (fee.currency != agreed.currency) {
        ResetHorseStatsPoint();
        return Warn("Payment currency has been updated.\nPlease try again!");
    }
    if (fee.fee != agreed.fee) ShowConfirmingToResetStatsPointPopup();
    // The balance is checked first, even when the fee has changed, so that the warning also shows
    // on the question that was just opened again.
    if (RequireBalance() && fee.fee == agreed.fee) Send();
}

bool StatPointsReset::RequireBalance() const {
    if (!FunctionUtils::IsGreaterThan(m_fee.fee, GameApp::Instance()->GetResourcesAmount(m_fee.currency)))
        return true;
    Warn(QString("You don't have enough %1  to perform this action!").arg(Price()));
    return false;
}

QString StatPointsReset::Price() const {
    return Texts::Coins(m_fee.fee, m_fee.currency);
}

void StatPointsReset::Send() {
    const auto done = [this](const QByteArray&) {
        GameApp::Instance()->LoadUserResource(false);
        m_done();
        ShowMessage("Information", "You have reset your horse's points successfully");
    };
    ClosePopup(ScreenIds::ResetHorseStatsPointPopup);
    // The id is copied into the request, so a later change of m_horseId can't turn the order to
    // another horse.
    m_reset.Run({.deed = {"reset points", m_horseId, Truths::OfHorse(m_horseId)},
                 .send = [id = m_horseId](
                             const auto& answer) { MainMenuApiHelper::PostResetHorseStatsPoint(id, answer); },
                 .done = done});
}

}  // namespace Trovenna
