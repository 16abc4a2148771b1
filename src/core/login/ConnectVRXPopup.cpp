/*
 * Runs the form that links a partner account before the game is entered. Connect checks the
 * fields, locks the button and sends them; success and cancelling both lead to Enter. Each request
 * remembers the value of m_showing it was sent under, which hiding the window raises, so a late
 * answer can't act on a later showing.
 */
#include "core/login/ConnectVRXPopup.h"

#include "api/LoginApiHelper.h"
#include "api/NetworkManager.h"
#include "base/FunctionUtils.h"
#include "core/Messages.h"
#include "core/login/EnterGame.h"

namespace Trovenna {

void ConnectVRXPopup::AddListeners() {
    inputEmail.SetContent(InputField::Address);
    inputPassword.SetContent(InputField::Password);
    inputPassword.SetMasked(true);
    btnConnect.clicked.AddListener(this, &ConnectVRXPopup::Connect);
    btnCancel.clicked.AddListener(this, &ConnectVRXPopup::Enter);
    btnRegister.clicked.AddListener(
        this, [] { FunctionUtils::OpenURL(NetworkManager::Instance()->VireoxUrl() + "/register"); });
}

void ConnectVRXPopup::OnPropertiesSet() {
    // On the way back, the typed texts, the error and the state of the button stay as they were.
    if (IsBack()) return;
    btnConnect.SetInteractable(true);
    inputEmail.SetTextSilently({});
    inputPassword.SetTextSilently({});
    txtError.SetText({});
}

void ConnectVRXPopup::Connect() {
    // Spaces alone don't count as a name, but they do count as a password.
    if (inputEmail.GetText().trimmed().isEmpty() || inputPassword.GetText().isEmpty())
        return txtError.SetText("Username or password cannot be empty");
    txtError.SetText({});
    btnConnect.SetInteractable(false);
    RequestCallback callback(this, [this, showing = m_showing](bool, int code, const QByteArray& body) {
        if (showing == m_showing) OnConnect(code, body);
    });
    callback.WhenEnded([this, showing = m_showing](RequestEnd end) {
        // Without this test an old request could unlock the button while one from a newer showing
        // still runs.
        if (showing != m_showing) return;
        btnConnect.SetInteractable(true);
        if (end == RequestEnd::Unnoticed) txtError.SetText(ServerMessage({}));
    });
    LoginApiHelper::ConnectVRX(inputEmail.GetText(), inputPassword.GetText(), callback);
}

void ConnectVRXPopup::OnConnect(int code, const QByteArray& body) {
    if (code == 200)
        Enter();
    else
        txtError.SetText(ServerMessage(body));
}

void ConnectVRXPopup::Enter() {
    UI_Close();
    EnterGame();
}

}  // namespace Trovenna
