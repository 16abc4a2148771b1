/*
 * Puts a horse's portrait together from pictures that arrive one by one. SetAvatar works out the
 * layers' names, clears each layer and asks DownloadSpriteManager for its picture; Await counts
 * the request, and Settle counts it off when the picture comes. At zero the callback is handed to
 * the owner's timer. m_composition grows with each SetAvatar, so pictures and callbacks of an
 * earlier horse are recognised and dropped.
 */
#include "kit/horse/HorseAvatarUIController.h"

#include "api/DownloadSpriteManager.h"

namespace Trovenna {

namespace {

// Null where nothing is worn there. Otherwise it points into the given list, so it is good only
// while that list lives unchanged.
const WeaponData* Worn(const QList<WeaponData>& items, BodyPart part) {
    const auto item = std::ranges::find(items, part, &WeaponData::BodyPart);
    return item == items.end() ? nullptr : &*item;
}

QString ArmorName(const WeaponData* armor, const QString& characteristic, const QString& runType) {
    if (!armor) return {};
    // The material says what the picture depends on: model M, characteristic C and run type R give
    // M_C, M_C_R, M_R or plain M. An unknown material gives an empty name, and the layer stays
    // blank.
    const QString material = armor->material_type.toUpper();
    if (material == "CHARACTERISTIC") return armor->model_name + "_" + characteristic;
    if (material == "CHARACTERISTIC_RUNTYPE") return armor->model_name + "_" + characteristic + "_" + runType;
    if (material == "RUNTYPE") return armor->model_name + "_" + runType;
    return material == "NONE" ? armor->model_name : QString();
}

QString SkinName(const WeaponData& skin, const QString& hair, QString coat) {
    const QString name = skin.model_name + "_" + hair;
    // A coat of #A0B1C2 becomes %23A0B1C2, since a bare # would begin the fragment in a URL.
    return hair == "SAME_BODY" ? name + "_" + coat.replace(u'#', "%23") : name;
}

}  // namespace

HorseAvatarUIController::HorseAvatarNameInfo HorseAvatarUIController::GetHorseAvatarNameInfo(
    const QString& avatar, const QString& runTypeCode, const QString& characteristic,
    const QString& hair_color, const HorseBloodLine& bloodLine,
    const QList<WeaponData>& weaponItemsEquipped) {
    const auto worn = [&](BodyPart part) { return Worn(weaponItemsEquipped, part); };
    HorseAvatarNameInfo names;
    names.armorHeadAvatarName = ArmorName(worn(BodyPart::HEAD), characteristic, runTypeCode);
    names.armorBodyAvatarName = ArmorName(worn(BodyPart::BODY), characteristic, runTypeCode);
    names.armorLegAvatarName = ArmorName(worn(BodyPart::LEG), characteristic, runTypeCode);
    // Head armour takes the place of the glasses and leg armour that of the shoes, even where
    // ArmorName gives no name for it.
    if (!worn(BodyPart::HEAD)) names.glassAvatarName = "g_" + characteristic;
    if (!worn(BodyPart::LEG)) names.shoesAvatarName = "sh_" + runTypeCode;
    if (const WeaponData* skin = worn(BodyPart::SKIN))
        names.bodySkinAvatarName = SkinName(*skin, hair_color, bloodLine.color_code);
    else
        names.bodyBloodLineURL = avatar;
    return names;
}

void HorseAvatarUIController::SetAvatar(const HorseDetailData& horse, const Callback<>& callBack) {
    SetAvatar(horse.avatar, horse.run_type_code, horse.characteristic, horse.hair_color, horse.bloodline,
              horse.weapon_items_equipped, callBack);
}

void HorseAvatarUIController::SetAvatar(const QString& avatar, const QString& runTypeCode,
                                        const QString& characteristic, const QString& hair_color,
                                        const HorseBloodLine& bloodLine,
                                        const QList<WeaponData>& weaponItemsEquipped,
                                        const Callback<>& callBack) {
    ++m_composition;
    m_complete = callBack;
    // From 0, a picture that came at once would go to 1 and back to 0, ending the wait early; from
    // 1 it goes to 2 and back, and the closing Settle takes off the last one.
    m_missing = 1;  // until all are asked for: those that are held come at once
    const auto names = GetHorseAvatarNameInfo(avatar, runTypeCode, characteristic, hair_color, bloodLine,
                                              weaponItemsEquipped);
    DownloadSpriteManager& pictures = *DownloadSpriteManager::Instance();
    const auto load = [&](Image& layer, const QString& name, auto get) {
        // Emptied first, so that the last horse's picture doesn't stay while the new one loads. A
        // blank name isn't asked for, so it isn't waited for either.
        layer.SetSprite({});
        if (!name.trimmed().isEmpty()) (pictures.*get)(name, Await(layer));
    };
    load(_imgArmorHeadAvatar, names.armorHeadAvatarName, &DownloadSpriteManager::GetArmorAvatar);
    load(_imgArmorBodyAvatar, names.armorBodyAvatarName, &DownloadSpriteManager::GetArmorAvatar);
    load(_imgArmorLegAvatar, names.armorLegAvatarName, &DownloadSpriteManager::GetArmorAvatar);
    load(_imgGlassAvatar, names.glassAvatarName, &DownloadSpriteManager::GetGlassAvatar);
    load(_imgShoesAvatar, names.shoesAvatarName, &DownloadSpriteManager::GetShoesAvatar);
    if (names.bodySkinAvatarName.isEmpty())
        load(_imgBodyAvatar, names.bodyBloodLineURL, &DownloadSpriteManager::GetHorseAvatar);
    else
        load(_imgBodyAvatar, names.bodySkinAvatarName, &DownloadSpriteManager::GetBodySkinAvatar);
    Settle();
}

Callback<const Sprite&> HorseAvatarUIController::Await(Image& layer) {
    ++m_missing;
    return {this, [this, &layer, composition = m_composition](const Sprite& sprite) {
                // Returns before Settle, or a late picture would count off one that the present
                // horse still waits for.
                if (composition != m_composition) return;
                layer.SetSprite(sprite);
                Settle();
            }};
}

void HorseAvatarUIController::Settle() {
    if (--m_missing > 0 || !m_complete || !Owner()) return;
    // Checked again, since another SetAvatar may come before the timer fires.
    const auto tell = [this, composition = m_composition] {
        if (composition == m_composition) m_complete();
    };
    Owner()->After(0, tell, TimeKind::Real);
}

}  // namespace Trovenna
