/*
 * Writes the race and course names and rebuilds the list of horses from scratch on each Init.
 */
#include "race/ui/intro/StartRaceInfoPanel.h"

#include "api/records/RaceRecords.h"
#include "race/horse/BaseHorseController.h"
#include "race/ui/ranking/MainGamePanel.h"

namespace Trovenna {

void StartRaceInfoPanel::SetRace(const RaceDetailData& race) {
    txtRaceName1.SetText(RichText::Escape(race.name));
    txtRaceName2.SetText(race.course.name);
}

void StartRaceInfoPanel::Init(const std::vector<BaseHorseController*>& horses) {
    horseInforPanels.Clear();
    for (const BaseHorseController* horse : horses) {
        // Skipped horses take no row, so they don't count towards the limit.
        if (!horse || !horse->IsAvailable() || horseInforPanels.Count() == MainGamePanel::MostRows) continue;
        HorseInfoIngamePanel& row = horseInforPanels.Add();
        // Set before Init, which reads it to choose between owner and gate.
        row.showOwner = true;
        row.Init(*horse, 0);
    }
}

}  // namespace Trovenna
