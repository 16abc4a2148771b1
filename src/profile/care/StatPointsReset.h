#pragma once

#include "api/records/HorseRecords.h"
#include "engine/objects/Callback.h"
#include "kit/Action.h"
#include "kit/Reading.h"

namespace Trovenna {

/// The way to take a horse's spent points back. The fee is read once more before the order goes out, so that
/// nobody pays another than they agreed to.
class StatPointsReset : public Referable {
public:
    explicit StatPointsReset(Callback<> done) : m_done(std::move(done)) {}

    void OnFetchFeeToResetHorseStatsPoint(const HorseDetailData& horse);
    void Drop() { m_feeReading.Drop(); }  ///< no popup opens any more

private:
    using Fee = ResetHorseStatsPointFeeDetail;

    /// `got` has none for a region without a fee.
    void ReadFee(std::function<void(const std::optional<Fee>&)> got);
    void ResetHorseStatsPoint();
    void ShowConfirmingToResetStatsPointPopup();
    void OnValidateFeeToResetHorseStatsPoint(const Fee& fee);
    bool RequireBalance() const;
    QString Price() const;
    void Send();

    Callback<> m_done;
    int m_horseId = 0;
    QString m_region;
    Fee m_fee{"ORVA_NEW", 0};  ///< as the player was last told
    Reading m_feeReading{this, Reading::Here};
    Action m_reset{this};
};

}  // namespace Trovenna
