/*
 * Loads the horse named in the window's properties and, whenever `horse` is filled, refreshes the
 * armour skins and the portrait from the same detail.
 */
#include "profile/horse/MyHorseInfoWindow.h"

#include "kit/Navigation.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void MyHorseInfoWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, &MyHorseInfoWindow::OnGoBack);
    horse.filled.AddListener(this, [this](const HorseDetailData& detail) {
        _dicArmorSkinUIs.UpdateArmorSkinUI(detail.weapon_items_equipped);
        _horseAvatarUIController.SetAvatar(detail);
    });
}

void MyHorseInfoWindow::OnPropertiesSet() {
    // The previous horse is cleared before the next one is asked for.
    horse.Clear();
    horse.Fetch(Properties().HorseId, ShowBusyPopup());
}

void MyHorseInfoWindow::OnGoBack() {
    Properties().CloseCallback(horse.CurrentHorse());
    CloseMenuWindow(ScreenIds::MyHorseInfoWindow);
}

}  // namespace Trovenna
