#pragma once

#include <optional>

#include "api/RequestCallback.h"
#include "race/scene/RacePart.h"

namespace Trovenna {

/// Asks the server who won and what each place is paid. The server refuses until it knows, so each question
/// is repeated until it is answered.
class RaceResult : public RacePart {
public:
    using RacePart::RacePart;

    void RevealPositions();
    void GetPrize();                                         ///< fills the prize table
    bool HasPrizes() const { return m_prizes.has_value(); }  ///< so the last horse is home
    bool IsComplete() const { return HasPrizes() && _winnerId > 0; }

    int WinnerId() const { return _winnerId; }
    bool HasHorseReachedNewRecord() const { return _hasHorseReachedNewRecord; }

private:
    RequestCallback AnswerTo(void (RaceResult::*handler)(int, const QByteArray&));
    void OnGetRevealPositions(int status, const QByteArray& body);
    void OnPrize(int status, const QByteArray& body);
    void ShowPrizes();

    int _winnerId = -1;
    bool _hasHorseReachedNewRecord = false;
    std::optional<RacePrizeRes> m_prizes;
    TimerHandle m_revealAgain;
    TimerHandle m_prizeAgain;
};

}  // namespace Trovenna
