#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "kit/horse/ClassElement.h"
#include "kit/horse/HorseAvatarUIController.h"

namespace Trovenna {

/// A horse at a glance, for a grid: portrait, name, class, career and marks. Whoever shows it adds a status
/// and a line of their own, and may write any text in their own way after Init.
class HorseCard : public Control {
public:
    using Control::Control;

    Button button{this, "button", Optional};
    HorseAvatarUIController avatar{this, "avatar"};
    ClassElement classBadge{this, "classBadge"};
    Image imgGender{this, "imgGender"};
    Image imgFlag{this, "imgFlag"};
    Text txtName{this, "txtName"};
    Text txtCareer{this, "txtCareer"};
    Text txtWinRate{this, "txtWinRate"};
    Text txtStatus{this, "txtStatus"};  ///< a badge on the portrait, in the text's colour; none while empty

    Control objDoping{this, "objDoping"};
    Control objNewRecord{this, "objNewRecord"};
    Control objVipPass{this, "objVipPass"};
    Control objBorrowed{this, "objBorrowed"};

    /// Records of other shapes fill what they know into a HorseDetailData.
    void Init(const HorseDetailData& horse);
};

}  // namespace Trovenna
