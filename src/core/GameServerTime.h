#pragma once

#include "base/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// The server's clock. Races start and end by it, never by the device's own. The server is asked now and
/// then; in between the clock runs on with real time, also in the background.
class GameServerTime : public DSingleton<GameServerTime> {
public:
    /// Unix time. Before the server has answered it counts from 0.
    qint64 Milliseconds() const;
    /// What the server has said at some moment since `askedAt`. Who slept meanwhile reads it late, and a
    /// clock that may be right stays as it is.
    void SetCurrentMilliseconds(qint64 milliseconds, double askedAt = Device().time->SinceStart());

    void SyncGameServerTime();
    /// Asks the server only to learn whether it can be reached; the answer leaves the clock alone.
    void CheckServerConnection();

private:
    void GetTime(double askedAt, int code, const QByteArray& body);

    qint64 miliseconds = 0;                         ///< as it was told last
    double m_toldAt = Device().time->SinceStart();  ///< by the device's clock that never jumps
};

}  // namespace Trovenna
