#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "guildvault/rewards/GuildChooseItemElement.h"
#include "guildvault/rewards/RewardPlan.h"
#include "kit/AmountField.h"

namespace Trovenna {

/// The row in which one line of a RewardPlan is edited: its kind, the thing, and how much of it. Its looks
/// are a RaceRewardLine.
class GuildRewardPackageDetailElement : public Component {
public:
    explicit GuildRewardPackageDetailElement(RewardPlan& plan) : m_plan(plan) {}

    DropDown _dropdownItemType{this, "_dropdownItemType"};
    DropDown _dropdownItemName{this, "_dropdownItemName"};        ///< for tickets and coins
    Button _btnShowListItemNames{this, "_btnShowListItemNames"};  ///< for NFT items and boosters
    Image _imgSelectingItem{this, "_imgSelectingItem"};
    Text _textSelectingItemName{this, "_textSelectingItemName"};
    Image _imgRarity{this, "_imgRarity"};  ///< items of all rarities share their names
    AmountField _ipfAmount{this, "_ipfAmount"};
    Text _ipfAvailableAmount{this, "_ipfAvailableAmount"};  ///< free in the vault, whatever other rows take
    Text _tfmInvalidDataSymbol{this, "_tfmInvalidDataSymbol"};  ///< says what is wrong
    Button _btnDelete{this, "_btnDelete"};

    /// What the player has changed. The line in the plan says so already.
    enum class Change { Kind, Item, Name, Amount };
    Signal<Change> changed;

    void OnCreated() override;
    void Setup(RewardPlan::Line line);
    void Refresh();  ///< after any change of the plan; what is being typed stays

    bool IsValidData() const { return m_plan.FaultOf(m_line) == RewardPlan::Fault::None; }

private:
    ItemRewardInfoSaved& Reward() const { return m_plan.At(m_line); }

    void OnChangeDropdown_ItemType(int index);
    void OnChangeDropdown_ItemName(int index);
    void OnChangeInputField_Amount(double amount);
    void OnShowListItemNames();
    void ChooseItemCallback(const VaultChoice& thing);

    void ShowNames();
    void ShowPicture();
    void ShowAmount();
    QString FaultText() const;

    RewardPlan& m_plan;
    RewardPlan::Line m_line;
    RewardPlan::Rewards m_options;  ///< of the name drop-down
    QString m_pictureAddress;
};

}  // namespace Trovenna
