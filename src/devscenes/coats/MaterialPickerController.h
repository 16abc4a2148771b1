#pragma once

#include <QStringList>

#include "engine/objects/Component.h"
#include "engine/stage/Material.h"

namespace Trovenna {
using namespace engine;

/// Steps the race's active horses through coats, patterns and hair. A step beyond either end of a list lands
/// on its other end.
class MaterialPickerController : public Component {
public:
    static inline Ref<MaterialPickerController> Instance;

    QList<Material> mats;
    QList<Sprite> txts;
    QList<Material> matFurs;
    QStringList colorCodes;  ///< of the glass
    QStringList colorCodesShoe;

    void ChangeTexture(int add);
    void ChangeMat(int add);
    void ChangeFur(int add);
    void ChangeBody() { StartRoutine(RunThroughCoats()); }

    // These change no horse: they only wait, count or log.
    void ChangeCapture() { StartRoutine(WaitForEachCoat()); }
    void ChangeFeetColor(int add);
    void ChangeGlassColor(int add);
    void ChangeGlass(int add) { _indexGlass += add; }
    void ChangeFeets(int add) { _indexFeet += add; }
    void ChangeIntensityShoe(int add) { _Intensity = std::clamp(_Intensity + add, 0, Brightest); }
    void ChangeIntensityGlass(int add) { _Intensityglass = std::clamp(_Intensityglass + add, 0, Brightest); }

    void OnCreated() override { Instance = this; }
    void OnStarted() override { _indexFur = 2; }
    void OnUpdate() override;

private:
    static constexpr int Brightest = 4;

    Routine RunThroughCoats();
    Routine WaitForEachCoat();

    QColor _color = Qt::white;
    int _index = 0, _indexTxt = 0, _indexFur = 0;
    int _indexGlass = 0, _indexGlassColor = 0, _Intensityglass = 0;
    int _indexFeet = 0, _indexFeetColor = 0, _Intensity = 0;
};

}  // namespace Trovenna
