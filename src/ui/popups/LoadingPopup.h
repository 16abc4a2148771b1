#pragma once

#include "ui/frame/AWindowController.h"
#include "ui/popups/LoadingPopupProperties.h"

namespace Trovenna {

/// Tells that the game is busy, and keeps the player from pressing anything meanwhile.
class LoadingPopup : public AWindowController<LoadingPopupProperties> {
public:
    Control loadingIcon{this, "loadingIcon"};

    /// The popup closes when the last copy of what this returns has gone.
    std::shared_ptr<void> Hold();

    void OnUpdate() override;

protected:
    void WhileHiding() override;

private:
    struct Held;
    std::weak_ptr<Held> m_hold;
    int m_showing = 0;
};

}  // namespace Trovenna
