/*
 * Declares the list cell for one past race, which the list fills through UpdateContent and tells
 * apart through IsSame.
 */
#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/List.h"
#include "kit/horse/ClassElement.h"
#include "kit/race/RaceFactorConditions.h"

namespace Trovenna {

/// One race that a horse has run.
class RaceHistoryItemElement : public Cell<HorseRaceHistoryRecord> {
public:
    // Rows are matched by the race's id alone, so a record whose other values have changed still
    // counts as the same race.
    static bool IsSame(const HorseRaceHistoryRecord& before, const HorseRaceHistoryRecord& now) {
        return before.race_id == now.race_id;
    }

    void UpdateContent(const std::shared_ptr<HorseRaceHistoryRecord>& race) override;

    // Needs no cell, so the wording of a position can be had elsewhere too.
    static QString GetPositionText(int position);

private:
    void ShowMoney(const HorseRaceHistoryRecord& race);

    Text txtPosition{this, "txtPosition"};
    Text txtRaceName{this, "txtRaceName"};
    Text txtDate{this, "txtDate"};
    Text txtCourse{this, "txtCourse"};
    Image imgCourse{this, "imgCourse"};
    ClassElement racingClass{this, "racingClass"};
    Text txtFieldType{this, "txtFieldType"};
    Text txtDistance{this, "txtDistance"};
    Text txtEntryFee{this, "txtEntryFee"};
    Text txtPrize{this, "txtPrize"};
    RaceFactorConditions conditions{this, "conditions"};
};

}  // namespace Trovenna
