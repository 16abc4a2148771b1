/*
 * Queues loads and unloads and carries them out in Run, which keeps unfinished ones for its next
 * call. A load waits until its looks are prepared and its activation is allowed, then builds the
 * scene, after removing the others if the mode is Single. The first scene holds the persistent
 * objects and stays throughout.
 */
#include "engine/objects/Scenes.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/World.h"

namespace engine {

Scenes::Scenes() {
    // This scene exists from the start, so m_active has something to point to even when no other
    // is loaded.
    m_scenes.emplace_back(new Scene(QString()));
    m_active = m_scenes.front().get();
}

Scenes::~Scenes() = default;

void Scenes::Define(const QString& name, Builder build) {
    m_builders.insert(name, std::move(build));
}

std::shared_ptr<SceneOperation> Scenes::Load(const QString& name, LoadMode mode) {
    return Begin(SceneOperation::Load, name, mode);
}

std::shared_ptr<SceneOperation> Scenes::Unload(const QString& name) {
    return Begin(SceneOperation::Unload, name);
}

std::shared_ptr<SceneOperation> Scenes::Begin(SceneOperation::Kind kind, const QString& name, LoadMode mode) {
    return m_operations.emplace_back(new SceneOperation(kind, name, mode));
}

Scene* Scenes::Find(const QString& name) const {
    // Starts at 1 to pass over the persistent scene, which therefore can't be unloaded or made
    // active by name.
    for (std::size_t i = 1; i < m_scenes.size(); ++i)
        if (m_scenes[i]->Name() == name) return m_scenes[i].get();
    return nullptr;
}

std::vector<Scene*> Scenes::All() const {
    std::vector<Scene*> all;
    for (const auto& scene : m_scenes) all.push_back(scene.get());
    return all;
}

void Scenes::SetActive(const QString& name) {
    if (Scene* scene = Find(name)) m_active = scene;
}

bool Scenes::IsChanging() const {
    return std::ranges::any_of(m_operations, [](const auto& operation) {
        return operation->m_kind == SceneOperation::Load && operation->m_mode == LoadMode::Single &&
               !operation->IsDone();
    });
}

void Scenes::Run() {
    const auto operations = m_operations;  // activation and completion may ask for more
    for (const auto& operation : operations) {
        if (operation->IsDone()) continue;  // cancelled
        if (operation->m_kind == SceneOperation::Load) {
            const double prepared = preparing ? preparing(operation->m_name) : 1;
            // Half prepared reads as 0.45; a held load stops at 0.9 and is tried again in the next
            // Run.
            operation->m_progress = SceneOperation::Prepared * prepared;
            if (prepared < 1 || operation->m_held) continue;
            Activate(*operation);
        } else if (Scene* scene = Find(operation->m_name)) {
            Remove(*scene);
        }
        operation->m_progress = 1;
        operation->m_done = true;
        operation->completed();
    }
    // Erases only what is done, so waiting loads and operations added during this Run stay.
    std::erase_if(m_operations, [](const auto& operation) { return operation->IsDone(); });
}

void Scenes::Activate(const SceneOperation& operation) {
    const Builder build = m_builders.value(operation.m_name);
    if (!build) return Log::Error("There is no scene " + operation.m_name);

    if (operation.m_mode == LoadMode::Single)
        while (m_scenes.size() > 1) Remove(*m_scenes.back());

    m_scenes.emplace_back(new Scene(operation.m_name));
    Scene& scene = *m_scenes.back();
    scene.m_clock.m_now = Persistent().m_clock.m_now;
    if (operation.m_mode == LoadMode::Single) m_active = &scene;
    World::Current().Build([&] { build(scene); });
}

void Scenes::Empty(Scene& scene) {
    // Set before the first hook runs, so that anything made here from now on stays hidden.
    scene.m_leaving = true;
    while (!scene.m_roots.empty()) {  // the hooks of those that go may bring more
        for (Object* root : scene.Roots()) root->Destroy();
        World::Current().FinishDestruction();
    }
}

void Scenes::Remove(Scene& scene) {
    Empty(scene);
    // Compared before the scene is freed. The last scene left takes over, if need be the
    // persistent one.
    const bool wasActive = m_active == &scene;
    std::erase_if(m_scenes, [&](const auto& loaded) { return loaded.get() == &scene; });
    if (wasActive) m_active = m_scenes.back().get();
}

}  // namespace engine
