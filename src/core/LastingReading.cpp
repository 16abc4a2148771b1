/*
 * Repeats a request until an answer is accepted. Each request gets a number, so that answers
 * arriving out of order can be told apart. Ask sends one and starts a 15-second timer; OnEnded
 * either accepts the answer and tells the listeners, or leaves the next attempt to PatientRetry.
 * Requests up to m_taken are settled or written off.
 */
#include "core/LastingReading.h"

namespace Trovenna {

void LastingReading::Begin(Endpoint endpoint, Take take, const Callback<>& known) {
    m_endpoint = std::move(endpoint);
    m_take = std::move(take);
    // The number is the one that Ask is about to give, so the listener has to be queued before Ask
    // raises m_latest.
    m_waiting.emplace_back(m_latest + 1, known);
    Ask();
}

void LastingReading::TryNow(const Callback<bool>& tried) {
    m_trying.push_back(tried);
    if (!m_patience.IsRunning()) Ask();
}

void LastingReading::AskAnew() {
    if (IsKnown()) return;
    m_taken = m_latest;
    if (m_patience.IsRunning()) Ask();
}

void LastingReading::Drop() {
    m_taken = m_latest;
    m_waiting.clear();
    m_trying.clear();
    m_retry.Reset();
    m_patience.Stop();
}

void LastingReading::Ask() {
    constexpr double LongestWait = 15;  // seconds
    const auto goOn = [this] {
        TellTried(false);
        Ask();
    };
    m_patience.Stop();
    m_patience = m_owner.After(LongestWait, Guard(this, goOn), TimeKind::Real);

    const int turn = ++m_latest;
    RequestCallback callback(
        this, [=, this](bool, int code, const QByteArray& body) { OnEnded(turn, code, body); });
    callback.WhenEnded([=, this](RequestEnd end) {
        if (end != RequestEnd::Answered) OnEnded(turn, 0, {});
    });
    m_endpoint(callback.Silently());
}

void LastingReading::OnEnded(int turn, int code, const QByteArray& body) {
    // With request 3 accepted, a late answer to 2 is dropped. With 3 still open, 2 is accepted,
    // but whoever began with 3 goes on waiting.
    if (turn <= m_taken) return;
    const bool isTaken = m_take(code, body);
    if (isTaken) m_taken = turn;
    const bool isLatest = turn == m_latest;
    if (isLatest) m_patience.Stop();
    if (isLatest && isTaken) m_retry.Reset();
    if (isLatest && !isTaken) m_retry.Again(Guard(this, [this] { Ask(); }));

    std::vector<Callback<>> known;
    if (isTaken)
        std::erase_if(m_waiting, [&](const auto& waiting) {
            if (waiting.first <= turn) known.push_back(waiting.second);
            return waiting.first <= turn;
        });
    if (isLatest || isTaken) TellTried(isTaken);
    for (const Callback<>& each : known) each();  // the last thing: it may be the end of this reading
}

void LastingReading::TellTried(bool isTaken) {
    // The list is emptied before the calls, so a callback that calls TryNow joins the next round
    // and not this loop.
    for (const Callback<bool>& tried : std::exchange(m_trying, {})) tried(isTaken);
}

}  // namespace Trovenna
