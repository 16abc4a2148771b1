/*
 * Signs the player in by password or by wallet, two paths that meet in OnSignIn. The wallet path
 * first fetches a message and has it signed in the wallet app, and after signing in it reads the
 * player's record before offering the game. Both paths start with BeginAnew, which raises
 * m_attempt; callbacks made by AnswerTo remember the number they started under, so answers to an
 * abandoned attempt are dropped.
 */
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
#include "routes/SessionSignals.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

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
    question->IsParting = true;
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
    m_btnLoginUsername.clicked.AddListener(this, &LoginAppPanel::TurnToEmail);
    m_btnBack.clicked.AddListener(this, [this] {
        ShowEmailForm(false);
        BeginAnew();
    });
    m_btnFogotPassword.clicked.AddListener(this, [] { OpenPartnerPage("/forgot-password"); });
    m_btnRegisAccount.clicked.AddListener(this, [] { OpenPartnerPage("/register"); });
    m_btnClose.clicked.AddListener(this, AskToQuit);
    Signals::Get<OnDailyAdOver>().AddListener(this, [this] {
        // The flag is cleared before the new read, so one refusal leads to one repeat;
        // ReadWalletUser sets it again if that fails too.
        if (std::exchange(m_lacksUser, false)) ReadWalletUser();
    });
}

void LoginAppPanel::ShowEmailForm(bool shown) {
    m_loginObj.SetShown(shown);
    m_btnLoginUsername.SetShown(!shown);
    objLoginWithWallet.SetShown(!shown);
}

void LoginAppPanel::OnPropertiesSet() {
    m_inputEmail.SetText(LoginInfoLoader::SavedEmail());
    m_inputPassword.SetText({});
    // Stays off unless FillInPassword finds a saved password, so the toggle matches what is in the
    // field.
    m_rememberPassword.SetOn(false);
    FillInPassword();
    LoginInfoLoader::DeleteAll();
}

/// The player may still be unlocking the keyring, or type it sooner.
void LoginAppPanel::FillInPassword() {
    constexpr double BetweenLooks = 0.1;  // seconds
    if (!Device().secrets->IsReady()) {
        After(BetweenLooks, [this] { FillInPassword(); });
        return;
    }
    const QString password = LoginInfoLoader::SavedPassword();
    // What the player typed during the wait wins over the saved password, and the toggle is then
    // left alone.
    if (password.isEmpty() || !m_inputPassword.GetText().isEmpty()) return;
    m_inputPassword.SetText(password);
    m_rememberPassword.SetOn(true);
}

void LoginAppPanel::OnEnabled() {
    // Taking the flag back while reading it shows the message once for each forced sign-out, not
    // whenever the panel is enabled.
    if (std::exchange(GameApp::Instance()->IsForceToLogIn, false))
        ShowMessage("Oops!", "Your session has expired.\nPlease login again.");
}

// Both ways

/// Whatever was under way is given up, also where the server has already signed the player in and the game is
/// on its way to the menu.
void LoginAppPanel::BeginAnew() {
    GameApp::Instance()->StopChangingScene();
    // From here on, answers to earlier requests fail the test in AnswerTo. If attempt 3 is
    // running, this makes it 4, and a late answer to 3 does nothing.
    ++m_attempt;
    m_lacksUser = false;
    // A Sign routine still waiting for the wallet gets a 401 list, which isn't a signature, and
    // ends without sending a login.
    TNWeb3Wallet::StopAwait();
    NetworkManager::Instance()->InitSignInfo({});
    LoginInfoLoader::DeleteSavedLoginInfo();
    EnableLoginButton();
}

/// The button is locked while a request runs. When no answer comes, it is usable again at once.
RequestCallback LoginAppPanel::AnswerTo(void (LoginAppPanel::*take)(int, const QByteArray&)) {
    RequestCallback callback(
        this, [=, this](bool, int code, const QByteArray& body) { (this->*take)(code, body); });
    // The number is taken when the callback is made and compared later, so call AnswerTo after
    // BeginAnew, not before it.
    callback.While([this, attempt = m_attempt] { return attempt == m_attempt; });
    return callback.WhenEnded([](RequestEnd end) {
        // After an answer the button is left to the handler: OnSignIn passes EnableLoginButton to
        // its error message, and on success the button stays locked.
        if (end == RequestEnd::Answered) return;
        EnableLoginButton();
        if (end == RequestEnd::Unnoticed) ShowToast(ServerMessage({}));
    });
}

