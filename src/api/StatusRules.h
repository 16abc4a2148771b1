#pragma once

#include "api/RequestCallback.h"
#include "engine/objects/Component.h"

namespace Trovenna {

/// What the game does about the outcomes of requests that no feature can act on. The request service knows
/// neither scenes nor popups, so it is handed these rules.
class StatusRules : public Component {
public:
    virtual RequestEnd ActOnLostConnection() = 0;
    virtual RequestEnd ActOnStatus(int status, const QByteArray& body) = 0;
    /// Of these only what the player must hear whoever has asked: about their sign-in, an advert that they
    /// owe, or maintenance. Unnoticed when it is none of them.
    virtual RequestEnd ActOnSession(int status, const QByteArray& body) = 0;

    /// Covers the screen for a request that the player must wait for, and gives the callback to send it with.
    /// Whoever receives the answer uncovers the screen; where nobody does, the request's end does.
    virtual RequestCallback CoverScreen(RequestCallback callback) = 0;
};

}  // namespace Trovenna
