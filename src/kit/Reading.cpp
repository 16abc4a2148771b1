#include "kit/Reading.h"

#include "api/WebRequestManager.h"
#include "api/records/CommonRecords.h"
#include "kit/Questions.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

RequestCallback Reading::Begin(Manner manner, std::function<bool(const QByteArray&)> take,
                               std::function<void()> failed) {
    const std::shared_ptr<Turns> turns = m_turns;
    const auto isLatest = [turns, turn = ++turns->begun] { return turn == turns->begun; };
    const auto fail = [=, complaint = complaint](bool mustTell, const QByteArray& body) {
        if (failed) failed();
        if (!mustTell || manner == Quiet) return;
        ShowRefusal(complaint.isEmpty() ? body : WriteRecord(MessageResponse{.message = complaint}));
    };

    RequestCallback callback(m_owner, [=](bool, int code, const QByteArray& body) {
        if (manner == Covered && turns->covering == 0) FadeAnimation::Instance()->FadeOutThen({});
        if (isLatest() && !(code == 200 && take(body))) fail(true, body);
    });
    callback.WhenEnded([=](RequestEnd end) {
        if (manner == Covered) --turns->covering;
        if (!isLatest()) return;
        turns->ended = turns->begun;
        if (end != RequestEnd::Answered) fail(end == RequestEnd::Unnoticed, {});
    });
    if (manner != Covered) return callback;
    ++turns->covering;
    return WebRequestManager::Instance()->rules->CoverScreen(callback);
}

}  // namespace Trovenna
