#pragma once

#include "engine/controls/Button.h"
#include "ui/frame/APanelController.h"
#include "ui/widgets/InputFieldSprite.h"

// Panels of the login scene that nothing leads to: new accounts and forgotten passwords are the business of
// the partner's web pages, and the server has no requests for these.
namespace Trovenna {
using namespace engine;

class LoginWebPanel : public APanelController<> {
    Button m_btnLogin{this, "m_btnLogin"};
};

/// Asks for the e-mail address that a code is to go to.
class EmailCodePanel : public APanelController<> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override { m_inputEmail.SetText({}); }

private:
    InputFieldSprite m_inputEmail{this, "m_inputEmail", SpriteIcon::Email};
    Button m_btnSendCode{this, "m_btnSendCode"};
    Button m_btnBackToLogin{this, "m_btnBackToLogin"};
};

class FogotAppPanel : public EmailCodePanel {};
class RegisAppPanel : public EmailCodePanel {};

}  // namespace Trovenna
