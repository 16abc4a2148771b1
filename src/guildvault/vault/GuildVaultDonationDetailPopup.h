/*
 * Ties together the properties that name a group of NFT items, the cell for one item and the popup
 * that lists them. The opener fills the properties, the list pairs each record with its place, and
 * the cell unpacks that pair.
 */
#pragma once

#include "api/records/GuildVaultRecords.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

// Set name, rarity and item type together pick the group; they serve as both title and query.
struct GuildVaultDonationDetailPopupProperties : WindowProperties {
    int GuildId = 0;
    QString Rarity;
    QString ItemType;
    QString SetName;
};

/// One NFT item in the vault, and its place among all pages.
class GuildVaultDonationDetailElement : public Cell<std::pair<int, GuildVaultNftDetailRecord>> {
public:
    // The token alone decides, so an item that moved to another place still counts as the same
    // one.
    static bool IsSame(const Item& before, const Item& now) {
        return before.second.item_token == now.second.item_token;
    }

    Text _textNo{this, "_textNo"};
    Text _textItemName{this, "_textItemName"};
    Text _textItemType{this, "_textItemType"};
    Image _imgAvatar{this, "_imgAvatar"};
    Image _imgRarity{this, "_imgRarity"};

    void UpdateContent(const std::shared_ptr<Item>& item) override { Setup(item->first, item->second); }
    void Setup(int index, const GuildVaultNftDetailRecord& record);
};

/// The single NFT items behind one row of the vault.
class GuildVaultDonationDetailPopup : public AWindowController<GuildVaultDonationDetailPopupProperties> {
public:
    Text _textTitle{this, "_textTitle"};
    PagedList<GuildVaultDonationDetailElement> items{
        this, "items", {.cellSize = 104, .spacing = 12, .columns = 2}};
    Button _btnClose{this, "_btnClose"};
    Button _btnOk{this, "_btnOk"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // The rows go when the popup hides, so the next group does not open on those of the last.
    void WhileHiding() override { items.Clear(); }
};

}  // namespace Trovenna
