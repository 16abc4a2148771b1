#pragma once

#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

class UIIngameController;

/// Says that the race is waiting for something, and sees to it that it doesn't wait for ever: a player is
/// offered a way out, and a broadcast on a screen of its own begins again.
class ErrorLoadingPanel : public Component {
public:
    ErrorLoadingPanel(UIIngameController& ui, const QString& reason);

    void SetActive(bool active);

    void OnUpdate() override;

private:
    Text txtReason{this, "txtReason"};

    UIIngameController& m_ui;
    bool _isCheckTimeOut = false;
    double _time = 0;  ///< seconds of waiting
};

}  // namespace Trovenna
