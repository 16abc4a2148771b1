#pragma once

#include <QColor>

#include "engine/controls/Sprite.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Dyes coat and hair of all the race's horses, hidden ones too.
class ColorPickerController : public Component {
public:
    QColor BodyColor;
    Sprite BodyTexture, HairTexture;

    void ChangeColor();
};

/// The same with a list of colours, at whose ends it stops.
class ColorPickerConotrller2 : public Component {
public:
    QList<QColor> BodyColor;
    Sprite BodyTexture, HairTexture;

    void NextColor() { Choose(index + 1); }
    void PreColor() { Choose(index - 1); }
    void ChangeColor() { Choose(index); }

private:
    void Choose(int wanted);

    int index = 0;
};

}  // namespace Trovenna
