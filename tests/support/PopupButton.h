#pragma once

#include "engine/controls/Button.h"
#include "ui/UIFrameManager.h"

/// A button of one popup, where other screens have one of the same name.
inline engine::Button& PopupButton(const QString& popupId, const QString& name) {
    const auto& controls = Trovenna::UIFrameManager::Instance()->FindWindow(popupId)->Controls();
    return dynamic_cast<engine::Button&>(**std::ranges::find(controls, name, &engine::Control::Name));
}
