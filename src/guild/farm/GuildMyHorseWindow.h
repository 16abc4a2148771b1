#pragma once

#include "guild/farm/GuildFarmProperties.h"
#include "guild/farm/GuildHorseFarmElement.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/TextDropdownCustom.h"

namespace Trovenna {

/// The player's horses in the guilds' farm, whichever guild they are in, and the way to bring another one.
class GuildMyHorseWindow : public AWindowController<GuildMyHorseWindowProperties> {
public:
    Button _btnBack{this, "_btnBack"};
    Button _btnSearch{this, "_btnSearch"};
    Button _btnPutHorseToFarm{this, "_btnPutHorseToFarm"};
    TextDropdownCustom _dropdownSort{this, "_dropdownSort"};
    TextDropdownCustom _dropdownFilterByStatus{this, "_dropdownFilterByStatus"};
    RegionChoice _dropdownRegion{this, "_dropdownRegion"};
    PagedList<GuildHorseFarmElement> horses{this, "horses", GuildHorseFarmElement::Layout};

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDisabled() override { horses.Clear(); }

    void Offer(DropDown& choice, const QStringList& options, const QString& key,
               const QList<ParameterValue>& values);
    void OnButtonPutHorseToFarmClicked();

    QString _searchName;  ///< the last text searched
};

}  // namespace Trovenna
