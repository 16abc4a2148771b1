#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/InfoPanelProperties.h"
#include "ui/widgets/OutsideTap.h"

namespace Trovenna {

/// An explanation in a speech bubble, beside the thing that it explains. A tap anywhere else closes it.
class InfoPanel : public AWindowController<InfoPanelProperties> {
public:
    Text textInfo{this, "textInfo"};
    Text textTitle{this, "textTitle"};
    Button buttonClose{this, "buttonClose"};
    Control rtfmBackground{this, "rtfmBackground"};  ///< the bubble
    Control rtfmSymbol{this, "rtfmSymbol"};          ///< its pointer
    Control _rtfmPanel{this, "_rtfmPanel"};          ///< the whole screen

    void OnEnabled() override;
    void OnUpdate() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    Routine PlaceBubble();
    void ReAnchor();

    OutsideTap m_outsideTap;
};

}  // namespace Trovenna
