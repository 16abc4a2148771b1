#pragma once

#include "engine/controls/Toggle.h"

namespace Trovenna {
using namespace engine;

/// A toggle whose owner may change it without being called back.
class ToggleUI : public Control {
public:
    template <class Parent>
    ToggleUI(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        toggle.changed.AddListener(this, [this](bool on) {
            if (NeedToCallBack && _callback) _callback(on);
        });
    }

    Toggle toggle{this, "toggle"};
    bool NeedToCallBack = true;

    void SubscribeListener(std::function<void(bool)> action) { _callback = std::move(action); }
    void UnSubscribeListener() { _callback = nullptr; }

    void SetIsOn2(bool on) {
        toggle.SetOn(on);
        NeedToCallBack = true;
    }
    void SetIsOnWithoutCallback(bool on) {  ///< nor are later taps told, until SetIsOn2
        NeedToCallBack = false;
        toggle.SetOn(on);
    }
    void SetIsOnWithoutNotification(bool on) { toggle.SetOnSilently(on); }

    // Both switch it off.
    void Show() { SetShownAndOff(true); }
    void Hide() { SetShownAndOff(false); }

private:
    void SetShownAndOff(bool shown) {
        SetShown(shown);
        toggle.SetOn(false);
    }

    std::function<void(bool)> _callback;
};

}  // namespace Trovenna
