#include "engine/World.h"

#include "engine/View.h"

namespace engine {

namespace {
World* s_current = nullptr;
}

World& World::Current() {
    Q_ASSERT_X(s_current, "World", "there is no running game");
    return *s_current;
}

bool World::Exists() {
    return s_current;
}

Signals& Signals::Current() {
    return World::Current().signals;
}

World::World(Services services) : device(std::move(services)) {
    Q_ASSERT_X(!s_current, "World", "a game is running already");
    s_current = this;
}

World::~World() {
    for (Scene* scene : scenes.All())
        for (Object* root : scene->Roots()) root->Destroy();
    FinishDestruction();
    routines.EndAll();
    s_current = nullptr;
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
    ForEachRunning([](Component& component) {
        if (!std::exchange(component.m_started, true)) component.OnStarted();
    });
    ForEachRunning([](Component& component) {
        if (component.m_started) component.OnUpdate();
    });
    timers.Run();
    routines.ResumeFrame();
    tweens.Run();
    ForEachRunning([](Component& component) {
        if (component.m_started) component.OnLateUpdate();
    });
    FinishDestruction();
    if (views) views->Draw();
    routines.ResumeEndOfFrame();
    FinishDestruction();
    input.EndFrame();
}

void World::RunFixedSteps(double seconds) {
    for (Scene* scene : scenes.All()) {
        GameClock& clock = scene->m_clock;
        const double frameDelta = clock.m_delta;
        clock.m_sinceFixedStep += seconds * clock.m_scale;
        while (clock.m_sinceFixedStep >= clock.m_fixedStep - 1e-9) {
            clock.m_sinceFixedStep -= clock.m_fixedStep;
            clock.m_delta = clock.m_fixedStep;
            ForEachRunning([&](Component& component) {
                if (component.m_started && &component.GetScene() == scene) component.OnFixedStep();
            });
        }
        clock.m_delta = frameDelta;
    }
}

void World::AddRunning(Component& component) {
    if (!std::exchange(component.m_listed, true)) m_running.push_back(&component);
}

void World::ForEachRunning(const std::function<void(Component&)>& action) {
    // Hooks may add components: they join in this frame.
    for (std::size_t i = 0; i < m_running.size(); ++i)
        if (m_running[i]->m_running && !m_running[i]->IsDestroyed()) action(*m_running[i]);
}

void World::FinishDestruction() {
    while (!m_destroyed.empty()) {
        const std::vector<Object*> objects = std::exchange(m_destroyed, {});
        for (Object* object : objects) object->FinishDestruction();
        std::erase_if(m_running, [](const Component* component) { return component->IsDestroyed(); });

        // An object below another destroyed one goes with it.
        std::vector<Object*> topmost;
        for (Object* object : objects)
            if (!object->m_parent || !object->m_parent->IsDestroyed()) topmost.push_back(object);
        for (Object* object : topmost)
            std::erase_if(object->Siblings(), [=](const auto& sibling) { return sibling.get() == object; });
    }
}

void World::Pause() {
    if (std::exchange(m_paused, true)) return;
    device.audio->SetSuspended(true);
    ForEachRunning([](Component& component) { component.OnApplicationPause(true); });
}

void World::Resume() {
    if (!std::exchange(m_paused, false)) return;
    device.audio->SetSuspended(false);
    ForEachRunning([](Component& component) { component.OnApplicationPause(false); });
}

void World::NoticeFocus() {
    ForEachRunning([](Component& component) { component.OnApplicationFocus(); });
}

double World::Now(const Component* owner, TimeKind kind) const {
    if (kind == TimeKind::Real) return m_realNow;
    return owner ? owner->Clock().Now() : scenes.All().front()->m_clock.Now();
}

double World::DeltaFor(const Component* owner, TimeKind kind) const {
    if (kind == TimeKind::Real) return m_realDelta;
    return owner ? owner->Clock().Delta() : scenes.All().front()->m_clock.Delta();
}

void World::Build(const std::function<void()>& build) {
    ++m_building;
    build();
    --m_building;
}

}  // namespace engine
