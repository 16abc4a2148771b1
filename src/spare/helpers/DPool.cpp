/*
 * Keeps one flat list of copies for all pools and lends them by name. A request first tops up the
 * store, then takes the first copy whose own active flag is off. No call gives a copy back; hiding
 * it is enough.
 */
#include "spare/helpers/DPool.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/controls/Control.h"

namespace Trovenna {

void DPool::SpawnObjectPool() {
    // Names come first, since Create gives each copy its pool's name and requests search by it.
    GetPoolConfig();
    for (const ObjectPool& pool : m_listPools) Create(pool, pool.m_total);
}

void DPool::GetPoolConfig() {
    for (ObjectPool& pool : m_listPools)
        if (pool.m_namePool.isEmpty()) pool.m_namePool = pool.m_poolTemplate.name;
}

void DPool::Create(const ObjectPool& pool, int count) {
    for (int i = 0; i < count; ++i) {
        Object& copy = pool.m_poolTemplate.Instantiate(&Owner());
        copy.SetName(pool.m_namePool);
        copy.SetActive(false);
        m_listSceneObject.push_back(&copy);
    }
}

Object* DPool::GetFreePoolObject(const QString& name, Object* parent) {
    CheckInitMorePool(name);
    for (const Ref<Object>& copy : m_listSceneObject) {
        if (copy->Name() != name || copy->IsActive()) continue;
        copy->SetParent(parent);
        // Undoes a scale left by an earlier use.
        copy->GetPlacement().SetScale(1);
        copy->SetActive(true);
        return copy.Get();
    }
    return nullptr;
}

void DPool::CheckInitMorePool(const QString& name) {
    // With 4 free copies 5 more are made, which gives 9; with 5 free none are.
    constexpr int FewestFree = 5;
    constexpr int MadeAtOnce = 5;
    // Destroyed copies leave the list before the steps below read through its references.
    std::erase_if(m_listSceneObject, [](const Ref<Object>& copy) { return !copy; });
    const auto free = std::count_if(
        m_listSceneObject.begin(), m_listSceneObject.end(),
        [&](const Ref<Object>& copy) { return copy->Name() == name && !copy->IsActiveInScene(); });
    if (free >= FewestFree) return;

    // Searched from the back, so of two pools with one name the later counts.
    const auto pool = std::find_if(m_listPools.rbegin(), m_listPools.rend(),
                                   [&](const ObjectPool& each) { return each.m_namePool == name; });
    if (pool == m_listPools.rend()) return Log::Error("There is no pool of " + name);
    Create(*pool, MadeAtOnce);
}

}  // namespace Trovenna
