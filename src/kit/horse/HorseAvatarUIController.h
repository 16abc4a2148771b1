#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Image.h"

namespace Trovenna {
using namespace engine;

/// A horse's portrait, put together from layers that the server keeps: its body or skin, its armour, glasses
/// and shoes.
class HorseAvatarUIController : public Control {
public:
    /// The pictures that a horse is made of. What it doesn't wear is empty.
    struct HorseAvatarNameInfo {
        QString bodyBloodLineURL;
        QString bodySkinAvatarName;
        QString armorHeadAvatarName;
        QString armorBodyAvatarName;
        QString armorLegAvatarName;
        QString shoesAvatarName;
        QString glassAvatarName;
    };

    using Control::Control;

    Image _imgBodyAvatar{this, "_imgBodyAvatar"};
    Image _imgShoesAvatar{this, "_imgShoesAvatar"};
    Image _imgArmorLegAvatar{this, "_imgArmorLegAvatar"};
    Image _imgArmorBodyAvatar{this, "_imgArmorBodyAvatar"};
    Image _imgGlassAvatar{this, "_imgGlassAvatar"};
    Image _imgArmorHeadAvatar{this, "_imgArmorHeadAvatar"};

    /// `callBack` runs once all layers are there, never inside this call, and not after another horse was
    /// set.
    void SetAvatar(const QString& avatar, const QString& runTypeCode, const QString& characteristic,
                   const QString& hair_color, const HorseBloodLine& bloodLine,
                   const QList<WeaponData>& weaponItemsEquipped, const Callback<>& callBack = {});
    void SetAvatar(const HorseDetailData& horse, const Callback<>& callBack = {});

    static HorseAvatarNameInfo GetHorseAvatarNameInfo(const QString& avatar, const QString& runTypeCode,
                                                      const QString& characteristic,
                                                      const QString& hair_color,
                                                      const HorseBloodLine& bloodLine,
                                                      const QList<WeaponData>& weaponItemsEquipped);

private:
    Callback<const Sprite&> Await(Image& layer);
    void Settle();

    int m_composition = 0;  ///< what comes for an earlier one is dropped
    int m_missing = 0;
    Callback<> m_complete;
};

}  // namespace Trovenna
