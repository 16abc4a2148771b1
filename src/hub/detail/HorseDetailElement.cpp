/*
 * Loads one horse and shows it read-only in a popup, with a loading panel before and a retry
 * button after a failure. Open wraps the request in properties, setting them starts Load, and a
 * good answer goes to Init, which fills the sheet and only then uncovers it.
 */
#include "hub/detail/HorseDetailElement.h"

#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"

namespace Trovenna {

// The properties are copied into a shared object, so callers may pass a temporary.
void HorseDetailElement::Open(const HorsePopupProperties& horse) {
    OpenPopup(ScreenIds::HorseViewPopUp, std::make_shared<HorsePopupProperties>(horse));
}

void HorseDetailElement::AddListeners() {
    m_btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    m_btnRetry.clicked.AddListener(this, &HorseDetailElement::Load);
}

// On coming back to the popup the sheet filled earlier stays as it is.
void HorseDetailElement::OnPropertiesSet() {
    if (!IsBack()) Load();
}

// Serves both the first try and the retry button, so it puts all three controls back to the
// waiting state. After a failure the loading panel stays and the retry button joins it.
void HorseDetailElement::Load() {
    m_dataContainer.SetShown(false);
    m_panelLoading.SetShown(true);
    m_btnRetry.SetShown(false);

    const CallbackFor<HorseDetailResponse> answer = m_reading.Into(
        Reading::Told, [this](const HorseDetailData& horse) { Init(horse); },
        [this] { m_btnRetry.SetShown(true); });
    // RaceData is read in the second branch only; a record holder is fetched by its id alone.
    if (Properties().IsCurrentRecordHolder)
        MainMenuApiHelper::GetHorseById(Properties().HorseId, answer);
    else
        MainMenuApiHelper::GetHorseByIdInRace(Properties().HorseId, Properties().RaceData->id, answer);
}

void HorseDetailElement::Init(const HorseDetailData& horse) {
    HorseSheet& sheet = m_dataContainer;
    sheet.Init(horse, HorseSheet::ReadOnly);
    sheet.txtName.SetText(Texts::Name(horse.Name(), horse.guild.guild_tag));
    // The tag under the owner's entry wins; the one under the user's is used where that is empty.
    sheet.SetOwner(horse.user.id, horse.user.name,
                   horse.owner.guild_tag.isEmpty() ? horse.user.guild_tag : horse.owner.guild_tag);
    sheet.imgEnergy.SetShown(horse.user.id == NetworkManager::Instance()->UserInfo().user_id);

    const Career& career = horse.career;
    const int counted = career.win_count + career.lose_count;
    const int placed = career.first_count + career.second_count + career.third_count;
    sheet.txtCareer.SetText(Texts::BrightCareer(career));
    // Rates are taken over wins plus losses, not over all races: 4 wins and 6 losses with 2 first,
    // 1 second and 1 third place give 2 and 4 out of 10. Where there are races but neither wins
    // nor losses, 0 out of 1 is passed, which gives zero rates without a division by zero.
    sheet.txtWinRate.SetText(career.total_number_of_races <= 0 ? Texts::None
                             : counted > 0 ? Texts::BrightRates(career.first_count, placed, counted)
                                           : Texts::BrightRates(0, 0, 1));

    // Rivals learn that a horse is doped, but not with what.
    sheet.abilities.itemPlus.SetShown(false);
    for (AbilityWithAddDopingElement& ability : sheet.abilities.m_abilityElements)
        for (ButtonAddDoping& slot : ability.btnAddDopings) slot.SetShown(false);

    m_panelLoading.SetShown(false);
    sheet.SetShown(true);
}

}  // namespace Trovenna
