#pragma once

#include "ui/frame/AUIScreenController.h"

namespace Trovenna {

/// A screen that stays up beside others.
class IPanelController : public IUIScreenController {
public:
    PanelPriority Priority() const { return static_cast<PanelProperties&>(Record()).priority; }

protected:
    using IUIScreenController::IUIScreenController;
};

/// The base of all panels.
template <std::derived_from<PanelProperties> TProps = PanelProperties>
using APanelController = AUIScreenController<TProps, IPanelController>;

}  // namespace Trovenna
