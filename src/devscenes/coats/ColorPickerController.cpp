/*
 * Both pickers dye the horses of the current race through DyeAllHorses, which does nothing without
 * a race. Coat and hair get the same colour but a texture each.
 */
#include "devscenes/coats/ColorPickerController.h"

#include "race/horse/BaseHorseController.h"
#include "race/scene/GameController.h"
#include "stage/HorseFigure.h"

namespace Trovenna {

namespace {

void Dye(MeshRenderer& part, const QColor& colour, const Sprite& texture) {
    // Starts from the first material to keep its other settings, or from a default one if the part
    // has none. The part ends up with this single material.
    Material material = part.GetMaterials().value(0);
    material.colour = colour;
    material.sprite = texture;
    part.SetMaterials({material});
}

void DyeAllHorses(const QColor& colour, const Sprite& body, const Sprite& hair) {
    const GameController* race = GameController::Instance();
    if (!race) return;
    for (BaseHorseController* horse : race->Horses) {
        Dye(horse->figure._body, colour, body);
        Dye(horse->figure._hair, colour, hair);
    }
}

}  // namespace

void ColorPickerController::ChangeColor() {
    DyeAllHorses(BodyColor, BodyTexture, HairTexture);
}

void ColorPickerConotrller2::Choose(int wanted) {
    if (BodyColor.isEmpty()) return;
    // With four colours, a step from 3 to 4 stays at 3 and dyes again.
    index = std::clamp(wanted, 0, int(BodyColor.size()) - 1);
    DyeAllHorses(BodyColor[index], BodyTexture, HairTexture);
}

}  // namespace Trovenna
