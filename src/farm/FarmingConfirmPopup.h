#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "kit/Questions.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct FarmingConfirmProperties : WindowProperties {
    QString Title;
    QString Content;
    bool IsParting = false;  ///< the horse leaves the farm
    Callback<> ActionYes;
};

/// Shows the terms of a farm before a horse goes into it or comes out.
class FarmingConfirmPopup : public AWindowController<FarmingConfirmProperties> {
public:
    Text txtTitle{this, "txtTitle"};
    Text txtContent{this, "txtContent"};
    Button btnYes{this, "btnYes"};
    Button btnNo{this, "btnNo"};
    Control parting{this, "parting", Control::Optional};  ///< shown where "NO" is the golden answer

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnClickYes();
    void OnClickNo() { UI_Close(); }
};

/// Opens it. In place of an Action's own question:
///
///     ConfirmFarming({title, terms}, {this, [this, steps] { m_transfer.Run(steps); }});
void ConfirmFarming(const Question& question, const Callback<>& agreed);

}  // namespace Trovenna
