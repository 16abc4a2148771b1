#pragma once

#include "engine/controls/Control.h"

namespace engine {

class Selectable;

/// The player pressed a control; whatever it does follows. For sounds and hints that belong to all of them.
struct OnControlPressed : Signal<Selectable*> {};

/// What buttons, toggles, fields and the like have in common: the player can use them, or not now.
class Selectable : public Control {
    Q_OBJECT
    Q_PROPERTY(bool interactable READ IsInteractable NOTIFY interactableChanged)

public:
    using Control::Control;

    bool IsInteractable() const { return m_interactable; }
    void SetInteractable(bool interactable);
    bool IsUsable() const;  ///< not locked, hidden or gone

Q_SIGNALS:
    void interactableChanged();

protected:
    /// Called first by everything the player does. False when the control can't be used now: it is locked,
    /// hidden or gone.
    bool BeginUse();

private:
    bool m_interactable = true;
};

}  // namespace engine
