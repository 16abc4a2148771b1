#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

struct SocketRaceData;

/// Keeps a live race in step with the server, and alone decides when it is over: it subscribes to the race's
/// frames, holds the race while none come and tells the viewer of a lost connection, and makes up for the
/// time that the game spent in the background.
class LiveConnection : public RacePart {
public:
    using RacePart::RacePart;

    void Subscribe();
    void OnLastFrame() { m_isOver = true; }
    bool IsDue(qint64 time) const;  ///< the race should have ended by then

    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;
    void OnApplicationPause(bool paused) override;

private:
    void OnFrame(const SocketRaceData& frame);
    void OnSocketConnected();
    void TellOfTrouble();
    void OnComeBack();

    Routine WaitForTheResult();
    bool IsWatchingLive() const;

    QString m_subscribed;     ///< the race's id
    bool m_isOver = false;    ///< no more steps will come
    bool m_isLost = false;    ///< the connection
    double m_lostFor = 0;     ///< real seconds
    double m_stalledFor = 0;  ///< real seconds without a step
    bool m_isTold = false;    ///< the viewer knows that something is wrong
};

}  // namespace Trovenna
