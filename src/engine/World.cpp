/*
 * Moves the game on by frames and frees what was destroyed in them. Step sets the scenes' clocks
 * first, so that the work after it reads this frame's times. Components enter the lists through
 * AddRunning and are called by ForEachRunning; destroyed objects gather in m_destroyed until
 * FinishDestruction, which Step calls outside its hook loops, so these don't meet freed
 * components.
 */
#include "engine/World.h"

#include <algorithm>

#include "engine/View.h"

namespace engine {

namespace {
World* s_current = nullptr;
}

World& World::Current() {
    Q_ASSERT_X(s_current, "World", "there is no running game");
    return *s_current;
}

Signals& Signals::Current() {
    return World::Current().signals;
}

World::World(Services services) : device(std::move(services)) {
    Q_ASSERT_X(!s_current, "World", "a game is running already");
    s_current = this;
}

World::~World() {
    for (Scene* scene : scenes.All()) {
        scene->m_leaving = true;
        for (Object* root : scene->Roots()) root->Destroy();
    }
    FinishDestruction();
    routines.EndAll();
    const auto isEmpty = [](const Scene* scene) { return scene->m_roots.empty(); };
    // Checks all scenes again after each pass, so that roots which turn up in a scene already
    // emptied go too.
    while (!std::ranges::all_of(scenes.All(), isEmpty))
        for (Scene* scene : scenes.All()) scenes.Empty(*scene);
    // Cleared last, since hooks and destructors above may still call World::Current. The members
    // are destroyed after this and can't.
    s_current = nullptr;
}

void World::ForEachRunning(const std::vector<Component*>& components, auto action) {
    // Hooks may add components: they join in this frame.
    for (std::size_t i = 0; i < components.size(); ++i)
        if (components[i]->m_running && !components[i]->IsDestroyed()) action(*components[i]);
}

void World::Step(double seconds, double realSeconds) {
    ++m_frame;
    m_realDelta = realSeconds;
    m_realNow += realSeconds;
    for (Scene* scene : scenes.All()) {
        scene->m_clock.m_delta = seconds * scene->m_clock.m_scale;
        scene->m_clock.m_now += scene->m_clock.m_delta;
    }

    mainThread.Run();
    scenes.Run();
    RunFixedSteps(seconds);
    RunStartedHooks();
    // A component enabled after RunStartedHooks is in the list already but not started, so its
    // first update comes in the next frame.
    ForEachRunning(m_busy, [](Component& component) {
        if (component.m_started) component.OnUpdate();
    });
    timers.Run();
    routines.ResumeFrame();
    tweens.Run();
    ForEachRunning(m_busy, [](Component& component) {
        if (component.m_started) component.OnLateUpdate();
    });
    FinishDestruction();
    if (views) views->Draw();
    routines.ResumeEndOfFrame();
    // Once more, for what the end-of-frame routines destroyed.
    FinishDestruction();
    input.EndFrame();
}

// Saves up scaled time and spends it in whole fixed steps. With a step of 0.02 and a frame of
// 0.05, the hooks run twice and 0.01 is left for the next frame. The step must be above zero, or
// the loop wouldn't end.
void World::RunFixedSteps(double seconds) {
    for (Scene* scene : scenes.All()) {
        GameClock& clock = scene->m_clock;
        const double frameDelta = clock.m_delta;
        clock.m_sinceFixedStep += seconds * clock.m_scale;
        // The tolerance keeps a rounding error from putting off a step that is due; what remains
        // may then be a hair below zero.
        while (clock.m_sinceFixedStep >= clock.m_fixedStep - 1e-9) {
            clock.m_sinceFixedStep -= clock.m_fixedStep;
            // Fixed hooks see the fixed step as their delta; the frame's own is put back after the
            // loop.
            clock.m_delta = clock.m_fixedStep;
            ForEachRunning(m_busy, [&](Component& component) {
                if (component.m_started && &component.GetScene() == scene) component.OnFixedStep();
            });
        }
        clock.m_delta = frameDelta;
    }
}

void World::RunStartedHooks() {
    ForEachRunning(m_starting, [](Component& component) {
        // Marked before the call, so a component listed twice starts once. One that isn't running
        // now is dropped by the clear below, still unstarted, and AddRunning lists it again.
        if (!std::exchange(component.m_started, true)) component.OnStarted();
    });
    m_starting.clear();
}

void World::AddRunning(Component& component) {
    if (!component.m_started) m_starting.push_back(&component);
    // The other lists take a component once and keep it while it is disabled; m_running decides
    // whether it is called.
    if (std::exchange(component.m_listed, true)) return;
    m_known.push_back(&component);
    if (!component.m_idle) m_busy.push_back(&component);
}

void World::FinishDestruction() {
    while (!m_destroyed.empty()) {
        // All last words are spoken before anything is freed, and each may add to the list.
        for (std::size_t told = 0; told < m_destroyed.size();) {
            while (told < m_destroyed.size()) m_destroyed[told++]->FinishDestruction();
            for (Object* object : m_destroyed) object->EndAll();  // also what was made below it since
            routines.EndOrphans();
        }
        // The list is emptied before the freeing, so whatever that adds is handled by another
        // round of the outer loop.
        Free(std::exchange(m_destroyed, {}));
    }
}

void World::Free(const std::vector<Object*>& objects) {
    // Must come before the objects are freed, since it reads the components themselves.
    for (auto* components : {&m_known, &m_busy, &m_starting})
        std::erase_if(*components, [](const Component* component) { return component->IsDestroyed(); });

    // Owns the detached objects and frees them on return, each with all below it. An object below
    // another destroyed one is left out, or it would have two owners.
    std::vector<std::unique_ptr<Object>> topmost;  // the others go with these
    for (auto object = objects.rbegin(); object != objects.rend();
         ++object)  // from the back, no siblings move up
        if (!(*object)->IsBelowDestroyed()) topmost.push_back((*object)->Detach());
}

void World::Pause() {
    if (std::exchange(m_paused, true)) return;
    device.audio->SetSuspended(true);
    // Goes through m_known rather than m_busy, so components without a frame hook hear of it too.
    ForEachRunning(m_known, [](Component& component) { component.OnApplicationPause(true); });
}

void World::Resume() {
    if (!std::exchange(m_paused, false)) return;
    device.audio->SetSuspended(false);
    ForEachRunning(m_known, [](Component& component) { component.OnApplicationPause(false); });
}

void World::NoticeFocus() {
    ForEachRunning(m_known, [](Component& component) { component.OnApplicationFocus(); });
}

double World::Now(const Component* owner, TimeKind kind) const {
    if (kind == TimeKind::Real) return m_realNow;
    // Without an owner, the persistent scene's clock counts.
    return owner ? owner->Clock().Now() : scenes.Persistent().m_clock.Now();
}

double World::DeltaFor(const Object* owner, TimeKind kind) const {
    if (kind == TimeKind::Real) return m_realDelta;
    return (owner ? owner->GetScene() : scenes.Persistent()).m_clock.Delta();
}

void World::Build(const std::function<void()>& build) {
    ++m_building;
    build();
    // Only the outermost of nested builds runs the hooks. The list is taken out first, so a hook
    // that builds again starts a fresh one.
    if (--m_building == 0) Object::RunHooks(std::exchange(m_built, {}));
}

}  // namespace engine
