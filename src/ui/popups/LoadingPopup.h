#pragma once

#include "ui/frame/AWindowController.h"
#include "ui/popups/LoadingPopupProperties.h"

namespace Trovenna {

/// Tells that the game is busy, and keeps the player from pressing anything meanwhile.
class LoadingPopup : public AWindowController<LoadingPopupProperties> {
public:
    Control loadingIcon{this, "loadingIcon"};

    void OnUpdate() override;
};

}  // namespace Trovenna
