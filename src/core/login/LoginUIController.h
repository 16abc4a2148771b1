#pragma once

#include "ui/frame/UISettings.h"

namespace Trovenna {
using namespace engine;

/// Runs the login scene: shows its panels, and tells players who have no wallet app.
class LoginUIController : public Component {
public:
    explicit LoginUIController(const UISettings& settings) : uISettings(settings) {}

    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnApplicationPause(bool paused) override;

private:
    void ShowOn(Signal<QString>& signal, const QString& panel);
    void OfferToInstallWallet();

    const UISettings& uISettings;
    Ref<UIFrame> uIFrame;
    double _count = 0;  ///< seconds since a wallet link was opened
};

}  // namespace Trovenna
