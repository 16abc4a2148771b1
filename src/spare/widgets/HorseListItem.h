/*
 * Declares a list line whose controls are bound by name to its looks and stay private. The owner
 * reaches them only through Init, which hands over a horse and what a tap on it should do.
 */
#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// A horse on one line, for short lists. Its looks are HorseListRow.
class HorseListItem : public Component {
public:
    // `index` is written as it is given, so the caller decides where counting starts. The callback
    // gets the record from the latest call.
    void Init(int index, const HorseDetailData& data,
              const Callback<const HorseDetailData&>& onClickCallback);

private:
    // Each string is the name under which the looks offer the part, so the two must be renamed
    // together.
    Button button{this, "button"};
    Text txtIndex{this, "txtIndex"};
    Text txtName{this, "txtName"};
    Text txtClass{this, "txtClass"};
    Text txtStatus{this, "txtStatus"};
    Image imgAvatar{this, "imgAvatar"};
    Image imgBloodLine{this, "imgBloodLine"};
    Image imgGender{this, "imgGender"};
    Image imgRegion{this, "imgRegion"};
    Control objArmor{this, "objArmor"};
    Control objNewRecord{this, "objNewRecord"};
    Control objVipPass{this, "objVipPass"};
    Control objBorrowed{this, "objBorrowed"};
    Control objInactive{this, "objInactive"};
};

}  // namespace Trovenna
