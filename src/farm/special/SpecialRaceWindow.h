#pragma once

#include "farm/special/SpecialRaceMainContentView.h"
#include "routes/FarmRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The tournaments of the special races. It opens where GameApp says the player was, and loads anew whenever
/// it comes back from under another window.
class SpecialRaceWindow : public AWindowController<SpecialRaceProperties> {
public:
    void OnClickBack();

    // For toggles outside the window's own tabs.
    void OpenStatusView(bool isOn);
    void OpenRaceView(bool isOn);
    void OpenFarmView(bool isOn) { OpenRaceView(isOn); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    Button btnBack{this, "btnBack"};
    SpecialRaceMainContentView content{this, "content"};
};

}  // namespace Trovenna
