#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "guildvault/donation/GiftChoice.h"
#include "kit/WholeAmountField.h"

namespace Trovenna {

/// A row of the donation panel: an NFT item to tick, or boosters or tickets to tick and to count.
class GuildVaultDonationElement : public Cell<Gift, GiftChoice> {
public:
    static bool IsSame(const Gift& before, const Gift& now) { return before.key == now.key; }

    Text _textNo{this, "_textNo"};
    Image _imgAvatar{this, "_imgAvatar"};
    Text _textName{this, "_textName"};
    Text _textType{this, "_textType"};
    Image _imgRarity{this, "_imgRarity"};
    Text _textRarity{this, "_textRarity"};
    Text _textAvailableAmount{this, "_textAvailableAmount"};
    WholeAmountField _ipfAmount{this, "_ipfAmount"};
    Toggle _tgChoose{this, "_tgChoose"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<Gift>& gift) override;

private:
    void OnChoose(bool isOn);
    void ShowChoice();

    std::shared_ptr<Gift> mCachedData;
};

}  // namespace Trovenna
