#include "api/NetworkManager.h"

#include "api/ApiConfig.h"
#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/TNWeb3Wallet.h"
#include "engine/Log.h"
#include "ui/MessegerPopupProperties.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

void NetworkManager::OnCreated() {
    DSingleton::OnCreated();
    Log::SetEnabled(ApiMode() != Mode::PROD);
    m_settings = ServerSettings::For(ApiMode());
    TNWeb3Wallet::Init(m_settings.walletLink, m_settings.walletPage);
}

HttpHeaders NetworkManager::CreateHeaders(bool json, const QString& apiKey) const {
    HttpHeaders headers;
    if (json) headers.push_back({"Content-Type", "application/json"});
    headers.push_back({"Authorization", "Bearer " + GameToken().toUtf8()});
    headers.push_back({"X-CLIENT-NAME", "TNAPP"});
    headers.push_back({"Access-Control-Allow-Origin", "*"});
    if (!apiKey.isEmpty()) headers.push_back({"x-api-key", apiKey.toUtf8()});
    return headers;
}

QString NetworkManager::GetURL(API api) const {
    return m_settings.apiServer + m_settings.apiGamePath + ApiConfig::APIConfig.value(api);
}

void NetworkManager::GoToHome() {
    GameApp::Instance()->ChangeScene("MainMenu");
}

void NetworkManager::OnGotoHome(const std::function<void()>& next) {
    if (next)
        next();
    else
        GoToHome();
}

void NetworkManager::ShowPopupSyncHorse(std::function<void()> next) {
    auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "WARNING";
    question->Message =
        "Your NFT collection might have been changed.\nDo you want to sync your NFT collection right now ? ";
    question->OKText = "Yes";
    question->CancelText = "No";
    question->ShowOption = true;
    question->OnClickOK = [this, next] {
        MainMenuApiHelper::SyncHorse({}, true);  // goes on by itself
        OnGotoHome(next);
    };
    question->OnClickCancel = [this, next] { OnGotoHome(next); };
    UIFrameManager::Instance()->OpenWindow(ScreenIds::MessegerPopup, question, true);
}

}  // namespace Trovenna
