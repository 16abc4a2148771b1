#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/frame/APanelController.h"

namespace Trovenna {
using namespace engine;

struct BGPanelProperties : PanelProperties {
    Sprite BGSprite;  ///< none leaves the picture as it is
};

/// What stands behind the panels of the login scene, with the version in a corner.
class BGPanel : public APanelController<BGPanelProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    Image m_imgBG{this, "m_imgBG"};
    Text m_textVersion{this, "m_textVersion"};
};

}  // namespace Trovenna
