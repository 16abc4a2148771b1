/*
 * Collects touches, buttons and keys into the state of one frame, which `EndFrame` then clears or
 * carries over. Touches that would hide an earlier phase wait and are replayed for the next frame.
 */
#include "engine/Input.h"

#include <algorithm>
#include <utility>

#include "engine/World.h"

namespace engine {

void Input::Switches::Press(int which) {
    pressed.insert(which);
    held.insert(which);
}

void Input::Switches::Release(int which) {
    // A release counts only if the switch was held, so one that arrives after `ReleaseAll` isn't
    // reported twice.
    if (held.remove(which)) released.insert(which);
}

double Input::TouchedAt() const {
    return m_fingers.empty() ? Device().time->SinceStart() : m_touchedAt;
}

void Input::Touch(Phase phase, QPointF position, int id) {
    auto finger = std::ranges::find(m_fingers, id, &Finger::id);
    const Phase before = finger == m_fingers.end() ? None : finger->phase;
    // In a tap within one frame, Ended waits while Began stays visible. Later touches of that
    // finger queue behind it to keep their order.
    const bool hidesEarlier = before == Ended || (before == Began && phase == Ended);
    if (hidesEarlier || std::ranges::count(m_waiting, id, &Finger::id) > 0)
        return m_waiting.push_back({id, phase, position});

    if (before == None) {
        finger = m_fingers.insert(finger, {id, phase, position});
        ++m_touches;
        m_touchedAt = Device().time->SinceStart();
    }
    const bool jumps = phase == Began || before == None;
    if (!jumps) finger->movement += position - finger->position;
    finger->position = position;
    if (before != Began) finger->phase = phase;

    if (finger != m_fingers.begin()) return;
    // A new touch puts the pointer there first, so the jump doesn't count as movement.
    if (jumps) m_pointer = position;
    MovePointer(position);
}

void Input::MovePointer(QPointF position) {
    m_pointerMovement += position - std::exchange(m_pointer, position);
}

void Input::ReleaseAll() {
    for (Switches* switches : {&m_buttons, &m_keys}) switches->released += std::exchange(switches->held, {});
    m_waiting.clear();
    for (const Finger& finger : std::vector(m_fingers))
        if (finger.phase != Ended) Touch(Ended, finger.position, finger.id);
}

void Input::EndFrame() {
    for (Switches* switches : {&m_buttons, &m_keys}) switches->pressed = switches->released = {};
    m_pointerMovement = {};
    m_wheel = 0;
    std::erase_if(m_fingers, [](const Finger& finger) { return finger.phase == Ended; });
    for (Finger& finger : m_fingers) finger = {finger.id, Held, finger.position};
    // The list is emptied before the replay because `Touch` may queue again: of a waiting Began
    // and Ended, the Ended waits one more frame.
    for (const Finger& touch : std::exchange(m_waiting, {})) Touch(touch.phase, touch.position, touch.id);
}

}  // namespace engine