void LoginAppPanel::OnSignIn(int code, const QByteArray& body) {
    const SigninInfo info = ReadRecord<SignInResponse>(body).data;
    // A 200 without an access token counts as a failure too, so no empty session is stored.
    if (code != 200 || info.access_token.isEmpty())
        return ShowMessage("Information", ServerMessage(body), EnableLoginButton);

    NetworkManager::Instance()->InitSignInfo(info);
    LoginInfoLoader::SaveLoginInfo(info);
    // By wallet, NoticeSignIn has to wait until the record is read and EnterGame runs. By password
    // it is called right here, and the sync question goes on to GoToHome by default.
    if (GameApp::Instance()->IsLoginViaWallet) return ReadWalletUser();
    ShowPopupSyncHorse();
    NoticeSignIn();
}

// By password

/// A sign-in by wallet that is still under way is given up.
void LoginAppPanel::TurnToEmail() {
    ShowEmailForm(true);
    // Clearing the flag makes OnSignIn take the password path. Coming from no wallet attempt,
    // nothing is given up.
    if (std::exchange(GameApp::Instance()->IsLoginViaWallet, false)) BeginAnew();
    LoginInfoLoader::SaveIsLoginByWallet(false);
}

void LoginAppPanel::SignInByPassword() {
    const QString email = m_inputEmail.GetText().trimmed();
    const QString password = m_inputPassword.GetText();
    BeginAnew();
    // Must follow BeginAnew, which unlocks the button; the other way round it would stay usable
    // during the request.
    Signals::Get<OnEnableLoginButton>().Dispatch(false);
    if (email.isEmpty() || password.isEmpty())
        return ShowMessage("INVALID ACCOUNT", "Account or password incorect", EnableLoginButton);
    // Saved before the server has answered. With the toggle off, an empty text is passed in place
    // of the password.
    LoginInfoLoader::SaveAccount(email, m_rememberPassword.IsOn() ? password : QString());
    LoginApiHelper::Login(email, password, AnswerTo(&LoginAppPanel::OnSignIn));
}

// By wallet

void LoginAppPanel::SignInByWallet(Wallet wallet) {
    BeginAnew();
    GameApp::Instance()->IsLoginViaWallet = true;
    // Set before the message is requested, since TNWeb3Wallet picks the form of its link by this
    // value once the message arrives.
    TNWeb3Wallet::Wallet = wallet;
    LoginApiHelper::GetRandomMessage(AnswerTo(&LoginAppPanel::OnRandomMessage));
    LoginInfoLoader::SaveIsLoginByWallet(true);
    LoginInfoLoader::SaveLoginWalletType(wallet);
}

void LoginAppPanel::OnRandomMessage(int code, const QByteArray& body) {
    if (code != 200) {
        Log::Line("OnGetRandomMessage error " + QString::fromUtf8(body));
        return ShowToast(ServerMessage(body));
    }
    const QString message = ReadRecord<RandomMessageResponse>(body).data.message;
    if (message.isEmpty()) return ShowToast(ServerMessage({}));
    StartRoutine(Sign(message));
}

Routine LoginAppPanel::Sign(QString message) {
    const QStringList answer = co_await TNWeb3Wallet::Sign(message);
    // A refusal, an ended wait and a signature for another message all stop here without a word to
    // the player. Past this test the list has at least three texts, so the indexes below are
    // valid.
    if (!WalletAnswer::IsSignature(answer, message)) co_return;
    const ParameterTable signature{
        {"address", answer[0]}, {"message", answer[1]}, {"sign", answer[2]}, {"device_type", "MOBILE"}};
    LoginApiHelper::Login(signature, AnswerTo(&LoginAppPanel::OnSignIn));
    GameApp::Instance()->UserAddress = answer[0];
}

void LoginAppPanel::ReadWalletUser() {
    RequestCallback callback = AnswerTo(&LoginAppPanel::OnWalletUser);
    callback.Finally(Guard(this, [this, attempt = m_attempt](bool isReceived) {
        // An older read that ends late mustn't change the flag of the current attempt. When the
        // flag is set, the end of the daily advert triggers another read.
        if (attempt == m_attempt) m_lacksUser = !isReceived;
    }));
    MainMenuApiHelper::GetUserInfo(callback, false);
}

void LoginAppPanel::OnWalletUser(int code, const QByteArray& body) {
    if (code != 200) return ShowToast(ServerMessage(body));
    const UserInfomation user = ReadRecord<UserInfomationResponse>(body).data;
    // Both must hold: a first web login with an empty vrx_id is offered the link, while one with
    // an id goes straight to EnterGame. Either step runs after the sync question is answered.
    const bool isUnlinked = user.first_web_login && user.vrx_id.isEmpty();
    ShowPopupSyncHorse(isUnlinked ? OfferPartnerLink : EnterGame);
}

}  // namespace Trovenna
