#pragma once

#include "api/records/AdvertRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Rows.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct RewardCollectionPopupProperties : WindowProperties {
    QString Title = "REWARD";
    QString Subtitle = "Thanks for watching!\nYour reward has been added.";
    QString ButtonText = "Collect";
    bool ShowCancelButton = false;
    QString CancelButtonText = "Cancel";
    QList<RewardBoosterItem> RewardItems;
    Callback<> OnClickCollect;
    Callback<> OnClickCancel;
};

/// Each booster once, with the sum of its quantities, in the order of their first appearance.
QList<RewardBoosterItem> MergeBoosters(const QList<RewardBoosterItem>& items);

/// One booster of a reward.
class RewardItemRowUI : public Component {
public:
    explicit RewardItemRowUI(const RewardBoosterItem& item);

    Image _itemImage{this, "_itemImage"};
    Text _itemName{this, "_itemName"};
    Text _itemQuantity{this, "_itemQuantity"};
};

/// The boosters that an advert will bring, or has brought. Its buttons close it before they act.
class RewardCollectionPopupUI : public AWindowController<RewardCollectionPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void CloseAnd(Callback<> action);

    Text _txtTitle{this, "_txtTitle"};
    Text _txtSubtitle{this, "_txtSubtitle"};
    Button _btnCollect{this, "_btnCollect"};
    Text _txtBtnLabel{this, "_txtBtnLabel"};
    Button _btnCancel{this, "_btnCancel"};
    Text _txtBtnCancelLabel{this, "_txtBtnCancelLabel"};
    ScrollView _scrollContent{this, "_scrollContent"};
    Rows<RewardItemRowUI> _spawnedItems{this, "_spawnedItems"};
};

}  // namespace Trovenna
