/*
 * Makes the window that asks about leaving a race, and adds a back button to the answers its base
 * class has already bound.
 */
#include "race/ui/PopUpQuitRace.h"

#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Template PopUpQuitRace::Window() {
    return Templates::Popup<PopUpQuitRace>(ScreenIds::PopupQuitRace, "race/ui/PopUpQuitRace.qml");
}

void PopUpQuitRace::AddListeners() {
    MessegerPopupUI::AddListeners();
    // The callback is looked up at the press, not when the button is bound.
    m_btnBack.clicked.AddListener(this, [this] { Answer(Properties().OnClickBack); });
}

}  // namespace Trovenna
