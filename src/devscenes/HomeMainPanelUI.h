#pragma once

#include "core/Messages.h"
#include "ui/frame/APanelController.h"

namespace Trovenna {

struct HomeMainPanelUIProperties : PanelProperties {};

/// Tries the message popup over the showcase.
class HomeMainPanelUI : public APanelController<HomeMainPanelUIProperties> {
public:
    void OnStarted() override { ShowMessage("TEST", "OK"); }
};

}  // namespace Trovenna
