/*
 * Puts a message on screen in one of two ways: by filling the properties of a popup and opening
 * it, or by closing windows first and then showing a toast.
 */
#include "economy/EconomyMessages.h"

#include "core/Messages.h"
#include "kit/Navigation.h"
#include "ui/ScreenIds.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

void ShowSecondMessage(const QString& title, const QString& message) {
    auto popup = std::make_shared<MessegerPopupProperties>();
    popup->Title = title;
    popup->Message = message;
    OpenPopup(ScreenIds::MessegerPopup2, popup);
}

void CloseAllAndShowMessage(const QString& message) {
    UIFrameManager::Instance()->CloseAllWindow(ScreenIds::MiniPopup);
    ShowToast(message);
}

}  // namespace Trovenna
