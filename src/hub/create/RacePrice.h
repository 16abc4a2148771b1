#pragma once

#include <algorithm>

#include "api/records/RaceCreationRecords.h"
#include "engine/data/Decimal.h"

namespace Trovenna {
using namespace engine;

/// What it costs to create one race.
struct RacePrice {
    Decimal fee;
    QString currency;     ///< of the fee
    Decimal payout;       ///< the prizes that no entry fees pay for, in ORVA_NEW
    bool isKnown = true;  ///< not without a table of fees: the fee counts as 0 then, but isn't named so

    static RacePrice Of(const CreateRaceSettings& race, const QList<FeeCreateRaceInfo>& fees);
    static Decimal Total(const QList<PrizeInfo>& prizes);

    QString FeeText() const;
    QString Text() const;  ///< for the button that agrees to it
    static QString Number(const Decimal& amount);
};

/// The first entry stands in for a region that has none.
template <class Entry>
Entry OfRegion(const QList<Entry>& entries, const QString& region) {
    const auto own = std::ranges::find(entries, region, &Entry::region);
    return own != entries.end() ? *own : entries.value(0);
}

}  // namespace Trovenna
