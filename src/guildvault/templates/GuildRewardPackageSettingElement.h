#pragma once

#include <array>

#include "api/records/RewardPackageRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "guildvault/RewardKinds.h"
#include "kit/Reading.h"
#include "kit/WholeAmountField.h"

namespace Trovenna {

/// One entry in the template editor. Each choice decides what the next one offers: item type, collection,
/// item name, rarity. A saved entry stands in the captions from the start, and no look-up changes it.
class GuildRewardPackageSettingElement : public Component {
public:
    Text _textNo{this, "_textNo"};
    DropDown _dropdownItemType{this, "_dropdownItemType"};
    DropDown _dropdownCollection{this, "_dropdownCollection"};
    DropDown _dropdownItemName{this, "_dropdownItemName"};
    DropDown _dropdownRarity{this, "_dropdownRarity"};
    WholeAmountField _ipfQuantity{this, "_ipfQuantity"};
    AmountField _ipfCoinQuantity{this, "_ipfCoinQuantity"};  ///< in its place
    Text _textProblem{this, "_textProblem"};                 ///< why the server would refuse the entry
    Button _btnDelete{this, "_btnDelete"};

    /// Once: as a new NFT entry, or from a saved one.
    void Setup(const Callback<>& deleteCallback,
               const std::optional<GuildRewardPackageDetail>& templateDetail);
    void SetOrderIndex(int newOrderIndex) { _textNo.SetText(QString::number(newOrderIndex + 1)); }

    GuildRewardPackageDetail GetRewardPackageDetail() const;

private:
    enum Step { Collection, ItemName, Rarity };

    void Listen();
    void Fill(const GuildRewardPackageDetail& entry);
    void ShowType(GuildVaultItemType type);
    void ForgetFrom(int step);
    void LookUp(int step);
    void Offer(int step, const std::vector<DropDown::Option>& options);
    void ShowProblem();

    int StepCount() const;
    double Quantity() const;

    const std::array<DropDown*, 3> m_steps{&_dropdownCollection, &_dropdownItemName, &_dropdownRarity};
    GuildVaultItemType mSelectingItemType = GuildVaultItemType::NFT;
    Reading m_lookUp{this};  ///< one after the other, so that a new choice supersedes them all
};

}  // namespace Trovenna
