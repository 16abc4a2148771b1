/*
 * Steps through lists of coats, patterns and hair and puts the chosen entry on the active horses
 * of the current race. The stepping methods, called by buttons or the up and down keys, move a
 * shared index once and then dress the figures from ActiveFigures, so these all show the same
 * entry. Without a race the indices still move, but nothing is dressed.
 */
#include "devscenes/coats/MaterialPickerController.h"

#include <QFileInfo>

#include "engine/Log.h"
#include "engine/World.h"
#include "race/horse/BaseHorseController.h"
#include "race/scene/GameController.h"
#include "stage/HorseFigure.h"

namespace Trovenna {

namespace {

std::vector<HorseFigure*> ActiveFigures() {
    std::vector<HorseFigure*> figures;
    if (const GameController* race = GameController::Instance())
        for (BaseHorseController* horse : race->Horses)
            if (horse->Owner().IsActive()) figures.push_back(&horse->figure);
    return figures;
}

/// False for an empty list.
template <class T>
bool StepThrough(const QList<T>& list, int& index, int add) {
    if (list.isEmpty()) return false;
    // In a list of three, 2 + 1 goes to 0 and 0 - 1 goes to 2. A longer step that overshoots also
    // lands exactly on the other end, as no remainder is carried over.
    index += add;
    if (index >= list.size()) index = 0;
    if (index < 0) index = int(list.size()) - 1;
    return true;
}

}  // namespace

void MaterialPickerController::OnUpdate() {
    const Input& input = World::Current().input;
    if (input.IsKeyPressed(Qt::Key_Up)) ChangeTexture(-1);
    if (input.IsKeyPressed(Qt::Key_Down)) ChangeTexture(1);
}

void MaterialPickerController::ChangeTexture(int add) {
    if (!StepThrough(txts, _indexTxt, add)) return;
    for (HorseFigure* figure : ActiveFigures()) {
        // Works on a copy of the figure's own first material, so a new pattern keeps the coat's
        // colour. ChangeMat instead replaces the material whole, pattern included.
        Material coat = figure->_body.GetMaterials().value(0);
        coat.sprite = txts[_indexTxt];
        coat._EmissionMap = true;
        Log::Error(QFileInfo(coat.Texture()).baseName());
        figure->_body.SetMaterials({coat});
    }
}

void MaterialPickerController::ChangeMat(int add) {
    if (!StepThrough(mats, _index, add)) return;
    for (HorseFigure* figure : ActiveFigures()) figure->_body.SetMaterials({mats[_index]});
}

void MaterialPickerController::ChangeFur(int add) {
    // _indexFur is set to 2 in OnStarted, so the first step forwards asks for entry 3.
    if (!StepThrough(matFurs, _indexFur, add)) return;
    for (HorseFigure* figure : ActiveFigures()) figure->_hair.SetMaterials({matFurs[_indexFur]});
}

Routine MaterialPickerController::RunThroughCoats() {
    for (int i = 0; i < mats.size(); ++i) {
        co_await Wait::Seconds(0.1);
        ChangeMat(i);
    }
}

Routine MaterialPickerController::WaitForEachCoat() {
    for (int i = 0; i < mats.size(); ++i) co_await Wait::Seconds(0.2);
}

void MaterialPickerController::ChangeFeetColor(int add) {
    _indexFeetColor += add;
    for ([[maybe_unused]] HorseFigure* figure : ActiveFigures()) {
        // A step of 0 only brings the index, already moved above, back into the list.
        if (!StepThrough(colorCodesShoe, _indexFeetColor, 0)) return;
        const QString code = QString(colorCodesShoe[_indexFeetColor]).replace("(Instance)", " ").trimmed();
        _color = QColor(code);
        Log::Error(code + "_color " + _color.name());
    }
}

void MaterialPickerController::ChangeGlassColor(int add) {
    _indexGlassColor += add;
    if (!ActiveFigures().empty()) StepThrough(colorCodes, _indexGlassColor, 0);
}

}  // namespace Trovenna
