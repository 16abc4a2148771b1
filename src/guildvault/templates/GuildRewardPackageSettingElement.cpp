/*
 * Runs one entry of the template editor as a chain of dropdowns in which each choice decides the
 * options of the next. ShowType sets up the chain for an item type, LookUp finds the first step
 * without options and asks RewardOptions for them, and Offer fills that step and passes on to the
 * next. A change at one step clears those behind it and restarts the chain there. The captions
 * carry the values: Fill writes a saved entry into them, and GetRewardPackageDetail reads the
 * entry back from them.
 */
#include "guildvault/templates/GuildRewardPackageSettingElement.h"

#include "base/Currency.h"
#include "base/StringUtils.h"
#include "guildvault/templates/RewardOptions.h"

namespace Trovenna {

void GuildRewardPackageSettingElement::Setup(const Callback<>& deleteCallback,
                                             const std::optional<GuildRewardPackageDetail>& templateDetail) {
    _dropdownItemType.SetOptions(RewardTypeChoice::Options());
    _btnDelete.clicked.AddListener(this, [deleteCallback] { deleteCallback(); });
    Listen();
    if (templateDetail)
        Fill(*templateDetail);
    else
        ShowType(GuildVaultItemType::NFT);
    ShowProblem();
    // Comes last: Fill and ShowType both drop a running look-up, and Offer matches the options
    // against the captions that Fill has set.
    LookUp(Collection);
}

void GuildRewardPackageSettingElement::Listen() {
    _dropdownItemType.changed.AddListener(this, [this](int index) {
        ShowType(RewardTypeChoice::TypeAt(index));
        ShowProblem();
        LookUp(Collection);
    });
    for (int step = Collection; step <= Rarity; ++step) {
        m_steps[step]->changed.AddListener(this, [this, step](int) {
            // After a change of the rarity, step + 1 is 3: no step is cleared, and LookUp returns
            // at once.
            ForgetFrom(step + 1);
            LookUp(step + 1);
        });
        // A look-up that failed is tried again when the player wants its options.
        m_steps[step]->opened.AddListener(this, [this, step] {
            // Starting from the first step is enough, as LookUp passes over steps that have
            // options. If the item names failed, the collections stay and the names are asked for
            // again.
            if (m_steps[step]->Options().empty() && !m_lookUp.IsRunning()) LookUp(Collection);
        });
    }
    for (AmountField* quantity : {static_cast<AmountField*>(&_ipfQuantity), &_ipfCoinQuantity})
        quantity->edited.AddListener(this, [this](double) { ShowProblem(); });
}

// An entry and its fields

void GuildRewardPackageSettingElement::Fill(const GuildRewardPackageDetail& entry) {
    // For an NFT entry item_type holds the collection and parent_sub_type the item name. For the
    // other kinds item_type is the kind itself and parent_sub_type goes into the collection
    // dropdown.
    const QString kind = entry.item_type.value_or(""), subType = entry.parent_sub_type.value_or("");
    // Has to come before the fields are filled, because it clears the steps and sets both
    // quantities to 1. An NFT entry keeps that 1.
    ShowType(ItemRewardKind::TypeOf(kind));
    if (mSelectingItemType == GuildVaultItemType::NFT) {
        _dropdownCollection.SetCaption(kind);
        _dropdownItemName.SetCaption(subType);
        _dropdownRarity.SetCaption(entry.rarity_type.value_or(""));
        return;
    }
    _dropdownCollection.SetCaption(ItemRewardKind::IsCoin(kind) ? Currency::Name(subType) : subType);
    if (ItemRewardKind::IsNonNft(kind)) _dropdownItemName.SetCaption(entry.designated_item.value_or(""));
    // Both fields get the amount; Quantity reads the one that belongs to the type.
    _ipfCoinQuantity.SetAmount(entry.amount);
    _ipfQuantity.SetTextSilently(StringUtils::GetNumberFormatWithoutThousandComma(entry.amount));
}

// The reverse of Fill, so the two must change together. A coin is shown by its name and saved by
// its code, hence Currency::Code here and Currency::Name there.
GuildRewardPackageDetail GuildRewardPackageSettingElement::GetRewardPackageDetail() const {
    const QString collection = _dropdownCollection.Caption(), name = _dropdownItemName.Caption();
    const double amount = Quantity();
    switch (mSelectingItemType) {
        case GuildVaultItemType::NON_NFT:
            return {.amount = amount,
                    .designated_item = name,
                    .item_type = ItemRewardKind::BOOSTER,
                    .parent_sub_type = collection};
        case GuildVaultItemType::NFT_TICKET:
            return {.amount = amount, .item_type = ItemRewardKind::TICKET, .parent_sub_type = collection};
        case GuildVaultItemType::COIN:
            return {.amount = amount,
                    .item_type = ItemRewardKind::COIN,
                    .parent_sub_type = Currency::Code(collection)};
        case GuildVaultItemType::NFT:
            break;
    }
    return {.amount = amount,
            .item_type = collection,
            .parent_sub_type = name,
            .rarity_type = _dropdownRarity.Caption()};
}

// 3 for an NFT item, 2 for a booster, 1 for a ticket or a coin. LookUp stops at this count, and
// ShowType disables the steps from it on.
int GuildRewardPackageSettingElement::StepCount() const {
    if (mSelectingItemType == GuildVaultItemType::NFT) return Rarity + 1;
    return mSelectingItemType == GuildVaultItemType::NON_NFT ? ItemName + 1 : Collection + 1;
}

double GuildRewardPackageSettingElement::Quantity() const {
    return mSelectingItemType == GuildVaultItemType::COIN ? _ipfCoinQuantity.Amount() : _ipfQuantity.Amount();
}

void GuildRewardPackageSettingElement::ShowProblem() {
    _textProblem.SetText("The quantity must be above 0");
    _textProblem.SetShown(Quantity() <= 0);
}

// The chain of choices

void GuildRewardPackageSettingElement::ShowType(GuildVaultItemType type) {
    // Set first, since StepCount below reads it.
    mSelectingItemType = type;
    _dropdownItemType.SetValueSilently(RewardTypeChoice::IndexOf(type));
    ForgetFrom(Collection);
    for (int step = Collection; step <= Rarity; ++step) m_steps[step]->SetInteractable(step < StepCount());

    _ipfQuantity.SetShown(type != GuildVaultItemType::COIN);
    _ipfQuantity.SetInteractable(type != GuildVaultItemType::NFT);
    _ipfQuantity.SetTextSilently("1");
    _ipfCoinQuantity.SetShown(type == GuildVaultItemType::COIN);
    _ipfCoinQuantity.SetAmount(1);
}

void GuildRewardPackageSettingElement::ForgetFrom(int step) {
    // All steps share this one reading. An answer to an earlier choice must not fill a step that
    // has just been cleared.
    m_lookUp.Drop();
    for (; step <= Rarity; ++step) m_steps[step]->ClearOptions();
}

// Goes on by recursion until it meets a step without options or the end of the chain. The caption
// of the step before is the key for the next request, so the steps cannot be looked up side by
// side.
void GuildRewardPackageSettingElement::LookUp(int step) {
    if (step >= StepCount()) return;
    if (!m_steps[step]->Options().empty()) return LookUp(step + 1);

    RewardOptions& options = RewardOptions::Instance();
    const auto offer = std::bind_front(&GuildRewardPackageSettingElement::Offer, this, step);
    if (step == Collection) return options.Collections(mSelectingItemType, m_lookUp, offer);
    const QString& before = m_steps[step - 1]->Caption();
    if (step == ItemName)
        options.ItemNames(before, m_lookUp, offer);
    else
        options.Rarities(before, m_lookUp, offer);
}

void GuildRewardPackageSettingElement::Offer(int step, const std::vector<DropDown::Option>& options) {
    DropDown& choice = *m_steps[step];
    // Taken before SetOptions and put back afterwards, so that a saved value survives the new
    // options.
    const QString saved = choice.Caption();
    choice.SetOptions(options);
    if (!saved.isEmpty()) {
        const auto match = std::ranges::find_if(options, [&](const DropDown::Option& option) {
            return option.text.compare(saved, Qt::CaseInsensitive) == 0;
        });
        // With the options Gold and Silver, a saved "silver" selects index 1 and keeps its own
        // spelling. A value that is no longer offered gives -1, yet its caption stays and is saved
        // again unchanged.
        choice.SetValueSilently(match == options.end() ? -1 : int(match - options.begin()));
        choice.SetCaption(saved);
    }
    LookUp(step + 1);
}

}  // namespace Trovenna
