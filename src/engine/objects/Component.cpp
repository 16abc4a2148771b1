/*
 * Takes a component through its life: Create prepares it, Switch starts or stops it as its
 * activity changes, and Finish ends it. Routines and timers are handed to the current World with
 * the component as their owner.
 */
#include "engine/objects/Component.h"

#include "engine/World.h"
#include "engine/controls/Control.h"
#include "engine/objects/Object.h"

namespace engine {

// Read from a static instead of a parameter, so the owner is known before a derived constructor's
// body runs.
Component::Component() : m_owner(Object::s_receiving) {
    Q_ASSERT_X(m_owner, "Component", "components are made by Object::Add");
}

Component::~Component() {
    for (Control* control : m_controls) control->m_owner = nullptr;  // those that somebody else holds
}

Scene& Component::GetScene() const {
    return m_owner->GetScene();
}

const GameClock& Component::Clock() const {
    return GetScene().Clock();
}

bool Component::IsActive() const {
    return m_enabled && !IsDestroyed() && m_owner->IsActiveInScene();
}

void Component::SetEnabled(bool enabled) {
    if (m_enabled == enabled) return;
    m_enabled = enabled;
    m_owner->RefreshActivity();
}

void Component::Create() {
    if (m_stage != Stage::Made || IsDestroyed()) return;
    // During OnCreated a nested Create returns at once, and Switch doesn't see the component as
    // running yet.
    m_stage = Stage::BeingCreated;
    OnCreated();
    m_stage = Stage::Created;
}

void Component::Switch() {
    const bool runs = m_stage == Stage::Created && IsActive();
    // The new state is stored before the hooks run, so a nested Switch does nothing unless the
    // activity has changed again.
    if (runs == std::exchange(m_running, runs)) return;
    if (runs) {
        World::Current().AddRunning(*this);
        return OnEnabled();
    }
    StopAllRoutines();
    OnDisabled();
    // Goes by index and asks for the size each time, so the list may grow during the calls.
    for (std::size_t i = 0; i < m_controls.size(); ++i) m_controls[i]->OnScreenHidden();
}

void Component::Finish() {
    // Both marks are cleared before their hooks, so a second Finish calls nothing. OnDestroyed
    // comes only after an OnCreated that has ended.
    if (std::exchange(m_running, false)) OnDisabled();
    if (std::exchange(m_stage, Stage::Made) == Stage::Created) OnDestroyed();
}

RoutineHandle Component::StartRoutine(Routine routine) {
    if (!IsActive()) return {};
    return World::Current().routines.Start(std::move(routine), this);
}

void Component::StopAllRoutines() {
    World::Current().routines.StopAllOf(this);
}

TimerHandle Component::After(double seconds, std::function<void()> action, TimeKind kind) {
    return World::Current().timers.Add(this, seconds, 0, kind, std::move(action));
}

TimerHandle Component::Every(double seconds, std::function<void()> action, TimeKind kind) {
    return World::Current().timers.Add(this, 0, seconds, kind, std::move(action));
}

}  // namespace engine
