#pragma once

#include "base/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// The server's clock. Races start and end by it, never by the device's own. The server is asked now and
/// then; in between the clock runs on with real time.
class GameServerTime : public DSingleton<GameServerTime> {
public:
    /// Unix time. Before the server has answered it counts from 0.
    qint64 Milliseconds() const { return qint64(miliseconds); }
    void SetCurrentMilliseconds(qint64 milliseconds) { miliseconds = double(milliseconds); }

    void SyncGameServerTime();
    /// Asks the server only to learn whether it can be reached; the answer leaves the clock alone.
    void CheckServerConnection();

    void OnUpdate() override;

private:
    void GetTime(bool success, int code, const QByteArray& body);

    double miliseconds = 0;
};

}  // namespace Trovenna
