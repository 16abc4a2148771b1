#pragma once

#include "ui/ScreenIds.h"
#include "ui/frame/UISettings.h"

namespace Trovenna {

/// Runs the main menu: it holds the frame with the windows of all features, opens the one that a signal asks
/// for, and fetches what the menu needs when it is entered.
class MainMenuUIController : public Component {
public:
    explicit MainMenuUIController(UISettings settings) : uISettings(std::move(settings)) {}

    void OnCreated() override;
    void OnStarted() override;

private:
    enum Overlay { Stays, FadesOut };  ///< where it stays, the window takes it down itself

    void ListenToShowSignals();
    template <class WindowSignal>
    void Route(const ScreenId<typename WindowSignal::Properties>& id, Overlay overlay = Stays);

    void LoadNextRaces();
    void LoadRaceTypeInfo();

    UISettings uISettings;
    Ref<UIFrame> uIFrame;
};

}  // namespace Trovenna
