/*
 * Shows the boosters of a reward, one row each, with a button to collect and an optional one to
 * cancel. Setting the properties rebuilds the rows from RewardItems as they come, without merging
 * them. MergeBoosters is a separate step that joins entries with the same display name.
 */
#include "messaging/adverts/RewardCollectionPopupUI.h"

#include <climits>

#include "content/UISoundManager.h"
#include "kit/Pictures.h"

namespace Trovenna {

QList<RewardBoosterItem> MergeBoosters(const QList<RewardBoosterItem>& items) {
    QList<RewardBoosterItem> merged;
    for (const RewardBoosterItem& item : items) {
        // Entries without a positive quantity are left out, which also keeps the sums below from
        // shrinking.
        if (item.quantity <= 0) continue;
        const auto same = std::ranges::find(merged, item.DisplayName(), &RewardBoosterItem::DisplayName);
        if (same == merged.end())
            merged << item;
        else
            same->quantity += std::min(item.quantity, INT_MAX - same->quantity);
    }
    return merged;
}

RewardItemRowUI::RewardItemRowUI(const RewardBoosterItem& item) {
    _itemName.SetText(item.DisplayName());
    _itemQuantity.SetText(QString("×%1").arg(item.quantity));
    if (!item.ImageUrl().isEmpty())
        DownloadSpriteManager::Instance()->GetDopingAvatar(item.ImageUrl(), Awaited(_itemImage));
}

void RewardCollectionPopupUI::AddListeners() {
    _btnCollect.clicked.AddListener(this, [this] { CloseAnd(Properties().OnClickCollect); });
    _btnCancel.clicked.AddListener(this, [this] { CloseAnd(Properties().OnClickCancel); });
}

void RewardCollectionPopupUI::OnPropertiesSet() {
    if (IsBack()) return;
    const RewardCollectionPopupProperties& reward = Properties();
    _txtTitle.SetText(reward.Title);
    _txtSubtitle.SetText(reward.Subtitle);
    _txtBtnLabel.SetText(reward.ButtonText);
    _btnCancel.SetShown(reward.ShowCancelButton);
    _txtBtnCancelLabel.SetText(reward.CancelButtonText);

    _spawnedItems.Clear();
    for (const RewardBoosterItem& item : reward.RewardItems) _spawnedItems.Add(item);
    _scrollContent.SetShown(!reward.RewardItems.isEmpty());
    _scrollContent.ScrollTo(0);
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->SoundClick("noti");
}

void RewardCollectionPopupUI::CloseAnd(Callback<> action) {
    UI_Close();
    action();
}

}  // namespace Trovenna
