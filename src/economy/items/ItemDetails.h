#pragma once

#include "api/records/ItemRecords.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/widgets/GroupStarElement.h"

namespace Trovenna {

/// All that there is to read about one item. Its looks are an ItemDetailsView.
class ItemDetails : public Control {
public:
    using Control::Control;

    Image imgBackground{this, "imgBackground"};
    Image imgAvatar{this, "imgAvatar"};
    Image imgRarity{this, "imgRarity"};
    GroupStarElement starElement{this, "starElement"};
    Text txtName{this, "txtName"};
    Text txtType{this, "txtType"};
    Text txtId{this, "txtId"};
    Text txtOwner{this, "txtOwner"};
    Text txtLabelAmount{this, "txtLabelAmount"};
    Text txtAmount{this, "txtAmount"};  ///< how many tickets; of anything else, how rare it is
    Text txtAttribute{this, "txtAttribute"};
    Text txtDescription{this, "txtDescription"};

    void Show(const WeaponData& piece);
    void Show(const BoostData& booster);
    void Show(const TicketRecord& ticket);
    void SetOwner(const QString& name);

    /// What a piece does, a line for each effect.
    static QString EffectsOf(const WeaponData& piece);

private:
    void ShowCommon(const IItemData& item, const QString& type, int id, const QString& attribute);
};

}  // namespace Trovenna
