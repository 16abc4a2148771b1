#pragma once

#include <functional>
#include <vector>

#include "engine/Input.h"
#include "engine/MainThreadQueue.h"
#include "engine/Signals.h"
#include "engine/device/Services.h"
#include "engine/objects/Scenes.h"
#include "engine/time/GameClock.h"
#include "engine/time/Routine.h"
#include "engine/time/Timers.h"
#include "engine/time/Tween.h"

namespace engine {

class ViewHost;

/// The running game: its scenes, and everything that moves on frame by frame.
///
/// One call of Step is one frame, always in this order: main-thread queue, scene changes, fixed steps,
/// started hooks, updates, timers, routines, tweens, late updates, destruction, drawing, end-of-frame waits.
/// Input comes in between frames. The game runs the same with a window, which calls Step as it draws, and
/// without one, stepped by a test on a virtual clock.
class World {
public:
    explicit World(Services services);
    ~World();
    World(const World&) = delete;

    /// The world that exists. There is one at a time.
    static World& Current();

    /// `realSeconds` differs from `seconds` after a stay in the background, which game time leaves out.
    void Step(double seconds, double realSeconds);
    void Step(double seconds) { Step(seconds, seconds); }

    /// The game went to the background, or came back. A resume without a pause before it is ignored.
    void Pause();
    void Resume();
    void NoticeFocus();

    quint64 Frame() const { return m_frame; }
    double RealDelta() const { return m_realDelta; }
    double Now(const Component* owner, TimeKind kind) const;
    double DeltaFor(const Object* owner, TimeKind kind) const;

    /// First component of a type in all scenes on an active object, created or not yet.
    template <class T>
    T* FindActive() const;
    /// Every component of a type in all scenes, hidden ones too.
    template <class T>
    std::vector<T*> FindAll() const;

    /// Hooks of what `build` makes wait until it has made everything, and so do those of what it shows or
    /// hides.
    void Build(const std::function<void()>& build);
    bool IsBuilding() const { return m_building > 0; }

    Services device;
    Input input;
    MainThreadQueue mainThread;
    Routines routines;
    Timers timers;
    Tweens tweens;
    Signals signals;
    Scenes scenes;
    ViewHost* views = nullptr;  ///< none when nobody looks

private:
    friend class Component;
    friend class Object;
    friend class Scenes;

    void AddRunning(Component& component);
    void DestroyAtFrameEnd(Object& object) { m_destroyed.push_back(&object); }
    void FinishDestruction();
    void Free(const std::vector<Object*>& objects);
    void RunFixedSteps(double seconds);
    void RunStartedHooks();
    static void ForEachRunning(const std::vector<Component*>& components, auto action);

    // Components that have been enabled, in that order.
    std::vector<Component*> m_known;
    std::vector<Component*> m_busy;      ///< those with a hook for every frame
    std::vector<Component*> m_starting;  ///< those that haven't started
    std::vector<Object*> m_built;        ///< their hooks wait for the end of the build
    std::vector<Object*> m_destroyed;
    quint64 m_frame = 0;
    double m_realNow = 0;
    double m_realDelta = 0;
    int m_building = 0;
    bool m_paused = false;
};

/// The device's services of the running game.
inline Services& Device() {
    return World::Current().device;
}

template <class T>
T* World::FindActive() const {
    for (T* found : FindAll<T>())
        if (static_cast<Component*>(found)->Owner().IsActiveInScene()) return found;
    return nullptr;
}

template <class T>
std::vector<T*> World::FindAll() const {
    std::vector<T*> all;
    for (Scene* scene : scenes.All()) {
        for (Object* root : scene->Roots()) {
            const std::vector<T*> found = root->GetAllInChildren<T>();
            all.insert(all.end(), found.begin(), found.end());
        }
    }
    return all;
}

}  // namespace engine
