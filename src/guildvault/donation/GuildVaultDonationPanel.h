#pragma once

#include "guildvault/RewardKinds.h"
#include "guildvault/donation/CoinDonationForm.h"
#include "guildvault/donation/GuildVaultDonationElement.h"
#include "kit/Action.h"
#include "kit/PagedList.h"

namespace Trovenna {

struct GuildConfirmDonationPopupProperties;

/// Where a member gives coins, NFT items, boosters or tickets to the vault. It starts hidden.
class GuildVaultDonationPanel : public Control {
public:
    GuildVaultDonationPanel(Component* owner, const QString& name);

    CoinDonationForm coins{this, "coins"};
    PagedList<GuildVaultDonationElement> owned{this, "owned", {.cellSize = 112, .spacing = 10}};
    Control _goPaging{this, "_goPaging", Optional};  ///< only NFT items go on beyond the first page
    Text _textChosen{this, "_textChosen"};
    Button _btnClose{this, "_btnClose"};
    Button _btnCancel{this, "_btnCancel"};
    Button _btnDonate{this, "_btnDonate"};

    /// Shows what the player has of this kind, with nothing chosen. `closeCallback` runs when the player
    /// closes the panel, and again if a donation arrives only after that. Without one the earlier one stays.
    void Setup(GuildVaultItemType kind, const Callback<>& closeCallback = {});
    void Hide();

private:
    void ListOwned();
    void OnDonate();
    void Donate_Coin();
    void Donate_Items();
    void Confirm(GuildConfirmDonationPopupProperties question, Action::Steps steps);
    Truth OfBoosters();
    void OnDonated(GuildVaultItemType kind);
    void OnClose();

    GuildVaultItemType mCurrentGuildVaultTab = GuildVaultItemType::COIN;
    Callback<> mCloseCallback;
    Action m_donation{this, {&_btnDonate}};
};

}  // namespace Trovenna
