/*
 * Keeps the daily limits and the creation fees, and writes them into the question that the player
 * agrees to. Refresh fills the two lists independently, each when its own answer arrives, so For
 * has to cope with either being empty: it shows dashes for the limit and leaves the wording of an
 * unknown fee to RacePrice.
 */
#include "hub/create/RaceCreationTerms.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "hub/create/RacePrice.h"
#include "kit/GameConstant.h"

namespace Trovenna {
namespace {

using FunctionUtils::GetIconCurrency;
using GameConstant::ORVA_NEW;

constexpr char Terms[] =
    "User's Race-creating service\n\n"
    "1. Races created by users will be published immediately.\n"
    "2. Each time, a user can create one race,\nwith a daily limit of <color=#E8A106>%1</color> races.\n"
    "3. Creating a race will require a fee of <color=#E8A106>%2</color> %3.\n"
    "4. If a race is canceled by an administrator, the creation fee will be refunded to the user.\n"
    "However, if the race is canceled for other reasons, the creation fee will not be refunded.";

}  // namespace

void RaceCreationTerms::Refresh() {
    MainMenuApiHelper::ApiGetLimitRaceCanCreateEachDayByUser(m_limitReading.Into(
        Reading::Silent, [this](const auto& data) { m_limits = data.race_creation_limit_by_regions; }));
    MainMenuApiHelper::GetFeeToCreateRaceByUser(
        m_feeReading.Into(Reading::Silent, [this](const auto& data) { m_fees = data.fee_create_race; }));
}

Question RaceCreationTerms::For(const CreateRaceSettings& race) const {
    const RacePrice price = RacePrice::Of(race, m_fees);
    // Follows the fee in point 3 of the terms, hence its own plus sign. Without a payout it is
    // empty.
    const QString prizeLine = price.payout > 0
                                  ? QString(" + <color=#E8A106>%1</color> %2   to pay out the prize")
                                        .arg(RacePrice::Number(price.payout), GetIconCurrency(ORVA_NEW))
                                  : QString();
    // From an empty list OfRegion returns a default entry, whose count would read like a real
    // limit.
    const QString limit =
        m_limits.isEmpty() ? "---" : QString::number(OfRegion(m_limits, *race.course).count);
    // All three texts go in by one arg call, so a percent sign inside one of them isn't taken for
    // a place marker.
    return {.title = "Information",
            .message = QString(Terms).arg(limit, price.FeeText(), prizeLine),
            .ok = price.Text(),
            .cancel = "Back",
            .opening = Opening::Over,
            .isLeftAligned = true};
}

}  // namespace Trovenna
