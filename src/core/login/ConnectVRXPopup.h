#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {
using namespace engine;

struct ConnectVRXProperties : WindowProperties {};

/// Offers players who signed in by wallet for the first time to link their account of the partner platform.
class ConnectVRXPopup : public AWindowController<ConnectVRXProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { ++m_showing; }

private:
    void Connect();
    void OnConnect(int code, const QByteArray& body);
    void Enter();

    InputField inputEmail{this, "inputEmail"};
    InputField inputPassword{this, "inputPassword"};
    Text txtError{this, "txtError"};
    Button btnConnect{this, "btnConnect"};
    Button btnRegister{this, "btnRegister"};
    Button btnCancel{this, "btnCancel"};

    int m_showing = 0;  ///< answers to an earlier one are dropped
};

}  // namespace Trovenna
