#pragma once

#include "engine/data/ParameterTable.h"
#include "routes/MenuRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

/// Where a popup opens.
enum class Opening {
    InPlace,  ///< of the popup in front, if there is one
    Over,     ///< above it
};

void OpenPopup(const QString& id, std::shared_ptr<WindowProperties> properties,
               Opening opening = Opening::InPlace);
void ClosePopup(const QString& id);

// The windows of the main menu.
void OpenMenuWindow(const QString& id, std::shared_ptr<WindowProperties> properties);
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
