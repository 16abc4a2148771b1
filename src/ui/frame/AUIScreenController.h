#pragma once

#include <concepts>

#include "ui/frame/IUIScreenController.h"

namespace Trovenna {

/// A screen with its own kind of record. Use it as AWindowController or APanelController.
template <std::derived_from<IScreenProperties> TProps, std::derived_from<IUIScreenController> TKind>
class AUIScreenController : public TKind {
public:
    AUIScreenController() : TKind(std::make_shared<TProps>()) {}

    /// What the screen was shown with last; before that, what its template says.
    TProps& Properties() const { return static_cast<TProps&>(this->Record()); }

protected:
    bool IsOwnKind(const IScreenProperties& props) const override {
        return dynamic_cast<const TProps*>(&props);
    }
};

}  // namespace Trovenna
