/*
 * Fills one line of a horse list from a horse's record: texts, sprites, badges and the tap. Init
 * does it all and may be called again for another horse, since it sets each part anew and replaces
 * the old tap listener.
 */
#include "spare/widgets/HorseListItem.h"

#include "api/DownloadSpriteManager.h"
#include "content/SpriteManager.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

void HorseListItem::Init(int index, const HorseDetailData& data,
                         const Callback<const HorseDetailData&>& onClickCallback) {
    static const QHash<QString, QString> statuses{
        {"OWNER", "Owner"}, {"LENDING", "Lending"}, {"GUILD", "Guild"}};
    const SpriteManager& sprites = *SpriteManager::Instance();
    // Above 0 the number is written as "CLASS 3", say; otherwise the record's own text is shown.
    const int classNumber = Texts::ClassNumber(data.racing_class);

    txtIndex.SetText(QString::number(index));
    txtName.SetText(Texts::Name(data.Name()));
    txtClass.SetText(classNumber > 0 ? QString("CLASS %1").arg(classNumber) : data.racing_class);
    // A status that the table doesn't know appears just as it came.
    txtStatus.SetText(statuses.value(data.own_status.toUpper(), data.own_status));
    imgGender.SetSprite(sprites.GetHorseGenderSprite(data.gender));
    imgRegion.SetSprite(sprites.GetFlagSprite(data.region));
    imgBloodLine.SetSprite(sprites.GetBloodlineSprite(data.bloodline.id));
    // The avatar is asked for through the download manager, unlike the sprites above.
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(data.sub_avatar, Awaited(imgAvatar));

    objArmor.SetShown(!data.weapon_items_equipped.isEmpty());
    objNewRecord.SetShown(data.is_new_record);
    objVipPass.SetShown(data.msp_details.msp);
    objBorrowed.SetShown(data.own_status != "OWNER");
    objInactive.SetShown(!data.active);

    // Without this, a line that is filled twice would answer a tap for both horses.
    button.clicked.RemoveAllListeners();
    // Captures copies of the record and the callback, so a tap doesn't depend on the caller's
    // objects still being there.
    button.clicked.AddListener(this, [=] { onClickCallback(data); });
}

}  // namespace Trovenna
