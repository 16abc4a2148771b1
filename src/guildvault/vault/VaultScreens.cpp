/*
 * Builds the table that links the vault's screen ids to their controller classes and QML files,
 * with popups kept apart from menu screens.
 */
#include "guildvault/vault/VaultScreens.h"

#include "guildvault/donation/GuildConfirmDonationPopup.h"
#include "guildvault/ranking/GuildRankingContributorsWindow.h"
#include "guildvault/vault/GuildVaultDonationDetailPopup.h"
#include "guildvault/vault/GuildVaultSettingWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens VaultScreens() {
    using namespace Templates;

    Screens screens;
    // Opened by id with OpenPopup, as a vault row does for the detail popup. The properties passed
    // there must be of the type that the class named here expects.
    screens.popups = {
        Popup<GuildVaultDonationDetailPopup>(ScreenIds::GuildVaultDonationDetailPopup,
                                             "guildvault/vault/GuildVaultDonationDetailPopup.qml"),
        Popup<GuildConfirmDonationPopup>(ScreenIds::GuildConfirmDonationPopup,
                                         "guildvault/donation/GuildConfirmDonationPopup.qml"),
    };
    // Menu screens are closed by the same id they are listed under, as the back button of the
    // vault window does.
    screens.menuScreens = {
        Window<GuildVaultSettingWindow>(ScreenIds::GuildVaultSettingWindow,
                                        "guildvault/vault/GuildVaultSettingWindow.qml"),
        Window<GuildRankingContributorsWindow>(ScreenIds::GuildRankingContributorsWindow,
                                               "guildvault/ranking/GuildRankingContributorsWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
