#pragma once

#include "api/records/GuildVaultRecords.h"
#include "guildvault/rewards/GuildChooseItemElement.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct GuildChooseItemFromListItemsPopupProperties : WindowProperties {
    int GuildId = 0;
    QList<int> ListExcludeNftItemIds;
    QList<GuildVaultNonNftRewardRecord> ListNonNftRecords;
    bool IsShowListNft = false;  ///< the vault's free NFT items; else the boosters that are given here
    Callback<const VaultChoice&> ClickOkCallback;  ///< with id 0 where there was nothing to choose
    Callback<> ClickCloseCallback;
};

/// Picks one NFT item or one booster out of the guild's vault.
class GuildChooseItemFromListItemsPopup
    : public AWindowController<GuildChooseItemFromListItemsPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    void FetchListItems();
    void ShowBoosters();
    void ChooseElementAction(const VaultChoice& thing);
    void OnConfirmOk();
    void OnClose();

    PagedList<GuildChooseItemElement> things{this, "things", {.cellSize = 120, .spacing = 12, .columns = 2}};
    Button _btnClose{this, "_btnClose"};
    Button _btnOk{this, "_btnOk"};
};

}  // namespace Trovenna
