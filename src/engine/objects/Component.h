#pragma once

#include <QString>
#include <functional>
#include <vector>

#include "engine/objects/Ref.h"
#include "engine/time/Routine.h"
#include "engine/time/Timers.h"

namespace engine {

class Control;
class GameClock;
class Object;
class Scene;

/// One piece of behaviour on an object. Screens, managers, rows and horses are all components.
///
/// The hooks run on the main thread, in this order: OnCreated, OnEnabled, OnStarted, then OnUpdate every
/// frame, OnDisabled, OnDestroyed. Nothing but OnCreated and OnDestroyed runs while the object is hidden, and
/// an object that starts hidden is created when it is first shown.
class Component : public Referable {
public:
    Component();  ///< only Object::Add makes components
    ~Component() override;

    Object& Owner() const { return *m_owner; }
    Scene& GetScene() const;
    const GameClock& Clock() const;  ///< the game time of the component's scene

    void SetEnabled(bool enabled);
    bool IsEnabled() const { return m_enabled; }
    bool IsActive() const;  ///< enabled, and its object is shown in the scene

    /// Runs a routine up to its first wait, and on from there frame by frame until it ends, is stopped, or
    /// this component is hidden or destroyed. A component that isn't active starts none.
    RoutineHandle StartRoutine(Routine routine);
    void StopAllRoutines();

    /// Calls that go on while the component is hidden and end only with it.
    TimerHandle After(double seconds, std::function<void()> action, TimeKind kind = TimeKind::Game);
    TimerHandle Every(double seconds, std::function<void()> action, TimeKind kind = TimeKind::Game);

    const std::vector<Control*>& Controls() const { return m_controls; }

    // The hooks.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnStarted() {}
    virtual void OnUpdate() {}
    /// After all updates, routines and tweens: for what follows something else.
    virtual void OnLateUpdate() {}
    virtual void OnFixedStep() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    virtual void OnApplicationPause(bool paused) { Q_UNUSED(paused) }
    virtual void OnApplicationFocus() {}  ///< the player came back to the window

private:
    friend class Control;
    friend class Object;
    friend class World;

    enum class Stage { Made, BeingCreated, Created };

    void Create();
    void Switch();  ///< runs the enabled or the disabled hook, if one is due
    void Finish();

    Object* m_owner;
    std::vector<Control*> m_controls;
    Stage m_stage = Stage::Made;
    bool m_enabled = true;
    bool m_running = false;  ///< between OnEnabled and OnDisabled
    bool m_started = false;
    bool m_listed = false;  ///< the world knows it
    bool m_idle = false;    ///< it has no hook for every frame, and costs a frame nothing
};

}  // namespace engine
