#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Tells the rooms below the race that a broadcast is running, for as long as its object exists.
class Broadcast : public Component {
public:
    enum Place {
        InMenu,  ///< a picture inside the main menu
        Alone,   ///< the whole screen, without a player
    };
    explicit Broadcast(Place place) : m_place(place) { s_running = this; }

    static bool IsRunning() { return bool(s_running); }
    static bool Is(Place place) { return s_running && s_running->m_place == place; }

private:
    Place m_place;
    static inline Ref<Broadcast> s_running;
};

}  // namespace Trovenna
