#pragma once

#include "api/RequestCallback.h"
#include "core/PatientRetry.h"

namespace Trovenna {

/// Something that the game can't do without, read until it is there. An answer that is late still counts,
/// but never replaces that to a later request.
class LastingReading {
public:
    using Endpoint = std::function<void(const RequestCallback&)>;
    using Take = std::function<bool(const QByteArray&)>;  ///< false where the answer can't be read

    explicit LastingReading(Component& owner) : m_owner(owner), m_retry(owner) {}

    /// `ended` runs once: when there is an answer, when it was lost, or when it is late.
    void Begin(Endpoint endpoint, Take take, const Callback<>& ended = {});
    void Drop();

private:
    void Ask();
    void OnEnded(int turn, int code, const QByteArray& body);
    void TellEnd();

    Component& m_owner;
    Endpoint m_endpoint;
    Take m_take;
    std::vector<Callback<>> m_waiting;  ///< for the end of the latest request
    PatientRetry m_retry;
    TimerHandle m_patience;  ///< with the latest request
    int m_latest = 0;
    int m_taken = 0;  ///< the request whose answer is the newest so far
};

}  // namespace Trovenna
