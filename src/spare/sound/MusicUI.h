#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Plays a sound when its object is shown, or when the button on its object is pressed.
class MusicUI : public Component {
public:
    enum PlayType { OnEnable, OnClick };
    enum Fx { Button, Popup };

    PlayType playType = OnEnable;
    Fx fx = Button;

    void OnCreated() override;
    void OnEnabled() override;

private:
    void Play() const;
};

/// Plays a sound whenever its object is shown.
class PlayOnAwake : public Component {
public:
    QString audioClip;

    void OnEnabled() override;
};

}  // namespace Trovenna
