#pragma once

#include <vector>

#include "engine/controls/Selectable.h"

namespace engine {

class ToggleGroup;

/// On or off.
class Toggle : public Selectable {
    Q_OBJECT
    Q_PROPERTY(bool on READ IsOn NOTIFY onChanged)

public:
    using Selectable::Selectable;
    ~Toggle() override { SetGroup(nullptr); }

    bool IsOn() const { return m_on; }
    void SetOn(bool on) { Set(on, true); }
    void SetOnSilently(bool on) { Set(on, false); }

    /// The player taps it. The one that is on in a group stays on.
    Q_INVOKABLE void Press();

    void SetGroup(ToggleGroup* group);

    Signal<bool> changed;

Q_SIGNALS:
    void onChanged();

private:
    friend class ToggleGroup;
    void Set(bool on, bool notify);

    bool m_on = false;
    ToggleGroup* m_group = nullptr;
};

/// Toggles of which at most one is on. Switching one on switches the others off, with notice or without, as
/// the one was; it already reads as on when they tell that they went off.
class ToggleGroup {
public:
    ToggleGroup() = default;
    ToggleGroup(const ToggleGroup&) = delete;
    ~ToggleGroup();

    bool allowsNone = false;  ///< a tap on the one that is on may switch it off
    bool enabled = true;

private:
    friend class Toggle;
    void SwitchOthersOff(Toggle& chosen, bool notify);
    std::vector<Toggle*> m_toggles;
};

}  // namespace engine
