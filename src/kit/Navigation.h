#pragma once

#include "engine/data/ParameterTable.h"
#include "routes/MenuRoutes.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

/// Where a popup opens.
enum class Opening {
    InPlace,  ///< of the popup in front, if there is one
    Over,     ///< above it
};

template <class Record>
void OpenPopup(const ScreenId<Record>& id, std::type_identity_t<std::shared_ptr<Record>> properties,
               Opening opening = Opening::InPlace) {
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(id, std::move(properties), opening == Opening::InPlace);
}
void ClosePopup(const QString& id);

// The windows of the main menu.
template <class Record>
void OpenMenuWindow(const ScreenId<Record>& id, std::type_identity_t<std::shared_ptr<Record>> properties) {
    Signals::Get<OnOpenWindow>().Dispatch(id, std::move(properties));
}
void CloseMenuWindow(const QString& id);

/// Closes them all and shows the home panel as it was left.
void ReturnHome();

/// What the home panel's strip lists.
ParameterTable HomeQuery();

/// The same, with the menu's music and the strip read anew. The shared race query becomes the home panel's.
void ReturnHomeAndRefresh();

/// A player's card. Nothing opens for nobody.
void ShowUserInfo(int userId);

}  // namespace Trovenna
