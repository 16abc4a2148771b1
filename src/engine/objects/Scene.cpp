/*
 * Adds root objects to a scene and lists those not destroyed.
 */
#include "engine/objects/Scene.h"

#include "engine/World.h"

namespace engine {

Object& Scene::Add(const QString& name, const std::function<void(Object&)>& build) {
    m_roots.emplace_back(new Object(name, *this, nullptr));
    Object& root = *m_roots.back();
    World::Current().Build([&] {
        // Queued before `build` runs, so the root and all that is made below it get their hooks
        // together.
        root.RefreshActivity();
        if (build) build(root);
    });
    return root;
}

std::vector<Object*> Scene::Roots() const {
    std::vector<Object*> roots;
    for (const auto& root : m_roots)
        if (!root->IsDestroyed()) roots.push_back(root.get());
    return roots;
}

}  // namespace engine
