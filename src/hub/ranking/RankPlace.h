#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// The place of a row in a ranking: a medal and its colour for the first three, a number for the others.
class RankPlace : public Control {
public:
    using Control::Control;

    /// Places count from 1; 0 is none.
    void Show(int place, int numberSize = 68);

    Image imgBackground{this, "imgBackground"};
    Image imgMedal{this, "imgMedal"};
    Text txtRank{this, "txtRank"};
};

}  // namespace Trovenna
