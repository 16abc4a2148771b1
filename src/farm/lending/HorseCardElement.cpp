#include "farm/lending/HorseCardElement.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"
#include "kit/Texts.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {

HorseDetailData HorseOfLending(const LendingRecord& record) {
    HorseDetailData horse;
    horse.name = StringUtils::GetStringName(record.horse_name, 27);
    horse.gender = record.horse_gender;
    horse.region = record.region;
    horse.racing_class = record.racing_class;
    horse.avatar = record.avatar;
    horse.run_type_code = record.run_type_code;
    horse.characteristic = record.characteristic;
    horse.hair_color = record.hair_color;
    horse.bloodline = record.blood_line;
    horse.weapon_items_equipped = record.weapon_items_equipped;
    horse.equipped_boost_item = record.equipped_boost_item;
    horse.is_new_record = record.is_new_record;
    horse.msp_details = record.msp_details;
    return horse;
}

/// What the renter has agreed to, or else the cheapest offer.
std::optional<int> AmountOfLending(const LendingRecord& record) {
    using namespace GameConstant;
    const QString& status = record.lending_status;
    if (status == STATUS_BORROWED) return record.rent_fee;
    if (status == STATUS_AVAILABLE || status == STATUS_IN_FARM || record.price_configs.isEmpty()) return {};
    return std::ranges::min(record.price_configs, {}, &PriceConfig::value).value;
}

}  // namespace

void HorseCardElement::OnCreated() {
    card.button.clicked.AddListener(this, &HorseCardElement::ViewHorseDetail);
}

void HorseCardElement::Init(const LendingRecord& record) {
    const Career& career = record.career;
    _horseId = record.horse_id;
    card.Init(HorseOfLending(record));
    card.txtCareer.SetText(Texts::Career(career, "#e8a106"));
    card.txtWinRate.SetText(Texts::Rates(career.first_count, career.win_count, career.total_number_of_races));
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
    const int horseId = _horseId;
    Signals::Get<OnResetUIStatus>().Dispatch();
    LendingController::Instance()->GetLendingHorseDetailByToken(horseId);
}

}  // namespace Trovenna
