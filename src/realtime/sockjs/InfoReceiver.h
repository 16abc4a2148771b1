#pragma once

#include <QUrl>
#include <optional>

#include "realtime/sockjs/Timeout.h"

namespace Trovenna {

/// What the server says of itself before a session begins.
struct InfoDto {
    QString BaseUrl;         ///< where the transports are, when it is elsewhere
    bool websocket = false;  ///< whether it takes WebSocket connections
};

/// Asks the server for its info, once. It ends with the first answer, after 8 seconds, or when it is let go.
class InfoReceiver {
public:
    /// No info stands for a server that wasn't reached or gave no sound answer.
    using Finished = std::function<void(const std::optional<InfoDto>& info, qint64 milliseconds)>;

    InfoReceiver(const QUrl& baseUrl, Finished finished);
    ~InfoReceiver();

private:
    static constexpr double Limit = 8000;

    void Finish(const std::optional<InfoDto>& info);

    Finished m_finished;
    double m_begin;
    std::shared_ptr<HttpCall> m_call;
    Timeout m_limit;
};

}  // namespace Trovenna
