#pragma once

#include <QSet>
#include <map>

#include "engine/objects/Component.h"
#include "realtime/SocketRaceData.h"

namespace Trovenna {
using namespace engine;

/// Takes the frames of a live race, fetches the steps that each of them names, and hands both to the race's
/// recorder, in the order of the race. A frame whose steps hang on the way holds up the others for two
/// seconds at most; it is asked for again, and handed over when it comes. It stands in the race scene.
class StompWebSocketManager : public Component {
public:
    static StompWebSocketManager* Instance() { return s_instance.Get(); }

    /// Anything that isn't a live frame is passed over, and so is a frame that is here already.
    void UpdateMessage(const QByteArray& body);

    /// Some frames are still to be handed over.
    bool IsExpectingSteps() const { return !m_arrivals.empty(); }

    void OnCreated() override { s_instance = this; }

private:
    struct Arrival {
        SocketRaceData frame;
        bool isComplete = false;  ///< its steps are here
        int requests = 0;         ///< for its steps, so far; an earlier one may still be answered
        TimerHandle next;         ///< until the next request, or until it is given up
    };

    void AskForSteps(int number);
    void AskAgainIn(double seconds, int number);
    void OnSteps(int number, bool success, const QByteArray& text);
    void Complete(int number);
    void HandOver();

    static inline Ref<StompWebSocketManager> s_instance;

    QSet<int> m_frames;                 // by number: those that are here or on their way
    std::map<int, Arrival> m_arrivals;  // by number: those that are still to be handed over
    int m_overdue = 0;                  // a frame before this one is no longer waited for
    bool m_isFirst = true;              // none has been handed over yet
};

}  // namespace Trovenna
