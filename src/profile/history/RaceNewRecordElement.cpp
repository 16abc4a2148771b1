/*
 * Fills one row with a record that a horse holds, from the race and its course to the time run and
 * the day it was set.
 */
#include "profile/history/RaceNewRecordElement.h"

#include "base/DateTimeUtils.h"
#include "base/UIExtension.h"
#include "content/SpriteManager.h"

namespace Trovenna {

void RaceNewRecordElement::Setup(const NewRecordHolderInfo& record) {
    // Escaped, so that markup characters in the name appear as plain text.
    txtRaceName.SetText(RichText::Escape(record.race_name));
    txtCourse.SetText(record.region);
    imgCourse.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(record.region));
    racingClass.InitOrFreeStyle(record.racing_class);
    txtField.SetText(record.field_type);
    txtDistance.SetText(QString("%1 m").arg(record.distance));
    txtRecordTime.SetText(UIExtension::MilisecondToTimeText(record.record_time));
    txtRecordDate.SetText(DateTimeUtils::GetDateTime(record.record_date));
}

}  // namespace Trovenna
