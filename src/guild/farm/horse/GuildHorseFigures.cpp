/*
 * Fills three separate displays for a guild horse: its rental, its revenue by resource and its
 * career. Each Init works from its argument alone, so they can be called in any order. Missing
 * rental days and times become Texts::None, and a resource without revenue shows as 0.
 */
#include "guild/farm/horse/GuildHorseFigures.h"

#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "farm/lending/LendingTerms.h"
#include "guild/GuildCareerFigures.h"
#include "guild/farm/GuildFarmTexts.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildHorseRental::Init(const GuildHorseDetailData& detail) {
    const LendingInfo& lending = detail.lending_info;
    // A time of 0 counts as not set; formatted as Unix time it would read as a date in 1970.
    const auto moment = [](UnixSeconds time) {
        return time ? DateTimeUtils::GetDateTimeNoSecond2(time) : Texts::None;
    };
    const int days = lending.rent_days;

    _txtRenter.SetText(GuildFarmTexts::Name(lending.renter.name));
    _txtDuarion.SetText(days ? QString::number(days) + ' ' + LendingTerms::DayUnit(days) : Texts::None);
    _txtStartAt.SetText(moment(lending.start_date));
    _txtEndAt.SetText(moment(lending.end_date));
    _txtShareIncome.SetText(GuildFarmTexts::Share(detail.guild_info.profit_renter));
}

void GuildHorseRevenue::Init(const QList<ResourcesData>& revenue) {
    objTotalRevenueContent.SetShown(!revenue.isEmpty());
    objEmptyTotalRevenue.SetShown(revenue.isEmpty());
    for (Text& amount : amounts) {
        // The part of the Text's name after its last dot is the item type it looks for, so a name
        // ending in ".X" shows the amount of type "X". Renaming one of these controls breaks the
        // match, and it then shows 0.
        const auto earned =
            std::ranges::find(revenue, amount.Name().section(u'.', -1), &ResourcesData::item_type);
        amount.SetText(
            StringUtils::GetNumberFormatWithoutThousandComma(earned == revenue.end() ? 0 : earned->amount));
    }
}

void GuildHorseCareer::Init(const Career& career) {
    // The members are filled by position, so the counts and the pairs of rate and progress must
    // keep the order that GuildCareerFigures declares.
    const GuildCareerFigures figures{_txtTotalRace,
                                     _txtFirstCount,
                                     _txtSecondCount,
                                     _txtThirdCount,
                                     {_txtWinRate, _imgWinProgress},
                                     {_txtPlaceRate, _imgPlaceProgress}};
    figures.Show(career);
}

}  // namespace Trovenna
