/*
 * Dresses a horse's figure: coat, hair, glass, shoes and armour. LoadData takes the colours from
 * the detail, strips every part and then puts on the equipped items; the two weapon signals later
 * change single parts the same way. Models, skins and animators may arrive late, so Fetch compares
 * a change counter per body part and drops answers that no longer apply. Coat and hair are kept in
 * `_matBody` and `_matHair`, and ShowCoat is what brings them, or the black silhouette, onto the
 * figure.
 */
#include "race/horse/HorseDresser.h"

#include "content/AssetBundleManager.h"
#include "engine/Log.h"
#include "kit/GameConstant.h"
#include "race/horse/HorseLookData.h"
#include "race/horse/WhenLoaded.h"
#include "routes/ItemSignals.h"

namespace Trovenna {

namespace {

const QString Black = "#Black";
const QString TemplateCoat = "Bay";

// Skins named here get an extra mesh over the body in ConfigForSpecialSkin; others change just the
// materials.
bool IsSpecialSkin(const QString& name) {
    using namespace GameConstant;
    static const QStringList names{
        SINGNATURE_QUELTAR_BUNDLE,  SINGNATURE_NORMAL_BUNDLE, JAPAN_FLAG_RED_BUNDLE, JAPAN_FLAG_BLUE_BUNDLE,
        RED_BLACK_JAPAN_AZURE_FLAG, AMERICA_FLAG_BUNDLE,      KOREA_FLAG_BUNDLE,     MALAYSIA_FLAG_BUNDLE,
        SRILANKA_FLAG_BUNDLE,       SINGNATURE_HAKATA,        SINGNATURE_YAMANASHI,  SINGNATURE_NAGOYA};
    return names.contains(name);
}

const HorseLookData& Looks() {
    return HorseLookData::instance();
}

// A missing material gives an empty list, which ShowCoat shows as black when it is the body's.
QList<Material> CopyOf(const Material* material) {
    return material ? QList{*material} : QList<Material>();
}

QList<Material> GlowingIn(const QColor& colour) {
    Material material;
    material.emission = colour;
    return {material};
}

// A hair colour of WHITE or BLACK goes before the bloodline's. The result may be null, and
// LoadData then keeps the hair it had.
const Material* HairOf(const HorseDetailData& detail) {
    if (detail.hair_color == "WHITE") return &Looks().HairLight;
    if (detail.hair_color == "BLACK") return &Looks().HairBlack;
    return Looks().MaterialHairByName(detail.bloodline.ColorCode());
}

}  // namespace

HorseDresser::HorseDresser(HorseFigure& figure)
    : m_figure(figure),
      _matBody(CopyOf(Looks().MaterialBodyByName(TemplateCoat))),
      _matHair(CopyOf(Looks().MaterialHairByName(TemplateCoat))) {
    ShowCoat();
}

void HorseDresser::OnStarted() {
    Signals::Get<OnUseWeaponSignal>().AddListener(this, &HorseDresser::OnUseWeapon);
    Signals::Get<OnRemoveWeaponSignal>().AddListener(this, &HorseDresser::OnRemoveWeapon);
}

// The order matters: Glowing reads both colours once items are put on, and taking off the skin
// calls LoadBody, which reads the detail and shows the new hair.
void HorseDresser::LoadData(const HorseDetailData& detail) {
    _horseDetail = detail;
    _colorGlass = HorseLookData::GetColorByCharacteristic(detail.characteristic);
    _colorShoes = HorseLookData::GetColorByRunType(detail.run_type_code);
    m_figure._glass.SetMaterials(GlowingIn(_colorGlass));
    m_figure._shoes.SetMaterials(GlowingIn(_colorShoes));
    if (const Material* hair = HairOf(detail)) _matHair = {*hair};

    _usedWeapon.clear();
    // Clears what an earlier detail left behind and raises each part's counter, so loads still
    // under way for it are ignored.
    for (BodyPart part : {BodyPart::HEAD, BodyPart::BODY, BodyPart::LEG, BodyPart::SKIN}) TakeOff(part);
    for (const WeaponData& item : detail.weapon_items_equipped) InitWeapon(item);
}

void HorseDresser::LoadData(const HorseBloodLine& bloodLine) {
    const QString code = bloodLine.ColorCode();
    const auto body =
        std::ranges::find_if(Looks().Bodies, [&](const Material& m) { return m.name.contains(code); });
    // Leaves before anything is changed, so the horse keeps its present look.
    if (body == Looks().Bodies.end()) return Log::Line("No body for the colour " + code);
    const QColor colour = QColor::isValidColorName(code) ? QColor(code) : QColor(Qt::white);
    _matBody = {*body};
    _matHair = GlowingIn(colour);
    _matHair.front().colour = colour;
    m_figure._shoes.SetMaterials(GlowingIn(colour));
    ShowCoat();
}

void HorseDresser::LoadBody() {
    if (!_horseDetail) return;
    _matBody = {Material{.colour = {}}};  // without a colour the looks take their own
    if (const Material* body = Looks().MaterialBodyByName(_horseDetail->bloodline.ColorCode()))
        _matBody = {*body};
    // "BODY_3" gives 3 and so the texture at index 2. Text without a number gives 0, which fails
    // the range test and adds no texture.
    const int pattern = QString(_horseDetail->body_pattern).remove("BODY_").toInt();
    if (pattern >= 1 && pattern <= Looks().BodyTextures.size())
        _matBody.front().sprite = Looks().BodyTextures[pattern - 1];
    ShowCoat();
}

// The coat itself is kept, so passing true later brings it back without loading anything.
void HorseDresser::LoadMaterial(bool useMaterial) {
    m_isSilhouette = !useMaterial;
    ShowCoat();
}

void HorseDresser::ShowCoat() {
    const bool isBlack = m_isSilhouette || _matBody.isEmpty();
    m_figure._body.SetMaterials(isBlack ? CopyOf(Looks().MaterialBodyByName(Black)) : _matBody);
    m_figure._hair.SetMaterials(m_isSilhouette ? CopyOf(Looks().MaterialHairByName(Black)) : _matHair);
    m_figure._armorBodySubMesh.SetShown(m_hasDrape && !m_isSilhouette);
}

/// Asks the bundles for something that `part` wears, and uses it unless the part has changed by then.
template <class Load, class Use>
void HorseDresser::Fetch(BodyPart part, Load load, const QString& name, Use use) {
    const AssetBundleManager* bundles = AssetBundleManager::Instance();
    // Without bundles the answer is an immediate "nothing", and each user falls back as it would
    // after a failed load.
    if (!bundles) return use({});
    // A reference to the live counter, while `asked` copies its value at the time of the request.
    // If that was 4 and the part is taken off meanwhile, the counter stands at 5 and the answer is
    // dropped.
    const int& changes = m_changes[std::size_t(part)];
    WhenLoaded((bundles->*load)(name), {this, [use, &changes, asked = changes](const auto& loaded) {
                                            if (changes == asked) use(loaded);
                                        }});
}

void HorseDresser::InitWeapon(const WeaponData& item) {
    const BodyPart part = item.BodyPart();
    // Raised once per item, before any request: the animator and the armour of a BODY item share
    // one count, so both are accepted.
    ++m_changes[std::size_t(part)];
    switch (part) {
        case BodyPart::HEAD:
            m_figure._glass.SetShown(false);
            return PutOnArmour(part, m_figure.armorHead, item.model_name);
        case BodyPart::BODY:
            Fetch(part, &AssetBundleManager::GetRuntimeAnimatorAsync, item.model_name,
                  [this](const std::optional<RuntimeAnimator>& animator) { UseAnimator(animator); });
            return PutOnArmour(part, m_figure.armorBody, item.model_name);
        case BodyPart::LEG:
            ConfigForSpecialLegArmor(item.model_name, true);
            return PutOnArmour(part, m_figure.armorLeg, item.model_name);
        case BodyPart::SKIN:
            return PutOnSkin(item.model_name);
    }
}

void HorseDresser::PutOnArmour(BodyPart part, MeshRenderer& piece, const QString& name) {
    // Shown before its model has come, so the piece keeps its former mesh until then. If no model
    // comes, an empty mesh replaces it and the part still counts as used.
    piece.SetShown(true);
    Fetch(part, &AssetBundleManager::GetModelAssetAsync, name,
          [this, part, &piece](const std::optional<ModelAsset>& model) {
              piece.Show(model ? model->Mesh : Mesh(), model ? Glowing(*model) : QList<Material>());
              _usedWeapon << part;
          });
}

// Works on copies, so this horse's colours don't reach the materials of the loaded asset. A
// material listed for both colours takes that of the characteristic. An empty reference becomes a
// default material, which keeps the number and order unchanged.
QList<Material> HorseDresser::Glowing(const ModelAsset& model) const {
    QList<Material> copies;
    for (const MaterialRef& source : model.Materials) {
        Material copy = source ? *source : Material();
        if (model.MaterialChangeColorByCharacterictis.contains(source))
            copy.emission = _colorGlass;
        else if (model.MaterialChangeColorByRunType.contains(source))
            copy.emission = _colorShoes;
        copies << copy;
    }
    return copies;
}

void HorseDresser::PutOnSkin(const QString& name) {
    Fetch(BodyPart::SKIN, &AssetBundleManager::GetSkinAsync, name,
          [this, name](const std::optional<QList<MaterialRef>>& materials) {
              // If the skin can't be had, the present coat stays, but the steps below still run.
              if (materials) {
                  _matBody.clear();
                  for (const MaterialRef& material : *materials)
                      _matBody << (material ? *material : Material());
              }
              ConfigForSpecialSkin(name);
              _usedWeapon << BodyPart::SKIN;
          });
}

void HorseDresser::ConfigForSpecialSkin(const QString& skinName) {
    m_hasDrape = false;
    ShowCoat();
    if (!IsSpecialSkin(skinName)) return;
    // The counter isn't raised for this second request, so it belongs to the same skin change;
    // taking the skin off during either load discards the result.
    Fetch(BodyPart::SKIN, &AssetBundleManager::GetModelAssetAsync, skinName,
          [this, skinName](const std::optional<ModelAsset>& model) {
              if (!model) return;
              // Our own mesh and materials for this skin go before those of the model, though the
              // model must have loaded for either to be used.
              if (const HorseSkinSubMesh* own = Looks().GetHorseSkinSubMeshMaterial(skinName))
                  m_figure._armorBodySubMesh.Show(own->bodySubMesh, own->_listMaterials);
              else
                  m_figure._armorBodySubMesh.Show(model->Mesh, Glowing(*model));
              // Set once the mesh is in place, or ShowCoat could show the drape of an earlier
              // skin.
              m_hasDrape = true;
              ShowCoat();
          });
}

void HorseDresser::ConfigForSpecialLegArmor(const QString& name, bool isEquip) {
    Log::Line("ConfigForSpecialLegArmor => " + name);
    // Shoes vanish only while the CS_ARMOR_LEG piece is being put on; with `isEquip` false they
    // return whatever the name.
    SetActiveShoes(!isEquip || name != GameConstant::CS_ARMOR_LEG);
}

void HorseDresser::UseAnimator(const std::optional<RuntimeAnimator>& animator) {
    // Nothing before and nothing now: no signal, so undressing a horse without an animator doesn't
    // restart its gallop.
    if (!animator && m_animatorValues.isEmpty()) return;
    // The new animator may not name every old value. Going from {a, b} to {b}, `a` would otherwise
    // keep its last number.
    for (const QString& name : m_animatorValues.keys()) m_figure.anim.SetNumber(name, 0);
    m_animatorValues = animator ? animator->Values : QVariantMap();
    for (const auto& [name, value] : m_animatorValues.asKeyValueRange())
        m_figure.anim.SetNumber(name, value.toDouble());
    // Comes last, so that a listener can set its own values over the animator's, as
    // BaseHorseController does with its gallop.
    animatorChanged.Dispatch();
}

void HorseDresser::TakeOff(BodyPart part) {
    ++m_changes[std::size_t(part)];
    switch (part) {
        case BodyPart::HEAD:
            m_figure._glass.SetShown(true);
            return m_figure.armorHead.SetShown(false);
        case BodyPart::BODY:
            UseAnimator({});
            return m_figure.armorBody.SetShown(false);
        case BodyPart::LEG:
            SetActiveShoes(true);
            return m_figure.armorLeg.SetShown(false);
        case BodyPart::SKIN:
            // Cleared before LoadBody, whose call to ShowCoat decides by it whether the drape is
            // seen.
            m_hasDrape = false;
            return LoadBody();
    }
}

void HorseDresser::OnUseWeapon(const ItemData& item, bool) {
    if (item.Data && IsFor(item)) InitWeapon(*item.Data);
}

void HorseDresser::OnRemoveWeapon(const ItemData& item) {
    if (!IsFor(item)) return;
    if (item.BodyPart == BodyPart::LEG && item.Data) ConfigForSpecialLegArmor(item.Data->model_name, false);
    TakeOff(item.BodyPart);
}

/// The horses of a broadcast run on while the player dresses another one.
bool HorseDresser::IsFor(const ItemData& item) const {
    // An item with HorseId 0 suits any horse, and a horse without a detail has no id to compare,
    // so it accepts every item.
    return item.HorseId == 0 || !_horseDetail || item.HorseId == _horseDetail->id;
}

}  // namespace Trovenna
