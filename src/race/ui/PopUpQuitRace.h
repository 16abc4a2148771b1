#pragma once

#include "engine/objects/Template.h"
#include "ui/popups/MessegerPopupUI.h"

namespace Trovenna {

/// Asks whether the player wants to leave a race. Its third answer leads back to where they came from.
class PopUpQuitRace : public MessegerPopupUI {
public:
    static Template Window();

    Button m_btnBack{this, "m_btnBack"};

protected:
    void AddListeners() override;
};

}  // namespace Trovenna
