#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

/// A message that the player confirms, or answers with yes or no.
class MessegerPopupUI : public AWindowController<MessegerPopupProperties> {
public:
    Text m_txtTitle{this, "m_txtTitle"};
    Text m_txtContent{this, "m_txtContent"};
    Text m_txtOKText{this, "m_txtOKText"};
    Text m_txtCancelText{this, "m_txtCancelText"};
    Button m_btnOk{this, "m_btnOk"};
    Button m_btnCancel{this, "m_btnCancel"};
    Control parting{this, "parting", Control::Optional};  ///< shown where the cancel button is the golden one

    bool useType1 = false;  ///< an answer also closes the message that this one was opened over

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

    /// Closes the popup, then runs the action.
    void Answer(Callback<> action);
};

}  // namespace Trovenna
