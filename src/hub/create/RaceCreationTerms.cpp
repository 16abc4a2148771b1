#include "hub/create/RaceCreationTerms.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "kit/GameConstant.h"

namespace Trovenna {
namespace {

using FunctionUtils::GetIconCurrency;
using GameConstant::ORVA_NEW;

constexpr char Terms[] =
    "User's Race-creating service\n\n"
    "1. Races created by users will be published immediately.\n"
    "2. Each time, a user can create one race,\nwith a daily limit of <color=#E8A106>%1</color> races.\n"
    "3. Creating a race will require a fee of <color=#E8A106>%2 %3</color> %4.\n"
    "4. If a race is canceled by an administrator, the creation fee will be refunded to the user.\n"
    "However, if the race is canceled for other reasons, the creation fee will not be refunded.";

/// The first entry stands in for a region that has none.
template <class Entry>
Entry OfRegion(const QList<Entry>& entries, const QString& region) {
    const auto own = std::ranges::find(entries, region, &Entry::region);
    return own != entries.end() ? *own : entries.value(0);
}

QString Number(const Decimal& amount) {
    return StringUtils::GetNumberFormat(amount.ToDouble());
}

QString PriceText(const Decimal& fee, const QString& currency, const Decimal& payout) {
    if (payout == 0 || currency == ORVA_NEW)
        return Number(Decimal::FromDouble(fee.ToDouble() + payout.ToDouble())) + " " +
               GetIconCurrency(currency);
    return QString("<size=27>%1 %2  <color=green>+</color>\n%3 %4</size>")
        .arg(Number(fee), GetIconCurrency(currency), Number(payout), GetIconCurrency(ORVA_NEW));
}

}  // namespace

void RaceCreationTerms::Refresh() {
    MainMenuApiHelper::ApiGetLimitRaceCanCreateEachDayByUser(
        m_limitReading.Into<LimitRaceCanCreeateEachDayByUserResponse>(
            Reading::Quiet, [this](const auto& data) { m_limits = data.race_creation_limit_by_regions; }));
    MainMenuApiHelper::GetFeeToCreateRaceByUser(m_feeReading.Into<FeeCreeateRaceResponse>(
        Reading::Quiet, [this](const auto& data) { m_fees = data.fee_create_race; }));
}

FeeCreateRacDetail RaceCreationTerms::FeeFor(const QString& region, bool hasEntryFee, bool hasPrize) const {
    if (m_fees.isEmpty()) return {ORVA_NEW, 0};
    const FeeCreateRaceInfo fees = OfRegion(m_fees, region);
    return hasEntryFee ? fees.paid : hasPrize ? fees.free_prize : fees.free;
}

Question RaceCreationTerms::For(const QString& region, double entryFee, const Decimal& totalPrize) const {
    const FeeCreateRacDetail price = FeeFor(region, entryFee > 0, totalPrize > 0);
    const Decimal fee = Decimal::FromDouble(price.fee);
    const Decimal payout = entryFee > 0 ? Decimal() : totalPrize;  // or the entry fees pay for it
    const QString prizeLine = payout > 0 ? QString(" + <color=#E8A106>%1</color> %2   to pay out the prize")
                                               .arg(Number(payout), GetIconCurrency(ORVA_NEW))
                                         : QString();
    const QString limit = QString::number(OfRegion(m_limits, region).count);
    return {.title = "Information",
            .message = QString(Terms).arg(limit, Number(fee), GetIconCurrency(price.currency), prizeLine),
            .ok = PriceText(fee, price.currency, payout),
            .cancel = "Back",
            .opening = Opening::Over,
            .isLeftAligned = true};
}

}  // namespace Trovenna
