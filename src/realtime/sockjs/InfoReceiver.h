#pragma once

#include <QStringList>
#include <QUrl>
#include <optional>

#include "realtime/sockjs/Timeout.h"

namespace Trovenna {

/// What the server says of itself before a session begins.
struct InfoDto {
    QString BaseUrl;      ///< where the transports are, when it is elsewhere
    qint64 Entropy = 0;   ///< a random number
    QStringList Origins;  ///< the web pages that may connect
    bool CookieNeeded = false;
    bool WebSocket = false;  ///< whether it takes WebSocket connections

    /// None for anything but a JSON object.
    static std::optional<InfoDto> Parse(const QByteArray& text);
};

/// Asks the server for its info, once. It ends with the first answer, after its time, or when it is let go.
class InfoReceiver {
public:
    /// No info stands for a server that wasn't reached or gave no sound answer.
    using Finished = std::function<void(const std::optional<InfoDto>& info, qint64 milliseconds)>;

    static inline double Timeout = 8000;  ///< milliseconds

    InfoReceiver(const QUrl& baseUrl, Finished finished);
    ~InfoReceiver();

private:
    void Finish(const std::optional<InfoDto>& info);

    Finished m_finished;
    double m_begin;
    std::shared_ptr<HttpCall> m_call;
    Trovenna::Timeout m_limit;
};

}  // namespace Trovenna
