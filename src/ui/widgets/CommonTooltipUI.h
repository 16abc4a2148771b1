#pragma once

#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// A title and an explanation. The screen that shows it fills it.
class CommonTooltipUI : public Component {
public:
    Text _textInfo{this, "_textInfo"};
    Text _textTitle{this, "_textTitle"};

    void Init(const QString& info, const QString& title) {
        _textInfo.SetText(info);
        _textTitle.SetText(title);
    }
};

}  // namespace Trovenna
