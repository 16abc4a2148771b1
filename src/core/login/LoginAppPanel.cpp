#include "core/login/LoginAppPanel.h"

#include "api/LoginApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "core/LoginInfoLoader.h"
#include "core/Messages.h"
#include "core/WalletAnswer.h"
#include "core/login/ConnectVRXPopup.h"
#include "core/login/EnterGame.h"
#include "core/login/LoginSignals.h"
#include "engine/Log.h"
#include "engine/data/Record.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

void EnableLoginButton() {
    Signals::Get<OnEnableLoginButton>().Dispatch(true);
}

void OpenPartnerPage(const QString& path) {
    FunctionUtils::OpenURL(NetworkManager::Instance()->VireoxUrl() + path);
}

void OfferPartnerLink() {
    UIFrameManager::Instance()->OpenWindow(ScreenIds::ConnectVRXPopup,
                                           std::make_shared<ConnectVRXProperties>(), true);
}

void AskToQuit() {
    auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "Information";
    question->Message = "Do you want to quit game?";
    question->ShowOption = true;
    question->OnClickOK = [] { Device().phone->Quit(); };
    UIFrameManager::Instance()->OpenWindow(ScreenIds::MessegerPopup, question, true);
}

}  // namespace

void LoginAppPanel::AddListeners() {
    Signals::Get<OnEnableLoginButton>().AddListener(
        this, [this](bool enabled) { m_btnLogin.SetInteractable(enabled); });
    m_loginObj.SetShown(false);

    m_btnLogin.clicked.AddListener(this, &LoginAppPanel::SignInByPassword);
    m_btnLoginMetamask.clicked.AddListener(this, [this] { SignInByWallet(Wallet::METAMASK); });
    m_btnLoginTokenPocket.clicked.AddListener(this, [this] { SignInByWallet(Wallet::TOKEN_POCKET); });
    m_btnLoginUsername.clicked.AddListener(this, [this] {
        ShowEmailForm(true);
        TNWeb3Wallet::StopAwait();
        GameApp::Instance()->IsLoginViaWallet = false;
        LoginInfoLoader::SaveIsLoginByWallet(false);
    });
    m_btnBack.clicked.AddListener(this, [this] { ShowEmailForm(false); });
    m_btnFogotPassword.clicked.AddListener(this, [] { OpenPartnerPage("/forgot-password"); });
    m_btnRegisAccount.clicked.AddListener(this, [] { OpenPartnerPage("/register"); });
    m_btnClose.clicked.AddListener(this, AskToQuit);
}

void LoginAppPanel::ShowEmailForm(bool shown) {
    m_loginObj.SetShown(shown);
    m_btnLoginUsername.SetShown(!shown);
    objLoginWithWallet.SetShown(!shown);
}

void LoginAppPanel::OnPropertiesSet() {
    m_inputEmail.SetText(LoginInfoLoader::SavedEmail());
    m_inputPassword.SetText(LoginInfoLoader::SavedPassword());
    m_rememberPassword.SetOn(!m_inputPassword.GetText().isEmpty());
    LoginInfoLoader::DeleteAll();
}

void LoginAppPanel::OnEnabled() {
    if (std::exchange(GameApp::Instance()->IsForceToLogIn, false))
        ShowMessage("Oops!", "Your session has expired.\nPlease login again.");
}

// Both ways

/// The button is locked while the request runs. When no answer comes, it is usable again at once.
RequestCallback LoginAppPanel::SignInCallback() {
    return RequestCallback(this, &LoginAppPanel::OnSignIn).WhenEnded([](RequestEnd end) {
        if (end != RequestEnd::Answered) EnableLoginButton();
    });
}

void LoginAppPanel::OnSignIn(bool, int code, const QByteArray& body) {
    const SigninInfo info = ReadRecord<SignInResponse>(body).data;
    if (code != 200 || info.access_token.isEmpty())
        return ShowMessage("Information", ServerMessage(body), EnableLoginButton);

    NetworkManager::Instance()->InitSignInfo(info);
    LoginInfoLoader::SaveLoginInfo(info);
    if (GameApp::Instance()->IsLoginViaWallet)
        return MainMenuApiHelper::GetUserInfo({this, &LoginAppPanel::OnWalletUser}, false);
    ShowPopupSyncHorse();
    NoticeSignIn();
}

// By password

void LoginAppPanel::SignInByPassword() {
    const QString email = m_inputEmail.GetText();
    const QString password = m_inputPassword.GetText();
    Signals::Get<OnEnableLoginButton>().Dispatch(false);
    if (email.isEmpty() || password.isEmpty())
        return ShowMessage("INVALID ACCOUNT", "Account or password incorect", EnableLoginButton);
    LoginInfoLoader::SaveAccount(email, m_rememberPassword.IsOn() ? password : QString());
    LoginApiHelper::Login(email, password, SignInCallback());
}

// By wallet

void LoginAppPanel::SignInByWallet(Wallet wallet) {
    GameApp::Instance()->IsLoginViaWallet = true;
    TNWeb3Wallet::StopAwait();
    TNWeb3Wallet::Wallet = wallet;
    LoginApiHelper::GetRandomMessage({this, &LoginAppPanel::OnRandomMessage});
    LoginInfoLoader::SaveIsLoginByWallet(true);
    LoginInfoLoader::SaveLoginWalletType(wallet);
}

void LoginAppPanel::OnRandomMessage(bool, int code, const QByteArray& body) {
    if (code != 200) return Log::Line("OnGetRandomMessage error " + QString::fromUtf8(body));
    if (!GameApp::Instance()->IsLoginViaWallet) return;  // the player has turned to the e-mail form meanwhile
    StartRoutine(Sign(ReadRecord<RandomMessageResponse>(body).data.message));
}

Routine LoginAppPanel::Sign(QString message) {
    const QStringList answer = co_await TNWeb3Wallet::Sign(message);
    if (!WalletAnswer::IsSignature(answer)) co_return;
    const ParameterTable signature{
        {"address", answer[0]}, {"message", answer[1]}, {"sign", answer[2]}, {"device_type", "MOBILE"}};
    LoginApiHelper::Login(signature, SignInCallback());
    GameApp::Instance()->UserAddress = answer[0];
}

void LoginAppPanel::OnWalletUser(bool, int code, const QByteArray& body) {
    if (code != 200) return;
    const UserInfomation user = ReadRecord<UserInfomationResponse>(body).data;
    const bool isUnlinked = user.first_web_login && user.vrx_id.isEmpty();
    ShowPopupSyncHorse(isUnlinked ? OfferPartnerLink : EnterGame);
}

}  // namespace Trovenna
