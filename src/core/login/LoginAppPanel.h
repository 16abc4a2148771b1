#pragma once

#include "api/RequestCallback.h"
#include "core/TNWeb3Wallet.h"
#include "engine/controls/Button.h"
#include "engine/controls/Toggle.h"
#include "ui/frame/APanelController.h"
#include "ui/widgets/InputFieldSprite.h"

namespace Trovenna {
using namespace engine;

/// Where players sign in, with an e-mail address and password or with a signature from their wallet. Showing
/// it signs them out.
class LoginAppPanel : public APanelController<PanelProperties> {
public:
    void OnEnabled() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void ShowEmailForm(bool shown);
    void FillInPassword();
    void BeginAnew();
    RequestCallback AnswerTo(void (LoginAppPanel::*take)(int code, const QByteArray& body));
    void OnSignIn(int code, const QByteArray& body);

    void TurnToEmail();
    void SignInByPassword();

    void SignInByWallet(Wallet wallet);
    void OnRandomMessage(int code, const QByteArray& body);
    Routine Sign(QString message);
    void ReadWalletUser();
    void OnWalletUser(int code, const QByteArray& body);

    InputFieldSprite m_inputEmail{this, "m_inputEmail", SpriteIcon::Email};
    InputFieldSprite m_inputPassword{this, "m_inputPassword", SpriteIcon::Lock, true};
    Toggle m_rememberPassword{this, "m_rememberPassword"};
    Button m_btnLogin{this, "m_btnLogin"};
    Button m_btnFogotPassword{this, "m_btnFogotPassword"};
    Button m_btnRegisAccount{this, "m_btnRegisAccount"};
    Button m_btnClose{this, "m_btnClose"};
    Button m_btnLoginUsername{this, "m_btnLoginUsername"};
    Button m_btnLoginMetamask{this, "m_btnLoginMetamask"};
    Button m_btnLoginTokenPocket{this, "m_btnLoginTokenPocket"};
    Button m_btnBack{this, "m_btnBack"};
    Control m_loginObj{this, "m_loginObj"};                  ///< the e-mail form
    Control objLoginWithWallet{this, "objLoginWithWallet"};  ///< the wallet buttons

    int m_attempt = 0;         ///< number of the sign-in under way: answers to earlier ones change nothing
    bool m_lacksUser = false;  ///< signed in by wallet, but the player's record was refused
};

}  // namespace Trovenna
