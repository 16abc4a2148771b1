/*
 * Declares the list cell for one record, with filling split in two so that it works with or
 * without a shared pointer.
 */
#pragma once

#include "api/records/NewRecordRecords.h"
#include "engine/controls/List.h"
#include "kit/horse/ClassElement.h"

namespace Trovenna {

/// One course record that a horse holds.
class RaceNewRecordElement : public Cell<NewRecordHolderInfo> {
public:
    // The record's date alone decides whether two entries are the same one.
    static bool IsSame(const NewRecordHolderInfo& before, const NewRecordHolderInfo& now) {
        return before.record_date == now.record_date;
    }

    // The list's way in; the pointer must not be null, as it is dereferenced at once.
    void UpdateContent(const std::shared_ptr<NewRecordHolderInfo>& record) override { Setup(*record); }
    void Setup(const NewRecordHolderInfo& record);

private:
    Text txtRaceName{this, "txtRaceName"};
    Text txtCourse{this, "txtCourse"};
    Image imgCourse{this, "imgCourse"};
    ClassElement racingClass{this, "racingClass"};
    Text txtField{this, "txtField"};
    Text txtDistance{this, "txtDistance"};
    Text txtRecordTime{this, "txtRecordTime"};
    Text txtRecordDate{this, "txtRecordDate"};
};

}  // namespace Trovenna
