#pragma once

#include "api/RequestCallback.h"
#include "core/PatientRetry.h"

namespace Trovenna {

/// Something that the game must know, asked for until the server has told it. The player hears nothing of it
/// but what concerns their sign-in. An answer that is late still counts, but never replaces that to a later
/// request.
class LastingReading : public Referable {
public:
    using Endpoint = std::function<void(const RequestCallback&)>;
    /// False where this doesn't tell it. The code is 0 when there was no answer.
    using Take = std::function<bool(int code, const QByteArray& body)>;

    explicit LastingReading(Component& owner) : m_owner(owner), m_retry(owner) {}

    /// `known` runs once this request, or a later one, has told it.
    void Begin(Endpoint endpoint, Take take, const Callback<>& known = {});
    /// Asks at once, unless a request is on its way. `tried` learns what that one has brought.
    void TryNow(const Callback<bool>& tried);
    /// After something that may change it: what is on its way may still tell how it was before.
    void AskAnew();
    void Drop();
    bool IsKnown() const { return m_waiting.empty(); }

private:
    void Ask();
    void OnEnded(int turn, int code, const QByteArray& body);
    void TellTried(bool isTaken);

    Component& m_owner;
    Endpoint m_endpoint;
    Take m_take;
    std::vector<std::pair<int, Callback<>>> m_waiting;  ///< by the request that tells them at the earliest
    std::vector<Callback<bool>> m_trying;               ///< for the end of the latest request
    PatientRetry m_retry;
    TimerHandle m_patience;  ///< with the latest request, while it is on its way
    int m_latest = 0;
    int m_taken = 0;  ///< the request whose answer is the newest so far
};

}  // namespace Trovenna
