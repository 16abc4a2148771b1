/*
 * Puts the frames of a live race in order while the steps of each are fetched by a request of
 * their own. UpdateMessage keeps a frame in m_arrivals and AskForSteps requests its steps; a
 * failure or a silence leads back there until the requests are used up. A completed frame and one
 * that is given up both end in HandOver, which passes on what nothing earlier holds back. A number
 * stays in m_frames after its frame is handed over, so a late repeat is skipped.
 */
#include "realtime/StompWebSocketManager.h"

#include "api/GameplayApiHelper.h"
#include "engine/Log.h"
#include "engine/data/DescribeRecords.h"
#include "engine/data/Record.h"
#include "realtime/ConnectionSignals.h"

using namespace Trovenna;
DESCRIBE_RECORDS(SocketRaceData)

namespace Trovenna {

namespace {

// Seconds.
constexpr double LongestWaitForOthers = 2;
constexpr double PauseAfterFailure = 1;
constexpr double PauseWhenOvertaken = 1;  // later steps get through, so these hang
constexpr double LongestSilence = 8;

constexpr int MostRequests = 4;
constexpr std::size_t MostArrivals = 100;

}  // namespace

void StompWebSocketManager::UpdateMessage(const QByteArray& body) {
    const auto frame = ReadRecord<SocketRaceData>(body);
    if (frame.frame < 0) return;
    Signals::Get<OnSocketUpdateSignal>().Dispatch();

    // Stands before the insert, so a frame refused here isn't remembered and may come again.
    if (m_arrivals.size() >= MostArrivals) return;  // no race is that far ahead of its viewers
    if (m_frames.contains(frame.frame))
        return Log::Line("Same frame " + QString::number(frame.frame) + ": skip");
    m_frames.insert(frame.frame);
    m_arrivals[frame.frame].frame = frame;
    if (frame.lastFrame)
        Complete(frame.frame);  // nobody runs any more
    else
        AskForSteps(frame.frame);
}

void StompWebSocketManager::AskForSteps(int number) {
    Arrival& arrival = m_arrivals.at(number);
    // If no later frame completes, four requests that hang leave at 0, 8, 16 and 24 seconds, and
    // the frame is given up at 32. HandOver must follow, since later frames may have waited for
    // this one alone.
    if (arrival.requests == MostRequests) {
        m_frames.remove(number);  // the server may send it again
        m_arrivals.erase(number);
        return HandOver();
    }
    ++arrival.requests;
    // Set before the request leaves, so that its answer finds this timer there to stop or to
    // replace.
    AskAgainIn(LongestSilence, number);
    GameplayApiHelper::GetRaceProcessByUrl(
        arrival.frame.horseStepsUrl,
        {this, [=, this](bool success, const QByteArray& text) { OnSteps(number, success, text); }});
}

void StompWebSocketManager::AskAgainIn(double seconds, int number) {
    TimerHandle& next = m_arrivals.at(number).next;
    next.Stop();
    next = After(seconds, [=, this] { AskForSteps(number); }, TimeKind::Real);
}

void StompWebSocketManager::OnSteps(int number, bool success, const QByteArray& text) {
    const auto arrival = m_arrivals.find(number);
    if (arrival == m_arrivals.end() || arrival->second.isComplete) return;  // another request was quicker
    if (success && TryReadRecord(text, arrival->second.frame.horseSteps)) return Complete(number);
    Log::Error("Get horseStepsUrl Eror");
    AskAgainIn(PauseAfterFailure, number);
}

void StompWebSocketManager::Complete(int number) {
    m_arrivals.at(number).isComplete = true;
    m_arrivals.at(number).next.Stop();
    for (const auto& [earlier, arrival] : m_arrivals)
        if (earlier < number && !arrival.isComplete) AskAgainIn(PauseWhenOvertaken, earlier);
    HandOver();

    // If 5 hangs and 6 is complete, 6 stays here; two seconds later m_overdue is 6, and HandOver
    // steps over 5 to pass on 6. The maximum keeps the timer of an older frame from moving the
    // mark back.
    const auto waitNoLonger = [=, this] {
        m_overdue = std::max(m_overdue, number);
        HandOver();
    };
    if (m_arrivals.contains(number)) After(LongestWaitForOthers, waitNoLonger, TimeKind::Real);
}

/// The last frame ends the race, so it waits for all others, however long they take.
void StompWebSocketManager::HandOver() {
    for (auto next = m_arrivals.begin(); next != m_arrivals.end();) {
        const auto& [number, arrival] = *next;
        if (!arrival.isComplete && number < m_overdue) {
            ++next;
            continue;
        }
        if (!arrival.isComplete || (arrival.frame.lastFrame && next != m_arrivals.begin())) return;
        const SocketRaceData frame = arrival.frame;
        // Erased before the signal, so IsExpectingSteps no longer counts this frame while the
        // listeners run.
        next = m_arrivals.erase(next);
        Signals::Get<OnLiveRaceFrame>().Dispatch(frame, std::exchange(m_isFirst, false));
    }
}

}  // namespace Trovenna
