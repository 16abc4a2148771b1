/*
 * Fills a card from a lending record and opens its horse on a tap. Init passes the common fields
 * to ShowFarmHorse, then adds status, type and price. It also stores the horse id, the one thing
 * that the tap reads, so a refilled cell opens the horse it now shows.
 */
#include "farm/lending/HorseCardElement.h"

#include "base/FunctionUtils.h"
#include "farm/FarmHorseCard.h"
#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {

/// What the renter has agreed to, or else the cheapest offer.
std::optional<int> AmountOfLending(const LendingRecord& record) {
    using namespace GameConstant;
    const QString& status = record.lending_status;
    if (status == STATUS_BORROWED) return record.rent_fee;
    // The check for an empty list has to come before the minimum, which is undefined for an empty
    // range.
    if (status == STATUS_AVAILABLE || status == STATUS_IN_FARM || record.price_configs.isEmpty()) return {};
    // Compared by value alone, whatever the days: offers of 30, 12 and 20 give 12.
    return std::ranges::min(record.price_configs, {}, &PriceConfig::value).value;
}

}  // namespace

void HorseCardElement::OnCreated() {
    card.button.clicked.AddListener(this, &HorseCardElement::ViewHorseDetail);
}

void HorseCardElement::Init(const LendingRecord& record) {
    _horseId = record.horse_id;
    HorseDetailData horse;
    horse.bloodline = record.blood_line;
    horse.msp_details = record.msp_details;
    ShowFarmHorse(card, record, horse);
    LendingTerms::ShowStatus(card.txtStatus, record.lending_status);
    txtType.SetText(LendingTerms::Words(record.lending_type));
    ShowPrice(record);
}

void HorseCardElement::ShowPrice(const LendingRecord& record) {
    const std::optional<int> amount = AmountOfLending(record);
    const QString unit = LendingTerms::IsPricing(record.lending_type)
                             ? FunctionUtils::GetIconCurrency(GameConstant::ORVA_NEW)
                             : QString("%");
    txtPrice.SetShown(amount.has_value());
    txtPrice.SetText(amount ? QString::number(*amount) + unit : QString());
}

void HorseCardElement::ViewHorseDetail() {
    // Read before the signal goes out, so the request is for the tapped horse whatever the
    // listeners do to this cell.
    const int horseId = _horseId;
    Signals::Get<OnResetUIStatus>().Dispatch();
    LendingController::Instance()->GetLendingHorseDetailByToken(horseId);
}

}  // namespace Trovenna
