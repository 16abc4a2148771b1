#pragma once

#include <array>

#include "api/records/HorseRecords.h"
#include "content/bundles/ModelAsset.h"
#include "engine/objects/Callback.h"
#include "stage/HorseFigure.h"

namespace Trovenna {

struct ItemData;

/// Gives one horse its coat, hair, glass and shoes, and puts on the armour and skins that it wears. Those
/// come from bundles, later and in any order; what comes for a part that has changed since is dropped.
class HorseDresser : public Component {
public:
    explicit HorseDresser(HorseFigure& figure);

    void LoadData(const HorseDetailData& detail);
    void LoadData(const HorseBloodLine& bloodLine);  ///< in the colour of a bloodline alone
    void LoadBody();                                 ///< the coat of its bloodline, with its pattern
    void LoadMaterial(bool useMaterial);             ///< false makes it a black silhouette
    bool IsSilhouette() const { return m_isSilhouette; }
    const HorseDetailData* HorseDetail() const { return _horseDetail ? &*_horseDetail : nullptr; }

    void InitWeapon(const WeaponData& item);
    bool CheckUseWeapon(BodyPart part) const { return _usedWeapon.contains(part); }
    void SetActiveShoes(bool on) { m_figure._shoes.SetShown(on); }
    void ConfigForSpecialLegArmor(const QString& name, bool isEquip);
    void ConfigForSpecialSkin(const QString& skinName);
    Signal<> animatorChanged;

    void OnStarted() override;

private:
    void OnUseWeapon(const ItemData& item, bool hasItem);
    void OnRemoveWeapon(const ItemData& item);
    bool IsFor(const ItemData& item) const;
    void TakeOff(BodyPart part);
    void PutOnArmour(BodyPart part, MeshRenderer& piece, const QString& name);
    void PutOnSkin(const QString& name);
    void UseAnimator(const std::optional<RuntimeAnimator>& animator);
    QList<Material> Glowing(const ModelAsset& model) const;
    void ShowCoat();
    template <class Load, class Use>
    void Fetch(BodyPart part, Load load, const QString& name, Use use);

    HorseFigure& m_figure;
    std::optional<HorseDetailData> _horseDetail;
    QList<Material> _matBody;
    QList<Material> _matHair;
    QList<BodyPart> _usedWeapon;
    QColor _colorGlass;
    QColor _colorShoes;
    QVariantMap m_animatorValues;    ///< of the body armour
    std::array<int, 4> m_changes{};  ///< of each body part, so far
    bool m_hasDrape = false;
    bool m_isSilhouette = false;
};

}  // namespace Trovenna
