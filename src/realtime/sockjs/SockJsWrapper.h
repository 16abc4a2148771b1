#pragma once

#include "realtime/sockjs/SockJS.h"

/// What the game says over a session, in STOMP.
namespace Trovenna::SockJsWrapper {

inline void Send(SockJS& session, const QString& destination, const QString& body) {
    const QString length = QString::number(body.toUtf8().size());
    session.Send(StompFrame::Write("SEND", {{"destination", destination}, {"content-length", length}}, body));
}

inline void Subscribe(SockJS& session, const QString& prefix, const QString& id) {
    session.Subscribe(prefix + id);
}

}  // namespace Trovenna::SockJsWrapper
