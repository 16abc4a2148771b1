/*
 * Shows a horse's energy and offers to restore it for currency or with boosters. The two paid
 * buttons go through Buy to ItemController, which asks and sends. The list button reads the first
 * page of energy boosters and opens the selection popup with it. When the same horse is read anew,
 * Update swaps the record in the properties and draws the popup again.
 */
#include "economy/boosters/EnergyRecoverPopup.h"

#include "api/MainMenuApiHelper.h"
#include "content/GameDataConfig.h"
#include "core/Messages.h"
#include "economy/items/ItemController.h"
#include "kit/Texts.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

QString PriceOf(RecoverType type) {
    const auto offer = ItemController::Instance()->GetEnergyMasterData(type);
    // There is no offer while the price data hasn't been read, or when it names no currency.
    return offer ? Texts::Coins(offer->boost.price, offer->boost.currency) : Texts::None;
}

}  // namespace

void EnergyRecoverPopup::AddListeners() {
    btnRecover1h.clicked.AddListener(this, [this] { Buy(RecoverType::NOT_FULL); });
    btnFullRecover.clicked.AddListener(this, [this] { Buy(RecoverType::FULL); });
    btnList.clicked.AddListener(this, &EnergyRecoverPopup::OfferBoosters);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnHorseRead>().AddListener(this, &EnergyRecoverPopup::Update);
}

void EnergyRecoverPopup::OnPropertiesSet() {
    const HorseDetailData& horse = *Properties().HorseData;
    horseAvatarUIController.SetAvatar(horse);
    txtName.SetText(Texts::Name(horse.name));
    txtEnergy.SetText(QString("%1 / %2").arg(horse.current_energy).arg(horse.max_energy));
    // Energy 3 of 4 fills 0.75 of the bar; without the cast, integer division would give 0. A
    // maximum of 0 leaves the bar empty.
    imgFillEnergy.SetFill(horse.max_energy > 0 ? double(horse.current_energy) / horse.max_energy : 0);
    imgFillEnergy.SetTint(GameDataConfig::Instance().GetEnergyBarColor(horse.current_energy));
    txtPrice1h.SetText(PriceOf(RecoverType::NOT_FULL));
    txtPriceFull.SetText(PriceOf(RecoverType::FULL));
}

void EnergyRecoverPopup::WhileHiding() {
    m_boosters.Drop();
}

/// Nobody pays for energy that the horse may have by now.
void EnergyRecoverPopup::Update(const HorseDetailData& horse) {
    if (!Properties().HorseData || Properties().HorseData->id != horse.id) return;
    // Stored even while the popup isn't open; only the redraw depends on that.
    Properties().HorseData = std::make_shared<HorseDetailData>(horse);
    if (IsOpen()) OnPropertiesSet();
}

void EnergyRecoverPopup::Buy(RecoverType type) {
    ItemController::Instance()->RecoverEnergy(Properties().HorseData->id, type, true);
}

void EnergyRecoverPopup::OfferBoosters() {
    // The id is copied at the tap, so the choice is for the horse shown then, whatever the
    // properties hold when the page comes.
    const auto offer = [horseId = Properties().HorseData->id](const BoostRes& page) {
        auto choice = std::make_shared<DopingSelectItemProperties>();
        choice->BoostResponse = page;
        choice->HorseId = horseId;
        choice->IsEnergyList = true;
        OpenPopup(ScreenIds::DopingSelectItemPopup, choice);
    };
    ItemController::Instance()->GetBoost(BoostType::ENERGY, 1,
                                         m_boosters.Into(Reading::Quiet, offer).Holding(ShowBusyPopup()));
}

}  // namespace Trovenna
