#include "realtime/StompWebSocketManager.h"

#include "api/GameplayApiHelper.h"
#include "engine/Log.h"
#include "engine/data/DescribeRecords.h"
#include "engine/data/Record.h"
#include "realtime/ConnectionSignals.h"

using namespace Trovenna;
DESCRIBE_RECORDS(SocketRaceData)

namespace Trovenna {

void StompWebSocketManager::UpdateMessage(const QByteArray& body) {
    const auto frame = ReadRecord<SocketRaceData>(body);
    if (frame.frame < 0) return;
    Signals::Get<OnSocketUpdateSignal>().Dispatch();

    if (m_frames.contains(frame.frame))
        return Log::Line("Same frame " + QString::number(frame.frame) + ": skip");
    m_frames.insert(frame.frame);
    LoadSteps(frame, Attempts);
}

void StompWebSocketManager::LoadSteps(const SocketRaceData& frame, int attemptsLeft) {
    GameplayApiHelper::GetRaceProcessByUrl(frame.horseStepsUrl,
                                           {this, [=, this](bool success, const QByteArray& text) {
                                                OnSteps(frame, attemptsLeft - 1, success, text);
                                            }});
}

void StompWebSocketManager::OnSteps(SocketRaceData frame, int attemptsLeft, bool success,
                                    const QByteArray& text) {
    if (success && TryReadRecord(text, frame.horseSteps))
        return Signals::Get<OnLiveRaceFrame>().Dispatch(frame, std::exchange(m_isFirst, false));
    Log::Error("Get horseStepsUrl Eror");
    if (attemptsLeft > 0)
        After(
            PauseBetweenAttempts, [=, this] { LoadSteps(frame, attemptsLeft); }, TimeKind::Real);
    else
        m_frames.remove(frame.frame);  // the server may send it again
}

}  // namespace Trovenna
