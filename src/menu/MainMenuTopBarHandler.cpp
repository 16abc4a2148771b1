/*
 * Fills the top bar from the player and the balances held by GameApp, each time ReloadTopBar is
 * sent; it fetches only the avatar picture by itself.
 */
#include "menu/MainMenuTopBarHandler.h"

#include "api/DownloadSpriteManager.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "routes/EconomyRoutes.h"

namespace Trovenna {

namespace {
constexpr int LongestName = 20;
}

void MainMenuTopBarHandler::OnCreated() {
    Signals::Get<ReloadTopBar>().AddListener(this, &MainMenuTopBarHandler::UpdateTopBar);
    m_btnExchange.SetShown(!GameApp::Instance()->IsLoginViaWallet);  // a wallet has the balance window
    m_btnExchange.clicked.AddListener(this, [] {
        OpenPopup(ScreenIds::ExchangePopup, std::make_shared<ExchangeProperties>(BalanceType::TALIN_TO_ORVA));
    });
}

void MainMenuTopBarHandler::UpdateTopBar() {
    const GameApp& app = *GameApp::Instance();
    const UserInfomation& info = app.UserInfomation;
    // Without an avatar the picture that is there stays.
    if (!info.avatar.isEmpty())
        DownloadSpriteManager::Instance()->GetUserAvatar(info.avatar, m_imgUserAvatar.Later());
    // The limit of 20 applies to the name alone. The guild tag is joined on afterwards, so a long
    // name cannot push it out.
    m_textUserName.SetText(Texts::Name(StringUtils::GetStringName(info.name, LongestName), info.guild_tag));
    m_textCoin.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount(GameConstant::ORVA_NEW)));
    m_textCoin2.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount(GameConstant::TALIN_NEW)));
}

}  // namespace Trovenna
