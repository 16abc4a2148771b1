/*
 * Wraps the handling of an answer in a request callback that ignores superseded requests. Each
 * Begin draws a number from the shared Turns, and an answer counts only while that number is the
 * latest, which Drop also ends.
 */
#include "kit/Reading.h"

#include "api/WebRequestManager.h"
#include "api/records/CommonRecords.h"
#include "core/Messages.h"
#include "kit/Questions.h"
#include "ui/FadeAnimation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

RequestCallback Reading::Begin(Manner manner, std::function<bool(const QByteArray&)> take,
                               std::function<void()> failed) {
    // The callback shares ownership of the counters, so they outlive a temporary Reading such as
    // the one in Read.
    const std::shared_ptr<Turns> turns = m_turns;
    const int turn = ++turns->begun;
    const auto isWanted = [=, scope = m_scope, isHere = ScreenMoves::Watch()] {
        return turn == turns->begun && (scope == Anywhere || isHere());
    };
    const bool covers = manner == Covered || manner == QuietlyCovered;
    const bool tells = manner == Told || manner == Covered;
    const auto fail = [=, complaint = complaint, title = title](bool mustTell, const QByteArray& body) {
        if (failed) failed();
        if (!mustTell || !tells) return;
        const QByteArray text =
            complaint.isEmpty() ? body : WriteRecord(MessageResponse{.message = complaint});
        if (title.isEmpty()) return ShowMessage({}, ServerMessage(text));
        ShowRefusal(text);
    };

    RequestCallback callback(m_owner, [=](bool, int code, const QByteArray& body) {
        // The overlay stays while another covered request is counted.
        if (covers && turns->covering == 0) FadeAnimation::Instance()->FadeOutThen({});
        // A 200 whose body take can't read is a failure too.
        if (isWanted() && !(code == 200 && take(body))) fail(true, body);
    });
    callback.WhenEnded([=](RequestEnd end) {
        if (covers) --turns->covering;
        // If request 2 ended and then request 1 set this to 1, IsRunning would stay true.
        if (turn == turns->begun) turns->ended = turn;
        if (end != RequestEnd::Answered && isWanted()) fail(end == RequestEnd::Unnoticed, {});
    });
    if (manner == Silent) callback.Silently();
    if (!covers) return callback;
    ++turns->covering;
    return WebRequestManager::Instance()->rules->CoverScreen(callback);
}

}  // namespace Trovenna
