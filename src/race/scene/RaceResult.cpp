/*
 * Asks two questions side by side, who won and what the places are paid, and repeats each by its
 * own timer until a usable answer comes. The answers may arrive in either order: both end in
 * ShowPrizes, which waits for the prizes and fills the table again when the winner comes after
 * them.
 */
#include "race/scene/RaceResult.h"

#include "api/GameplayApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "engine/data/Record.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

void RaceResult::RevealPositions() {
    if (_winnerId < 0)
        MainMenuApiHelper::RevealPositions(Race().id, AnswerTo(&RaceResult::OnGetRevealPositions));
}

/// A lost answer is asked for again as well.
RequestCallback RaceResult::AnswerTo(void (RaceResult::*handler)(int, const QByteArray&)) {
    RequestCallback callback(
        this, [=, this](bool, int status, const QByteArray& body) { (this->*handler)(status, body); });
    // A request that ends without an answer reaches the handler as status 0 with an empty body.
    // Both handlers take anything but 200 as a failure, so this alone keeps the question going.
    return callback.Silently().WhenEnded([=, this](RequestEnd end) {
        if (end != RequestEnd::Answered) (this->*handler)(0, {});
    });
}

void RaceResult::OnGetRevealPositions(int status, const QByteArray& body) {
    // Several callers may ask at once, so an older timer is stopped before a new one is set. A
    // failure that comes after a success sets one more timer, but RevealPositions then asks
    // nothing, since the winner is known.
    m_revealAgain.Stop();
    const RevealPositionsData positions = ReadRecord<RevealPositionsResponse>(body).data;
    if (status != 200 || positions.winner.horse_id <= 0) {
        m_revealAgain = After(1, [this] { RevealPositions(); });
        return;
    }
    _winnerId = positions.winner.horse_id;
    _hasHorseReachedNewRecord = positions.reward_winner.is_new_record;
    ShowPrizes();  // the table marks a record too
}

void RaceResult::GetPrize() {
    if (!m_prizes) GameplayApiHelper::GetRacePrizeById(game.RaceId(), AnswerTo(&RaceResult::OnPrize));
}

void RaceResult::OnPrize(int status, const QByteArray& body) {
    m_prizeAgain.Stop();
    RacePrizeRes prizes;
    if (status != 200 || !TryReadRecord(body, prizes)) {
        // Counted in real time, so that a frozen or held scene, whose time scale is 0, doesn't
        // stop the asking.
        m_prizeAgain = After(0.5, [this] { GetPrize(); }, TimeKind::Real);
        return;
    }
    m_prizes = std::move(prizes);
    ShowPrizes();
}

void RaceResult::ShowPrizes() {
    if (m_prizes) Panels().LoadPrizePanel(*m_prizes, Race(), _hasHorseReachedNewRecord);
}

}  // namespace Trovenna
