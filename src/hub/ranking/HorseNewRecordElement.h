/*
 * Declares the item and the row for the list of course records. An item pairs a position with its
 * own copy of the record, and UpdateContent passes both to Init, which fills the controls and
 * stores the owner's id for the tap.
 */
#pragma once

#include "api/records/NewRecordRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/List.h"
#include "hub/ranking/RankPlace.h"
#include "kit/horse/ClassElement.h"

namespace Trovenna {

struct HorseNewRecordItemData {
    // Counts from 0, across the server's pages; the row shows one more.
    int Index = 0;
    HorseNewRecordInfo Data;
};

/// One record and the horse that holds it. A tap shows its owner.
class HorseNewRecordElement : public Cell<HorseNewRecordItemData> {
public:
    // Only the id counts: a new position or changed details under the same id still compare as the
    // same.
    static bool IsSame(const HorseNewRecordItemData& before, const HorseNewRecordItemData& now) {
        return before.Data.id == now.Data.id;
    }

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<HorseNewRecordItemData>& item) override {
        Init(item->Index, item->Data);
    }
    void Init(int index, const HorseNewRecordInfo& holder);

private:
    Button m_btnShowOwnerInfo{this, "m_btnShowOwnerInfo"};
    RankPlace place{this, "place"};
    Image imgHorse{this, "imgHorse"};
    Image imgGender{this, "imgGender"};
    Image imgFlag{this, "imgFlag"};
    Text txtName{this, "txtName"};
    Text txtOwner{this, "txtOwner"};
    ClassElement racingClass{this, "racingClass"};
    Text txtField{this, "txtField"};
    Text txtDistance{this, "txtDistance"};
    Text txtTime{this, "txtTime"};
    Text txtDate{this, "txtDate"};

    int m_ownerId = 0;
};

}  // namespace Trovenna
