/*
 * Fills one row of a horse's race history from its record: result, name, date, course, field,
 * distance, money and conditions. UpdateContent does the whole row and leaves the entry fee and
 * the prize to ShowMoney. As the row may be given another race later, each text is set on every
 * pass, also when there is nothing to show.
 */
#include "profile/history/RaceHistoryItemElement.h"

#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "content/SpriteManager.h"
#include "engine/data/NumberText.h"
#include "kit/Texts.h"
#include "kit/race/RaceMoney.h"

namespace Trovenna {

void RaceHistoryItemElement::UpdateContent(const std::shared_ptr<HorseRaceHistoryRecord>& race) {
    txtPosition.SetText(GetPositionText(race->race_position));
    txtPosition.SetColour(QColor::fromRgbF(1, 0.96f, 0.4f));
    // Escaped, so that markup characters in a race's name are shown as they are and not read as
    // formatting.
    txtRaceName.SetText(RichText::Escape(race->race_name.toUpper()));
    // A date of zero or less means none is known; the text is emptied rather than showing a day in
    // 1970.
    txtDate.SetText(race->race_date > 0
                        ? DateTimeUtils::GetDateTimeNoSecond2(UnixSeconds(qint64(race->race_date)))
                        : QString());
    txtCourse.SetText(race->race_course.name.toUpper());
    imgCourse.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race->race_course.name));
    racingClass.InitOrFreeStyle(race->race_class);

    txtFieldType.SetText(race->field_type);
    txtFieldType.SetColour(race->field_type == "DIRT" ? QColor::fromRgbF(1, 0.424f, 0)
                                                      : QColor::fromRgbF(0.157f, 0.969f, 0.176f));
    txtDistance.SetText(ShortNumberText(double(race->distance), 0, Thousands::Grouped) + "m");
    txtDistance.SetColour(FunctionUtils::GetColorBasedOnRaceDistance(race->distance));
    ShowMoney(*race);
    conditions.Setup(race->race_conditions);
}

// A fee of zero or less reads as "FREE" in green, and a prize of zero or less as the common text
// for nothing. Fee and prize look up their currencies separately, as the two may differ.
void RaceHistoryItemElement::ShowMoney(const HorseRaceHistoryRecord& race) {
    const bool isFree = race.entry_fee <= 0;
    txtEntryFee.SetText(isFree ? "FREE"
                               : NumberText(race.entry_fee) +
                                     FunctionUtils::GetIconCurrency(RaceMoney::FeeCurrency(race)));
    txtEntryFee.SetColour(isFree ? QColor::fromRgbF(0, 0.988f, 0.188f) : QColor());
    txtPrize.SetText(race.total_prize > 0 ? ShortNumberText(race.total_prize, 5) +
                                                FunctionUtils::GetIconCurrency(RaceMoney::PrizeCurrency(race))
                                          : Texts::None);
}

// Zero and below have no place to show. Position 2 takes index 1, "2nd"; position 5 asks for index
// 4, beyond the list, and so gets the default "5th".
QString RaceHistoryItemElement::GetPositionText(int position) {
    if (position <= 0) return Texts::None;
    return QStringList{"1st", "2nd", "3rd"}.value(position - 1, QString("%1th").arg(position));
}

}  // namespace Trovenna
