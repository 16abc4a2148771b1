/*
 * Fills a row with a course record and the horse that holds it. Init first writes the holder's
 * part and keeps the owner's id for the tap, then the race's part from new_record_info: class,
 * field, distance, time and date.
 */
#include "hub/ranking/HorseNewRecordElement.h"

#include "base/DateTimeUtils.h"
#include "base/UIExtension.h"
#include "content/SpriteManager.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"

namespace Trovenna {

namespace {

// Names of up to 14 characters stay whole; longer ones keep four at either end, so
// abcdefghijklmno, with 15, becomes abcd...lmno.
QString ShortOwner(const QString& name) {
    constexpr int LongestOwner = 14;
    return name.size() > LongestOwner ? name.left(4) + "..." + name.right(4) : name;
}

}  // namespace

void HorseNewRecordElement::OnCreated() {
    m_btnShowOwnerInfo.clicked.AddListener(this, [this] { ShowUserInfo(m_ownerId); });
}

void HorseNewRecordElement::Init(int index, const HorseNewRecordInfo& holder) {
    m_ownerId = holder.owner_id;
    place.Show(index + 1);
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(holder.sub_avatar, Awaited(imgHorse));
    imgGender.SetSprite(SpriteManager::Instance()->GetHorseGenderSprite(holder.gender));
    imgFlag.SetSprite(SpriteManager::Instance()->GetFlagSprite(holder.region));
    txtName.SetText(RichText::Escape(holder.horse_name));
    // The name is shortened before it is escaped, so the cut cannot fall inside an escape
    // sequence.
    txtOwner.SetText(RichText::Escape(ShortOwner(holder.owner)));

    const NewRecordDetailInfo& record = holder.new_record_info;
    racingClass.InitOrFreeStyle(record.race_class);
    txtField.SetText(RichText::Escape(record.field_type));
    txtDistance.SetText(QString("%1 m").arg(record.distance));
    txtTime.SetText(UIExtension::MilisecondToTimeText(record.race_time));
    txtDate.SetText(DateTimeUtils::GetDateTime(record.record_date));
}

}  // namespace Trovenna
