#include "core/LastingReading.h"

namespace Trovenna {

void LastingReading::Begin(Endpoint endpoint, Take take, const Callback<>& ended) {
    m_endpoint = std::move(endpoint);
    m_take = std::move(take);
    m_waiting.push_back(ended);
    Ask();
}

void LastingReading::Drop() {
    m_taken = m_latest;
    m_retry.Reset();
    TellEnd();
}

void LastingReading::Ask() {
    constexpr double LongestWait = 15;  // seconds
    const auto goOn = [this] {
        TellEnd();
        Ask();
    };
    m_patience.Stop();
    m_patience = m_owner.After(LongestWait, goOn, TimeKind::Real);

    const int turn = ++m_latest;
    RequestCallback callback(
        &m_owner, [=, this](bool, int code, const QByteArray& body) { OnEnded(turn, code, body); });
    callback.WhenEnded([=, this](RequestEnd end) {
        if (end != RequestEnd::Answered) OnEnded(turn, 0, {});
    });
    m_endpoint(callback);
}

void LastingReading::OnEnded(int turn, int code, const QByteArray& body) {
    if (turn <= m_taken) return;
    const bool isTaken = code == 200 && m_take(body);
    if (isTaken) m_taken = turn;
    if (turn != m_latest) return;
    if (isTaken)
        m_retry.Reset();
    else
        m_retry.Again([this] { Ask(); });
    TellEnd();
}

void LastingReading::TellEnd() {
    m_patience.Stop();
    for (const Callback<>& ended : std::exchange(m_waiting, {})) ended();
}

}  // namespace Trovenna
