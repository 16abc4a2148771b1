#pragma once

#include "api/StatusRules.h"

namespace Trovenna {

/// What the game itself does about a request that no feature can do anything about: it tells the player,
/// signs them out, or closes for maintenance.
class RequestRules : public StatusRules {
public:
    RequestEnd ActOnLostConnection() override;
    RequestEnd ActOnStatus(int status, const QByteArray& body) override;
    RequestEnd ActOnSession(int status, const QByteArray& body) override;
    RequestCallback CoverScreen(RequestCallback callback) override;

private:
    int m_covering = 0;  ///< requests on their way that have covered the screen
};

}  // namespace Trovenna
