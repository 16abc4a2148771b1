#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct FarmingConfirmProperties : WindowProperties {
    QString Title;
    QString Content;
    Callback<> ActionYes;
};

/// Shows the terms of a farm before a horse goes into it or comes out.
class FarmingConfirmPopup : public AWindowController<FarmingConfirmProperties> {
public:
    Text txtTitle{this, "txtTitle"};
    Text txtContent{this, "txtContent"};
    Button btnYes{this, "btnYes"};
    Button btnNo{this, "btnNo"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnClickYes();
    void OnClickNo() { UI_Close(); }
};

/// Opens it. In place of an Action's own question:
///
///     ConfirmFarming(title, terms, {this, [this, steps] { m_transfer.Run(steps); }});
void ConfirmFarming(const QString& title, const QString& content, const Callback<>& agreed);

}  // namespace Trovenna
