#pragma once

#include "core/GameApp.h"
#include "engine/controls/InputField.h"
#include "kit/PagedList.h"
#include "profile/player/ProfileHorseCardElement.h"

namespace Trovenna {

/// The player's horses. After every page the game keeps how the list stands, for the way back from a horse.
class MyHorsesTab : public Control {
public:
    MyHorsesTab(Component* window, const QString& name);

    void Open(const ProfileListState& state);
    void Close();

private:
    void OnClickSearch() { list.Filter("search", search.GetText()); }
    void SaveListState();

    InputField search{this, "search"};
    Button btnSearch{this, "btnSearch"};
    RegionChoice region{this, "region"};
    DropDown status{this, "status"};
    PagedList<ProfileHorseCardElement> list{this, "list", {.cellSize = 392, .spacing = 16, .columns = 5}};
};

}  // namespace Trovenna
