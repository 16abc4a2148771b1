/*
 * Puts the facts common to all race cells into their controls. The picture is handled apart,
 * because it may arrive later than the texts.
 */
#include "kit/race/RaceSummary.h"

#include "base/FunctionUtils.h"
#include "content/SpriteManager.h"
#include "kit/Pictures.h"

namespace Trovenna {

void RaceSummary::Show(const Record& race) {
    ShowPicture(race);
    txtRaceName.SetText(RichText::Escape(race.name));
    racingClass.InitOrFreeStyle(race.racing_class_name);
    txtDistance.SetText(QString("%1m").arg(race.distance));
    txtDistance.SetColour(QColor(FunctionUtils::GetColorBasedOnRaceDistance(race.distance)));
    txtField.SetText(RichText::Escape(race.field_type));
    lock.SetShown(race.protected_race);
    raceType.Init(race.race_type);
}

void RaceSummary::ShowPicture(const Record& race) {
    // Comes before the check for an image, because a race without one goes no further than this
    // and has just its course's sprite.
    const auto loaded = Awaited(imgRace, SpriteManager::Instance()->GetImageRaceCourse(race.course.name));
    if (race.image.isEmpty()) return;
    // A thumbnail that is returned at once is shown directly.
    if (const Sprite held = DownloadSpriteManager::Instance()->GetRaceThumbnail(race.image, loaded))
        imgRace.SetSprite(held);
}

}  // namespace Trovenna
