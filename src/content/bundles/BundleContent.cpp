/*
 * Turns the raw assets of a bundle into models, skins, animator values and effects. Open reads the
 * record first; the other methods search it by name and load the files that it mentions through
 * Asset. Materials pass through LoadMaterial and, where the record may name another shader,
 * WithShader. Nothing is cached here, so each call reads and builds anew.
 */
#include "content/bundles/BundleContent.h"

#include "content/EffectTemplate.h"
#include "content/decoration/VFX_Controller.h"
#include "engine/data/PictureFile.h"
#include "engine/data/Record.h"

namespace Trovenna {

namespace {

const QString BUNDLE_PATH = "Assets/AssetBundleData";
const QString CHARACTERISTIC_COLOR = "CHARACTERISTIC";
const QString RUN_TYPE_COLOR = "RUN_TYPE";

const QStringList KnownShaders{"Standard", "Unlit"};

// Keeps a share between 0 and 1: 1.4 becomes 1, and a missing value becomes the one given.
double Share(const Json& value, double otherwise) {
    return value.IsNull() ? otherwise : qBound(0.0, value.ToDouble(), 1.0);
}

/// The shader that the record asks for, where the material doesn't have it already.
MaterialRef WithShader(const MaterialRef& material, const QString& shader) {
    if (!material || material->shader == shader || !KnownShaders.contains(shader)) return material;
    // Materials are shared and constant, so the change is made to a copy.
    auto changed = std::make_shared<Material>(*material);
    changed->shader = shader;
    return changed;
}

}  // namespace

std::optional<BundleContent> BundleContent::Open(const AssetBundle& bundle, const QString& fileName) {
    BundleData record;
    // The record lies directly in BUNDLE_PATH, while the assets are in a folder named by its
    // bundle_name. That folder is known only once the record has been read.
    if (!TryReadRecord(bundle.Asset(BUNDLE_PATH + "/Data_" + fileName + ".json"), record)) return {};
    return BundleContent(bundle, record);
}

QByteArray BundleContent::Asset(const QString& fileName) const {
    return m_bundle.Asset(BUNDLE_PATH + u'/' + m_record.bundle_name + u'/' + fileName);
}

Sprite BundleContent::Picture(const QString& fileName) const {
    constexpr int LongestSide = 4096;
    const auto picture = PictureFile::Open(Asset(fileName));
    // A picture that is missing or can't be opened gives an empty sprite, and the material is made
    // all the same.
    return picture ? Sprite::FromImage(picture->Decode(LongestSide)) : Sprite();
}

// None only when the text is missing or empty. An unknown shader, an invalid colour or an absent
// share leaves the default of Material in place.
MaterialRef BundleContent::LoadMaterial(const MaterialRecord& record) const {
    const QByteArray text = Asset(record.material);
    if (text.isEmpty()) return {};
    const Json json = Json::Parse(text);
    Material material;
    material.name = record.material;
    if (const QString shader = json["shader"].ToText(); KnownShaders.contains(shader))
        material.shader = shader;
    if (const QColor colour(json["color"].ToText()); colour.isValid()) material.colour = colour;
    if (const QColor emission(json["emission"].ToText()); emission.isValid()) material.emission = emission;
    material.sprite = Picture(json["texture"].ToText());
    material.metalness = Share(json["metalness"], material.metalness);
    material.roughness = Share(json["roughness"], material.roughness);
    return std::make_shared<Material>(material);
}

std::optional<ModelAsset> BundleContent::Model(const QString& name) const {
    for (const SkinData& skin : m_record.skins) {
        // A skin without armour is passed over, so a model or a later skin of the same name can
        // still be found.
        if (skin.name != name || skin.body_armor_mesh.isEmpty()) continue;
        // An unreadable mesh becomes an empty one here, and the armour is still returned; Build
        // gives none in that case.
        ModelAsset armour{.Mesh = Mesh::Read(Asset(skin.body_armor_mesh)).value_or(Mesh())};
        for (const MaterialRecord& record : skin.body_mesh_materials)
            if (!record.material.isEmpty())
                armour.Materials << WithShader(LoadMaterial(record), record.shader);
        return armour;
    }
    // Skins come first, then body, head and leg. The first model with the name decides, even if
    // Build then gives none.
    for (const auto& model : {m_record.models.body, m_record.models.head, m_record.models.leg})
        if (model && model->name == name) return Build(*model);
    return {};
}

std::optional<ModelAsset> BundleContent::Build(const ModelRecord& model) const {
    const auto mesh = Mesh::Read(Asset(model.mesh));
    if (!mesh) return {};
    ModelAsset asset{.Mesh = *mesh};
    for (const MaterialRecord& record : model.materials) {
        if (record.material.isEmpty()) continue;
        const MaterialRef material = WithShader(LoadMaterial(record), record.shader);
        // A named material that the bundle lacks goes in as null, so those after it keep their
        // places.
        asset.Materials << material;
        // The colour lists hold the same pointers as Materials, with the shader already changed.
        // Whoever looks for the glowing parts can compare pointers.
        if (record.change_color == CHARACTERISTIC_COLOR)
            asset.MaterialChangeColorByCharacterictis << material;
        if (record.change_color == RUN_TYPE_COLOR) asset.MaterialChangeColorByRunType << material;
    }
    return asset;
}

std::optional<RuntimeAnimator> BundleContent::Animator(const QString& bodyModelName) const {
    const auto& body = m_record.models.body;
    // The values belong to the body armour alone, so the names of head and leg models get none.
    if (!body || body->name != bodyModelName || m_record.animator.isEmpty()) return {};
    const Json values = Json::Parse(Asset(m_record.animator));
    if (!values.IsObject()) return {};
    RuntimeAnimator animator;
    for (const Json::Member& value : values.Members()) animator.Values[value.key] = value.value.ToDouble();
    return animator;
}

std::optional<QList<MaterialRef>> BundleContent::Skin(const QString& name) const {
    const auto skin = std::find_if(m_record.skins.begin(), m_record.skins.end(), [&](const SkinData& each) {
        // Asking for materials here is what makes both calls of front() below valid.
        return each.name == name && !each.materials.isEmpty();
    });
    if (skin == m_record.skins.end()) return {};
    QList<MaterialRef> materials;
    for (const MaterialRecord& record : skin->materials)
        materials << (record.material.isEmpty() ? nullptr : LoadMaterial(record));
    materials.front() =
        WithShader(materials.front(), skin->materials.front().shader);  // the others keep theirs
    return materials;
}

// All levels or none: a single effect that can't be made drops the whole list. The order is that
// of the record; the level numbers aren't looked at.
std::optional<QList<Template>> BundleContent::Effects() const {
    if (m_record.vfx.isEmpty()) return {};
    QList<Template> effects;
    for (const VfxData& level : m_record.vfx) {
        QList<ParticleLook> looks = ReadParticles(
            Json::Parse(Asset(level.prefab)), [this](const QString& fileName) { return Picture(fileName); });
        // Everything but trails is made to glow; a trail keeps what its file says.
        for (ParticleLook& look : looks) look.glows |= !look.trail;
        const Template effect = ParticleTemplate(level.prefab, looks);
        if (!effect) return {};
        // The effect is captured by value, as the template is used after this loop has ended. The
        // controller is added last, to an object that already has its particles.
        effects << Template{effect.name, [effect](Object& object) {
                                effect.build(object);
                                object.Add<VFX_Controller>();
                            }};
    }
    return effects;
}

}  // namespace Trovenna
