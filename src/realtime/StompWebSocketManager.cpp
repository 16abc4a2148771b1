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
    m_waiting[frame.frame];
    if (!frame.lastFrame) return LoadSteps(frame, Attempts);
    m_waiting[frame.frame] = frame;  // nobody runs any more
    HandOver();
}

void StompWebSocketManager::LoadSteps(const SocketRaceData& frame, int attemptsLeft) {
    GameplayApiHelper::GetRaceProcessByUrl(frame.horseStepsUrl,
                                           {this, [=, this](bool success, const QByteArray& text) {
                                                OnSteps(frame, attemptsLeft - 1, success, text);
                                            }});
}

void StompWebSocketManager::OnSteps(SocketRaceData frame, int attemptsLeft, bool success,
                                    const QByteArray& text) {
    if (success && TryReadRecord(text, frame.horseSteps)) {
        m_waiting[frame.frame] = std::move(frame);
        return HandOver();
    }
    Log::Error("Get horseStepsUrl Eror");
    if (attemptsLeft > 0) {
        After(
            PauseBetweenAttempts, [=, this] { LoadSteps(frame, attemptsLeft); }, TimeKind::Real);
        return;
    }
    m_frames.remove(frame.frame);  // the server may send it again
    m_waiting.erase(frame.frame);
    HandOver();
}

void StompWebSocketManager::HandOver() {
    while (!m_waiting.empty() && m_waiting.begin()->second) {
        const SocketRaceData frame = *m_waiting.begin()->second;
        m_waiting.erase(m_waiting.begin());
        Signals::Get<OnLiveRaceFrame>().Dispatch(frame, std::exchange(m_isFirst, false));
    }
}

}  // namespace Trovenna
