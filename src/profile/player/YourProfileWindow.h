/*
 * Joins the header and two tabs in one window; OpenMyHorses and OpenMyItems see to it that one tab
 * closes when the other opens.
 */
#pragma once

#include "profile/player/MyHorsesTab.h"
#include "profile/player/MyItemsTab.h"
#include "profile/player/PlayerHeader.h"
#include "routes/ProfileRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

// The values are indexes of the tabs drop-down: 0 is "My horses", 1 is "My items", so the order
// must match its options.
enum class ProfileTab { MY_HORSES, MY_ITEMS };

/// The signed-in player with their horses and their items.
class YourProfileWindow : public AWindowController<YourProfileProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OpenMyHorses(const ProfileListState& state);
    void OpenMyItems();
    void OnGoBack();

    Button btnBack{this, "btnBack"};
    Button btnQuit{this, "btnQuit"};
    Button btnLogout{this, "btnLogout"};
    DropDown tabs{this, "tabs"};
    PlayerHeader header{this, "header"};
    MyHorsesTab horses{this, "horses"};
    MyItemsTab items{this, "items"};
};

}  // namespace Trovenna
