/*
 * Shows the player's name, avatar and three balances, and gives the four buttons their targets. On
 * creation it subscribes to both token signals and then draws everything once. After that either
 * signal redraws the balances, while name and avatar keep what was drawn at creation.
 */
#include "menu/PlayerPanel.h"

#include "api/DownloadSpriteManager.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/SettingsPopUpProperties.h"

namespace Trovenna {

void PlayerPanel::OnCreated() {
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &PlayerPanel::ShowBalances);
    Signals::Get<UpdateUserTokenUISignal>().AddListener(this, &PlayerPanel::ShowBalances);
    btnSettings.clicked.AddListener(this, [] {
        UIFrameManager::Instance()->OpenWindow(ScreenIds::SettingsPopup,
                                               std::make_shared<SettingsPopUpProperties>(), true);
    });
    btnSignOut.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("Login"); });
    btnHorse.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("Profile"); });
    btnTrack.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("Game"); });
    ShowPlayer();
    ShowBalances();
}

void PlayerPanel::ShowPlayer() {
    const UserInfomation& player = GameApp::Instance()->UserInfomation;
    // Escaped, so that markup characters in a name show as written and aren't read as rich text.
    txtName.SetText(RichText::Escape(StringUtils::GetStringName(player.name)));
    DownloadSpriteManager::Instance()->GetUserAvatar(player.avatar, imgAvatar.Later());
}

// Both signals end here, and each time all three amounts are read anew from GameApp. SEKO comes
// from the tokens, the other two from the resources.
void PlayerPanel::ShowBalances() {
    const GameApp& app = *GameApp::Instance();
    txtOrva.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("ORVA_NEW")));
    txtTalin.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("TALIN_NEW")));
    txtSeko.SetText(StringUtils::GetNumberFormat(app.GetTokenAmount("SEKO")));
}

}  // namespace Trovenna
