/*
 * Presents a horse on the card with a timed routine: an effect covers the change, the listener is
 * told, the card is filled from the horse's records, and the effect is hidden again. A new Init
 * replaces both the callback and the routine, so one presentation runs at a time.
 */
#include "race/ui/intro/HorseShowUpPanel.h"

#include "api/records/HorseRecords.h"
#include "content/SpriteManager.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"
#include "race/horse/BaseHorseController.h"
#include "race/horse/HorseLookData.h"
#include "race/scene/GameController.h"

namespace Trovenna {

void HorseShowUpPanel::Init(int gateIndex, BaseHorseController& horse, double timeShowEffect,
                            const Callback<>& onChangeEvent) {
    Owner().SetActive(true);
    OnChangeEvent = onChangeEvent;
    // The routine reads OnChangeEvent when it wakes. Left running, the old one would call the new
    // callback too early and put the former horse on the card.
    m_presenting.Stop();
    m_presenting = StartRoutine(IEShowInfor(gateIndex, &horse, timeShowEffect));
}

// The horse is held as a Ref and checked after the wait, because it may be gone by then; the event
// is sent either way. With a `timeShowEffect` of 4, the card changes at 0.5 s and the effect is
// hidden at 2.5 s.
Routine HorseShowUpPanel::IEShowInfor(int gateIndex, Ref<BaseHorseController> horse, double timeShowEffect) {
    panelEffect.SetShown(true);
    co_await Wait::Seconds(timeShowEffect * 0.125);
    OnChangeEvent();
    if (horse) ShowInfor(gateIndex, *horse);
    co_await Wait::Seconds(timeShowEffect * 0.5);
    panelEffect.SetShown(false);
}

void HorseShowUpPanel::ShowInfor(int gateIndex, const BaseHorseController& horse) {
    const RaceHorseData& record = *horse.Data->RaceData;
    const HorseBloodLine& bloodline = record.BloodLine();
    const HorseDetailData* detail = horse.HorseDetail();

    gateElement.Init(gateIndex, false);
    txtHorseName.SetText(Texts::Name(record.name, record.guild.guild_tag));
    txtOwner.SetText(Texts::Name(record.owner.Name(), record.owner.guild_tag));
    txtWinRate.SetText(record.TotalRace() > 0 ? record.winrate() + "% - " + record.thirdrate() + "%" : "---");
    txtCareer.SetText(record.careerShow());
    txtColor.SetText(record.color());
    // A code that doesn't parse as a colour leaves both tints as they are.
    if (const QColor colour(bloodline.ColorCode()); colour.isValid()) {
        imgNamePanel.SetTint(colour);
        imgColor.SetTint(colour);
    }
    iconHighlight.SetShown(record.highlight);
    objIconNewRecord.SetShown(detail && detail->is_new_record);
    const GameController* race = GameController::Instance();
    objIconRaceCreatedByUser.SetShown(race && race->IsRaceCreatedByUser);

    const SpriteManager& sprites = *SpriteManager::Instance();
    const HorseLookData& looks = HorseLookData::instance();
    txtGender.SetSprite(record.gender == "FEMALE" ? looks.sprFemale : looks.sprMale);
    // The detail can be null, in which case this default region supplies the flag and the new
    // record icon stays hidden.
    imgFlagIcon.SetSprite(sprites.GetFlagSprite(detail ? detail->region : "TOKYO"));
    _bloodlineIcon.Init(sprites.GetBloodlineSprite(bloodline.id), bloodline.name + " - " + bloodline.type,
                        HorseAbilityIconKind::BLOODLINE);
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(record.SubAvatar(), Awaited(imgHorseAvatar));
}

}  // namespace Trovenna
