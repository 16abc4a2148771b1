#include "guildvault/vault/VaultScreens.h"

#include "guildvault/donation/GuildConfirmDonationPopup.h"
#include "guildvault/ranking/GuildRankingContributorsWindow.h"
#include "guildvault/vault/GuildVaultDonationDetailPopup.h"
#include "guildvault/vault/GuildVaultSettingWindow.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens VaultScreens() {
    using namespace Templates;
    namespace Id = ScreenIds;

    Screens screens;
    screens.popups = {
        Popup<GuildVaultDonationDetailPopup>(Id::GuildVaultDonationDetailPopup,
                                             "guildvault/vault/GuildVaultDonationDetailPopup.qml"),
        Popup<GuildConfirmDonationPopup>(Id::GuildConfirmDonationPopup,
                                         "guildvault/donation/GuildConfirmDonationPopup.qml"),
    };
    screens.menuScreens = {
        Window<GuildVaultSettingWindow>(Id::GuildVaultSettingWindow,
                                        "guildvault/vault/GuildVaultSettingWindow.qml"),
        Window<GuildRankingContributorsWindow>(Id::GuildRankingContributorsWindow,
                                               "guildvault/ranking/GuildRankingContributorsWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
