/*
 * Makes the UI frame of the first scene and shows the splash panel through a signal. The listener
 * is registered in OnCreated, after the frame is set, so the dispatch in OnStarted finds both in
 * place.
 */
#pragma once

#include "engine/Signals.h"
#include "ui/ScreenIds.h"
#include "ui/frame/UISettings.h"

namespace Trovenna {
using namespace engine;

struct OnShowSplash : Signal<> {};

/// Shows the splash panel in the first scene.
class SplashUIController : public Component {
public:
    explicit SplashUIController(const UISettings& settings) : uISettings(settings) {}

    void OnCreated() override {
        uIFrame = &uISettings.CreateUIInstance();
        Signals::Get<OnShowSplash>().AddListener(this, [this] { uIFrame->ShowPanel(ScreenIds::SplashUI); });
    }
    void OnStarted() override { Signals::Get<OnShowSplash>().Dispatch(); }

private:
    const UISettings& uISettings;
    Ref<UIFrame> uIFrame;
};

}  // namespace Trovenna
