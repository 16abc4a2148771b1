#pragma once

#include "api/records/RaceCreationRecords.h"
#include "kit/Questions.h"
#include "kit/Reading.h"

namespace Trovenna {

/// What it costs to create a race, and how many a player may create in a day.
class RaceCreationTerms {
public:
    explicit RaceCreationTerms(Referable* owner) : m_limitReading(owner), m_feeReading(owner) {}

    /// Asks the server anew. Where it doesn't tell, what is known stays.
    void Refresh();
    bool IsComplete() const { return !m_limits.isEmpty() && !m_fees.isEmpty(); }

    /// The terms for one race, for the player to agree to.
    Question For(const CreateRaceSettings& race) const;

private:
    Reading m_limitReading, m_feeReading;
    QList<LimitRaceCanCreeateEachDayInfo> m_limits;
    QList<FeeCreateRaceInfo> m_fees;
};

}  // namespace Trovenna
