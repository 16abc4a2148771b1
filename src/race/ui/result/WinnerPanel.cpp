/*
 * Fills the winner's panel in one pass from the horse's race record, its gate and its optional
 * details. The career figures come from a copy that already counts this win.
 */
#include "race/ui/result/WinnerPanel.h"

#include "api/records/HorseRecords.h"
#include "content/SpriteManager.h"
#include "kit/Texts.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

namespace {

// Takes the career by value, so the race record stays as it was and a second InitData doesn't
// count the win twice.
HorseCareer WithThisWin(HorseCareer career) {
    ++career.winCount;
    ++career.firstCount;
    return career;
}

}  // namespace

void WinnerPanel::InitData(const BaseHorseController& horse, bool hasHorseReachedNewRecord) {
    const RaceHorseData& record = *horse.Data->RaceData;
    const HorseCareer career = WithThisWin(record.career);
    gateElement.Init(horse.Data->GateIndex, false);
    txtHorseName.SetText(Texts::Name(record.name, record.guild.guild_tag));
    txtOwner.SetText(Texts::Name(record.owner.Name(), record.owner.guild_tag));
    // With 4 firsts, 3 seconds and 2 thirds before the race, this is 5 + 3 + 2 = 10.
    const int placings = career.firstCount + career.secondCount + career.thirdCount;
    txtWinRate.SetText(Texts::Rates(career.firstCount, placings, career.TotalRace()));
    txtCareer.SetText(career.CareerShow());

    const HorseBloodLine& bloodline = record.BloodLine();
    // A colour code that QColor can't read leaves the icon as it is.
    if (const QColor colour(bloodline.ColorCode()); colour.isValid())
        _colorIcon.Init(colour, bloodline.color);
    _bloodlineIcon.Init(SpriteManager::Instance()->GetBloodlineSprite(bloodline.id),
                        bloodline.name + " - " + bloodline.type, HorseAbilityIconKind::BLOODLINE);
    objIconNewRecord.SetShown(hasHorseReachedNewRecord);
    objIconVipPass.SetShown(horse.HorseDetail() && horse.HorseDetail()->msp_details.msp);
}

}  // namespace Trovenna
