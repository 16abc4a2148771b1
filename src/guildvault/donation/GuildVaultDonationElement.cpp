/*
 * Shows one gift as a row and writes the player's tick and amount back. The row and the shared
 * choice hold the same Gift object, so a typed amount reaches the donation without another call.
 * Each change of the choice makes the rows refresh their toggles.
 */
#include "guildvault/donation/GuildVaultDonationElement.h"

#include "guildvault/RewardKinds.h"
#include "kit/Pictures.h"

namespace Trovenna {

void GuildVaultDonationElement::OnCreated() {
    _tgChoose.changed.AddListener(this, &GuildVaultDonationElement::OnChoose);
    _ipfAmount.cap = [this] { return mCachedData->owned.value_or(1); };
    _ipfAmount.edited.AddListener(this, [this](double) { mCachedData->typed = _ipfAmount.Number(); });
    // Rows must hear about each other's ticks, because reaching the limit locks those that are not
    // ticked.
    SharedContext().changed.AddListener(this, &GuildVaultDonationElement::ShowChoice);
}

void GuildVaultDonationElement::UpdateContent(const std::shared_ptr<Gift>& gift) {
    mCachedData = gift;
    // Places count from 0, the numbers shown from 1.
    _textNo.SetText(QString::number(gift->place + 1));
    DownloadSpriteManager::Instance()->GetDopingAvatar(gift->img, Awaited(_imgAvatar));
    _textName.SetText(RichText::Escape(gift->name));
    _textType.SetText(RichText::Escape(gift->type));
    _imgRarity.SetSprite(RaritySprite(gift->rarity));
    _textRarity.SetText(RichText::Escape(gift->rarity));
    _textAvailableAmount.SetText(gift->owned ? QString::number(*gift->owned) : QString());
    _ipfAmount.SetShown(gift->owned.has_value());
    ShowChoice();
}

void GuildVaultDonationElement::OnChoose(bool isOn) {
    // Ticking or unticking puts the amount back to 1, or to 0 where none is owned. It has to
    // happen before Set(), whose signal makes ShowChoice() copy the amount into the field.
    if (mCachedData->owned) mCachedData->typed = QString::number(std::min(1, *mCachedData->owned));
    SharedContext().Set(mCachedData, isOn);
}

void GuildVaultDonationElement::ShowChoice() {
    // The choice can change before this row has been given a gift.
    if (!mCachedData) return;
    const bool isChosen = SharedContext().Has(*mCachedData);
    // Set silently, as a normal change would call OnChoose() and so change the choice again.
    _tgChoose.SetOnSilently(isChosen);
    _tgChoose.SetInteractable(SharedContext().MayToggle(*mCachedData));
    _ipfAmount.SetTextSilently(mCachedData->typed);
    _ipfAmount.SetInteractable(isChosen);
}

}  // namespace Trovenna
