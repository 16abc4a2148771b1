#pragma once

#include <QSet>
#include <map>
#include <optional>

#include "engine/objects/Component.h"
#include "realtime/SocketRaceData.h"

namespace Trovenna {
using namespace engine;

/// Takes the frames of a live race, fetches the steps that each of them names, and hands both to the race's
/// recorder, in the order of the race. It stands in the race scene.
class StompWebSocketManager : public Component {
public:
    static StompWebSocketManager* Instance() { return s_instance.Get(); }

    /// Anything that isn't a live frame is passed over, and so is a frame that is here already.
    void UpdateMessage(const QByteArray& body);

    void OnCreated() override { s_instance = this; }

private:
    static constexpr int Attempts = 4;
    static constexpr double PauseBetweenAttempts = 1;  // seconds

    void LoadSteps(const SocketRaceData& frame, int attemptsLeft);
    void OnSteps(SocketRaceData frame, int attemptsLeft, bool success, const QByteArray& text);
    void HandOver();

    static inline Ref<StompWebSocketManager> s_instance;

    QSet<int> m_frames;                                      // by number: those that are here or on their way
    std::map<int, std::optional<SocketRaceData>> m_waiting;  // to be handed over; empty until its steps come
    bool m_isFirst = true;                                   // none has been handed over yet
};

}  // namespace Trovenna
