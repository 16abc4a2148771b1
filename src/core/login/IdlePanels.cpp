/*
 * Wires the buttons of the e-mail code panels; going back asks for the sign-in panel and names
 * this one as the panel to hide.
 */
#include "core/login/IdlePanels.h"

#include "core/Messages.h"
#include "core/login/LoginSignals.h"

namespace Trovenna {

void EmailCodePanel::AddListeners() {
    m_btnBackToLogin.clicked.AddListener(this,
                                         [this] { Signals::Get<OnShowMenuLoginApp>().Dispatch(ScreenId()); });
    m_btnSendCode.clicked.AddListener(this, [this] {
        if (m_inputEmail.GetText().isEmpty()) ShowMessage("INVALID EMAIL", "Account incorect");
    });
}

}  // namespace Trovenna
