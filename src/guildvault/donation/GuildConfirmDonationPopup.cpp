/*
 * Asks the player to confirm a donation and reports a yes through the callback in its properties;
 * it sends nothing itself. A no just closes the window without calling anything.
 */
#include "guildvault/donation/GuildConfirmDonationPopup.h"

#include "base/StringUtils.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildConfirmDonationPopup::AddListeners() {
    _btnNo.clicked.AddListener(this, [this] { UI_Close(); });
    _btnYes.clicked.AddListener(this, &GuildConfirmDonationPopup::OnConfirmYesDonation);
}

void GuildConfirmDonationPopup::OnPropertiesSet() {
    const auto stressed = [](const QString& text) { return Texts::Coloured(text, "#E8A106"); };
    const GuildConfirmDonationPopupProperties& gift = Properties();
    _goMultiItems.SetShown(gift.IsMultiItems);
    _goSingleItem.SetShown(!gift.IsMultiItems);
    // An amount of 0 leaves the number out, as for a single NFT item, which has no count.
    const QString amount =
        gift.Amount > 0 ? StringUtils::GetNumberFormatWithoutThousandComma(gift.Amount) : QString();
    _textDonationItemAmount.SetText("You're donating " + stressed(amount));
    _textDonationItemName.SetText(stressed(RichText::Escape(gift.ItemName)));
    _imgItemIcon.SetSprite(gift.ItemIcon);
    // The address is used only when no ready sprite was given, so a coin's icon is not replaced by
    // a download.
    if (!gift.ItemIcon && !gift.UrlIcon.isEmpty())
        DownloadSpriteManager::Instance()->GetDopingAvatar(gift.UrlIcon, _imgItemIcon.Later());
}

void GuildConfirmDonationPopup::OnConfirmYesDonation() {
    // Copied before closing, so that the call below does not depend on the window's properties
    // afterwards.
    const Callback<> confirmed = Properties().ConfirmCallback;
    UI_Close();
    confirmed();
}

}  // namespace Trovenna
