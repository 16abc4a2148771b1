#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

struct SocketRaceData;

/// Keeps the race in step with the server: it subscribes to a live race's frames, tells the viewer of a lost
/// connection, and makes up for the time that the game spent in the background.
class LiveConnection : public RacePart {
public:
    using RacePart::RacePart;

    void Subscribe();

    void OnCreated() override;
    void OnDestroyed() override;
    void OnApplicationPause(bool paused) override;

private:
    void OnFrame(const SocketRaceData& frame);
    void OnSocketConnected();
    void OnSocketError();
    void OnComeBack();

    bool IsWatchingLive() const;
    bool IsRaceOver() const;

    QString m_subscribed;  ///< the race's id
};

}  // namespace Trovenna
