#include "farm/lending/LendingScreens.h"

#include "farm/lending/CancelLendingPopup.h"
#include "farm/lending/LendingBorrowPopup.h"
#include "farm/lending/LendingController.h"
#include "farm/lending/LendingDetailWindow.h"
#include "farm/lending/LendingInFarmWindow.h"
#include "farm/lending/LendingProfitSharingWindow.h"
#include "farm/lending/LendingWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens LendingScreens() {
    using namespace Templates;
    // A horse's windows take each other's place; a fade would let the list shine through between them.
    const auto withoutFade = [](IWindowController& window) { window.animIn = nullptr; };

    Screens screens;
    screens.popups = {
        Popup<LendingBorrowPopup>(ScreenIds::LendingBorrowPopup, "farm/lending/LendingBorrowPopup.qml"),
        Popup<CancelLendingPopup>(ScreenIds::CancelLendingPopup, "farm/lending/CancelLendingPopup.qml"),
    };
    screens.menuScreens = {
        Panel<LendingWindow>(ScreenIds::LendingWindow, "farm/lending/LendingWindow.qml"),
        Window<LendingProfitSharingWindow>(ScreenIds::LendingProfitSharingWindow,
                                           "farm/lending/LendingProfitSharingWindow.qml"),
        Window<LendingDetailWindow>(ScreenIds::LendingDetailWindow, "farm/lending/LendingDetailWindow.qml",
                                    withoutFade),
        Window<LendingInFarmWindow>(ScreenIds::LendingInFarmWindow, "farm/lending/LendingInFarmWindow.qml",
                                    withoutFade),
    };
    screens.menuObjects = {{"LendingController",
                            [](Object& object) { object.Add<LendingController>().m_IsNeedDestroy = true; }}};
    return screens;
}

}  // namespace Trovenna
