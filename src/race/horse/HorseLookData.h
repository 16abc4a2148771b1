#pragma once

#include "content/DataAsset.h"
#include "engine/objects/Component.h"
#include "engine/stage/Material.h"
#include "engine/stage/Mesh.h"

namespace Trovenna {
using namespace engine;

/// What a special skin lays over the horse's body.
struct HorseSkinSubMesh {
    QString skinName;
    Mesh bodySubMesh;
    QList<Material> _listMaterials;
};

/// The coats, patterns and hair of the horses, and the colours that glow on them.
class HorseLookData {
public:
    static const HorseLookData& instance();
    explicit HorseLookData(const Json& tables);

    QList<Material> Bodies;  ///< each name holds the colour code of its bloodline
    QList<Material> Hairs;
    QList<Sprite> BodyTextures;               ///< the patterns, from number 1
    QStringList ColorCodes, ColorCodesShoes;  ///< to try out on the glass and the shoes
    Material HairLight;
    Material HairBlack;
    Sprite sprFemale;
    Sprite sprMale;
    QList<HorseSkinSubMesh> m_listHorseSkinSubMeshMaterials;

    // Brighter than white.
    static QColor GetColorByCharacteristic(const QString& code);
    static QColor GetColorByRunType(const QString& code);

    // None when there is no such thing.
    const Material* MaterialBodyByName(const QString& code) const;
    const Material* MaterialHairByName(const QString& code) const;
    const HorseSkinSubMesh* GetHorseSkinSubMeshMaterial(const QString& skinName) const;
};

/// Materials that a scene may keep at hand.
class GameAssetController : public Component {
public:
    QList<Material> Bodies;
    QList<Material> Hairs;
    QList<Material> HairsLight;
};

}  // namespace Trovenna
