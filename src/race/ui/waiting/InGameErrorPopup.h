#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

/// Why a race can't go on, with a way back, or with the choice to quit or to load it again.
class InGameErrorPopup : public Component {
public:
    explicit InGameErrorPopup(PanelSignals& tells) : m_tells(tells) {}

    void ShowPopupMess(bool isShow, bool showBack, const QString& text, const Callback<>& onBack);

    void OnCreated() override;

private:
    Text txtContent{this, "txtContent"};
    Button btnBack{this, "btnBack"};
    Control objGroupButton{this, "objGroupButton"};
    Button btnQuit{this, "btnQuit"};
    Button btnReload{this, "btnReload"};

    PanelSignals& m_tells;
    Callback<> m_onBack;
};

}  // namespace Trovenna
