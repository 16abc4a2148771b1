/*
 * Works out what the creation of a race costs and puts it into words. Of picks the fee by region
 * and by how the prizes are funded, and keeps the payout apart from it; FeeText then words the fee
 * for the terms, and Text the price for the button.
 */
#include "hub/create/RacePrice.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "kit/GameConstant.h"

namespace Trovenna {

RacePrice RacePrice::Of(const CreateRaceSettings& race, const QList<FeeCreateRaceInfo>& fees) {
    const bool isPaid = race.entry_fee > 0;
    const Decimal payout = isPaid ? Decimal() : Total(*race.prize);
    // The payout doesn't depend on the table, so it is passed on even when the fee is unknown.
    if (fees.isEmpty()) return {0, GameConstant::ORVA_NEW, payout, false};

    const FeeCreateRaceInfo row = OfRegion(fees, *race.course);
    // Entry fees make it a paid race, whatever its prizes. Without them, a single prize above 0 is
    // enough for free_prize.
    const FeeCreateRacDetail& price = isPaid ? row.paid : payout > 0 ? row.free_prize : row.free;
    return {Decimal::FromDouble(price.fee), price.currency, payout};
}

Decimal RacePrice::Total(const QList<PrizeInfo>& prizes) {
    Decimal total;
    for (const PrizeInfo& prize : prizes) total += Decimal::FromDouble(prize.value);
    return total;
}

QString RacePrice::FeeText() const {
    if (!isKnown) return "an amount that could not be loaded";
    return Number(fee) + " " + FunctionUtils::GetIconCurrency(currency);
}

QString RacePrice::Text() const {
    if (!isKnown) return "Create anyway";
    const QString icon = FunctionUtils::GetIconCurrency(currency);
    // Amounts in one currency are added up: a fee of 100 and prizes of 500, both in ORVA_NEW, read
    // 600. With a fee in another currency the two stand on separate lines.
    if (payout == 0 || currency == GameConstant::ORVA_NEW) return Number(fee + payout) + " " + icon;
    return QString("<size=27>%1 %2  <color=green>+</color>\n%3 %4</size>")
        .arg(Number(fee), icon, Number(payout), FunctionUtils::GetIconCurrency(GameConstant::ORVA_NEW));
}

QString RacePrice::Number(const Decimal& amount) {
    return StringUtils::GetNumberFormat(amount.ToDouble());
}

}  // namespace Trovenna
