/*
 * Shows and edits one line of a reward plan. The row keeps no copy of the reward: Reward() looks
 * it up in the plan by m_line, the handlers write to it there and then dispatch changed, and the
 * owner answers by refreshing the rows. NFT items and boosters are picked in a popup, other kinds
 * in the name drop-down. Controls are set silently while showing, so that drawing doesn't count as
 * an edit.
 */
#include "guildvault/rewards/GuildRewardPackageDetailElement.h"

#include "base/Currency.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "guildvault/rewards/GuildChooseItemFromListItemsPopup.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"

namespace Trovenna {

namespace {

QString PlainAmount(const Decimal& amount) {
    return StringUtils::GetNumberFormatWithoutThousandComma(amount.ToDouble());
}

}  // namespace

void GuildRewardPackageDetailElement::OnCreated() {
    using Row = GuildRewardPackageDetailElement;
    _dropdownItemType.SetOptions(RewardTypeChoice::Options());
    _dropdownItemType.changed.AddListener(this, &Row::OnChangeDropdown_ItemType);
    _dropdownItemName.changed.AddListener(this, &Row::OnChangeDropdown_ItemName);
    _btnShowListItemNames.clicked.AddListener(this, &Row::OnShowListItemNames);
    // A function and not a fixed number, because the limit varies with the reward and with the
    // rest of the plan.
    _ipfAmount.cap = [this] { return m_plan.GetAvailableAmount(Reward(), m_line).ToDouble(); };
    _ipfAmount.edited.AddListener(this, &Row::OnChangeInputField_Amount);
}

// Showing

void GuildRewardPackageDetailElement::Setup(RewardPlan::Line line) {
    m_line = line;
    // Rows are reused for other lines. Text typed for the former line would otherwise stay
    // whenever its number equals the new amount.
    _ipfAmount.SetTextSilently({});
    Refresh();
}

void GuildRewardPackageDetailElement::Refresh() {
    const ItemRewardInfoSaved reward = Reward();
    const bool hasChooser = reward.IsNft() || reward.type == GuildVaultItemType::NON_NFT;
    _dropdownItemType.SetValueSilently(RewardTypeChoice::IndexOf(reward.type));
    _btnShowListItemNames.SetShown(hasChooser);
    _dropdownItemName.SetShown(!hasChooser);
    _textSelectingItemName.SetText(RichText::Escape(reward.ItemName));
    _imgRarity.SetSprite(RaritySprite(reward.rarity));
    _imgRarity.SetShown(!reward.rarity.isEmpty());
    if (!hasChooser) ShowNames();
    ShowPicture();
    ShowAmount();
    _tfmInvalidDataSymbol.SetText(FaultText());
    _tfmInvalidDataSymbol.SetShown(!IsValidData());
}

void GuildRewardPackageDetailElement::ShowNames() {
    const ItemRewardInfoSaved reward = Reward();
    const auto isOwn = [&](const ItemRewardInfoSaved& thing) { return thing.IsSameThing(reward); };
    // Kept in the same order as the drop-down's options, since OnChangeDropdown_ItemName uses the
    // index to find the thing here.
    m_options = m_plan.Choices(reward.type, m_line);
    // The plan may not offer the thing this line already has. It is then put in front: with A
    // chosen and B and C offered, the list becomes A, B, C and index 0 is selected.
    if (reward.IsChosen() && std::ranges::none_of(m_options, isOwn)) m_options.prepend(reward);

    std::vector<DropDown::Option> options;
    for (const auto& thing : m_options)
        options.push_back({Currency::Name(thing.ItemName), RewardSprite(thing.ItemName)});
    _dropdownItemName.SetOptions(std::move(options));
    // Without a chosen thing the index is -1, so no name is selected.
    _dropdownItemName.SetValueSilently(
        reward.IsChosen() ? int(std::ranges::find_if(m_options, isOwn) - m_options.begin()) : -1);
    _dropdownItemName.SetInteractable(!m_options.isEmpty());
}

void GuildRewardPackageDetailElement::ShowPicture() {
    const ItemRewardInfoSaved& reward = Reward();
    // Stores the new address and compares the old one with it. Refresh runs after every change of
    // the plan, and this keeps it from downloading the same picture again.
    const bool isNew = std::exchange(m_pictureAddress, reward.img) != reward.img;
    if (reward.img.isEmpty())
        _imgSelectingItem.SetSprite(RewardSprite(reward.ItemName));
    else if (isNew)
        DownloadSpriteManager::Instance()->GetDopingAvatar(reward.img, Awaited(_imgSelectingItem));
}

void GuildRewardPackageDetailElement::ShowAmount() {
    const ItemRewardInfoSaved reward = Reward();
    _ipfAmount.SetInteractable(!reward.IsNft());
    _ipfAmount.SetContent(reward.IsCoin() ? InputField::DecimalNumber : InputField::WholeNumber);
    // Rewritten only when the numbers differ, so the player's typing isn't disturbed. If another
    // row's change set this amount to 0, the field is emptied.
    if (Decimal::FromDouble(_ipfAmount.Amount()) != reward.Amount)
        _ipfAmount.SetTextSilently(reward.Amount > 0 ? PlainAmount(reward.Amount) : QString());
    // Leaves out m_line, unlike the limit used for the cap and the fault text, so the two numbers
    // can differ.
    _ipfAvailableAmount.SetText(reward.IsChosen() ? PlainAmount(m_plan.GetFreeAmount(reward)) : QString());
}

QString GuildRewardPackageDetailElement::FaultText() const {
    switch (m_plan.FaultOf(m_line)) {
        case RewardPlan::Fault::None:
            break;
        case RewardPlan::Fault::Unread:
            return "Could not be loaded";
        case RewardPlan::Fault::NoneLeft:
            return "The vault has none left";
        case RewardPlan::Fault::NotChosen:
            return "Choose a reward";
        case RewardPlan::Fault::NoAmount:
            return "Enter an amount";
        case RewardPlan::Fault::TooMuch:
            return "Only " + PlainAmount(m_plan.GetAvailableAmount(Reward(), m_line)) + " left";
        case RewardPlan::Fault::UsedElsewhere:
            return "Already a reward";
    }
    return {};
}

// What the player does

void GuildRewardPackageDetailElement::OnChangeDropdown_ItemType(int index) {
    // Builds a new reward with nothing but the type, so the former thing and its amount are gone.
    Reward() = {RewardTypeChoice::TypeAt(index)};
    _ipfAmount.SetTextSilently({});
    changed.Dispatch(Change::Kind);
}

void GuildRewardPackageDetailElement::OnChangeDropdown_ItemName(int index) {
    // An index of -1 means that no name is selected, and at() must not be called with it.
    if (index < 0) return;
    Reward() = m_options.at(index);
    // The option may be this line's own reward, put there by ShowNames with its old amount.
    Reward().Amount = 0;
    _ipfAmount.SetTextSilently({});
    changed.Dispatch(Change::Name);
}

void GuildRewardPackageDetailElement::OnChangeInputField_Amount(double amount) {
    Reward().Amount = Decimal::FromDouble(amount);
    changed.Dispatch(Change::Amount);
}

void GuildRewardPackageDetailElement::OnShowListItemNames() {
    auto chooser = std::make_shared<GuildChooseItemFromListItemsPopupProperties>();
    chooser->GuildId = GameApp::Instance()->UserInfomation.guild_id;
    chooser->IsShowListNft = Reward().IsNft();
    if (chooser->IsShowListNft)
        chooser->ListExcludeNftItemIds = m_plan.GetListTemporaryNftIds();
    else
        for (const ItemRewardInfoSaved& booster : m_plan.Choices(Reward().type, m_line))
            chooser->ListNonNftRecords.append(
                {.booster_id = booster.Id, .name = booster.ItemName, .img = booster.img});
    chooser->ClickOkCallback = {this, &GuildRewardPackageDetailElement::ChooseItemCallback};
    OpenPopup(ScreenIds::GuildChooseItemFromListItemsPopup, chooser);
}

void GuildRewardPackageDetailElement::ChooseItemCallback(const VaultChoice& thing) {
    if (!IsActive()) return;  // its line has gone meanwhile
    ItemRewardInfoSaved& reward = Reward();
    // An NFT item is a single piece: id 7 gives amount 1, and id 0, when there was nothing to
    // choose, gives 0. A booster starts at 0 until the player enters an amount.
    const int amount = reward.IsNft() && thing.Id > 0 ? 1 : 0;
    // The new value is built in full before it is assigned, so reading reward.type on the right
    // still gives the old type.
    reward = {reward.type, thing.Id, thing.ItemName, thing.IconUrl, amount, thing.rarity};
    _ipfAmount.SetTextSilently({});
    changed.Dispatch(Change::Item);
}

}  // namespace Trovenna
