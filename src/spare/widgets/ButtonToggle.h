#pragma once

#include "engine/controls/Selectable.h"

namespace Trovenna {
using namespace engine;

/// A switch, such as a filter of a list. It is off again whenever its screen comes back.
class ButtonToggle : public Selectable {
    Q_OBJECT
    Q_PROPERTY(bool on READ IsOn NOTIFY onChanged)

public:
    using Selectable::Selectable;

    bool IsOn() const { return _isOn; }
    void SetToggle(bool isOn);  ///< without a notice

    Q_INVOKABLE void Press();  ///< the player taps it
    void OnScreenHidden() override { SetToggle(false); }

    Signal<bool> onClick;  ///< with the new state

Q_SIGNALS:
    void onChanged();

private:
    bool _isOn = false;
};

}  // namespace Trovenna
