#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "routes/EconomyRoutes.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/OutsideTap.h"

namespace Trovenna {

/// Tells, beside the icon that was tapped, what a horse wears there. A tap anywhere else closes it.
class ArmorSkinInfoPopup : public AWindowController<ArmorSkinInfoPopupProperties> {
public:
    void OnUpdate() override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    const WeaponData* Piece() const;

    Control tapped{this, "tapped"};  ///< stands on the icon; the looks keep the panel near it and on screen
    Control rtfmBackground{this, "rtfmBackground"};
    Button buttonClose{this, "buttonClose"};
    Image imageArmorSkin{this, "imageArmorSkin"};
    Image imageRarity{this, "imageRarity"};
    Text textNameArmorOrSkin{this, "textNameArmorOrSkin"};
    Text textType{this, "textType"};
    Text textAttributes{this, "textAttributes"};
    Text textDescription{this, "textDescription"};
    OutsideTap m_outsideTap;
};

}  // namespace Trovenna
