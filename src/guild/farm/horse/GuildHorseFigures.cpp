#include "guild/farm/horse/GuildHorseFigures.h"

#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "farm/lending/LendingTerms.h"
#include "guild/farm/GuildFarmTexts.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildHorseRental::Init(const GuildHorseDetailData& detail) {
    const LendingInfo& lending = detail.lending_info;
    const auto moment = [](qint64 time) {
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
        const auto earned =
            std::ranges::find(revenue, amount.Name().section(u'.', -1), &ResourcesData::item_type);
        amount.SetText(
            StringUtils::GetNumberFormatWithoutThousandComma(earned == revenue.end() ? 0 : earned->amount));
    }
}

void GuildHorseCareer::Init(const Career& career) {
    const int races = career.total_number_of_races;
    const auto showRate = [races](Text& label, Image& bar, int count) {
        label.SetText(Texts::Percent(count, races));
        bar.SetFill(races > 0 ? double(count) / races : 0);
    };
    _txtTotalRace.SetText(QString::number(races));
    _txtFirstCount.SetText(QString::number(career.first_count));
    _txtSecondCount.SetText(QString::number(career.second_count));
    _txtThirdCount.SetText(QString::number(career.third_count));
    showRate(_txtWinRate, _imgWinProgress, career.first_count);
    showRate(_txtPlaceRate, _imgPlaceProgress, career.first_count + career.second_count + career.third_count);
}

}  // namespace Trovenna
