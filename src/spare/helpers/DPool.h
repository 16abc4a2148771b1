#pragma once

#include <vector>

#include "engine/objects/Template.h"

namespace Trovenna {
using namespace engine;

/// One kind of object that a pool keeps in store.
struct ObjectPool {
    QString m_namePool;  ///< by which copies are asked for; the template's name when empty
    Template m_poolTemplate;
    int m_total = 0;  ///< copies made at the start
};

struct PoolGroup {
    std::vector<ObjectPool> m_listPoolObject;
};

/// Copies of objects, made ahead and hidden until somebody needs one. A copy is free again once it is hidden.
class DPool : public Component {
public:
    static DPool* I() { return s_instance.Get(); }  ///< the one made last

    std::vector<ObjectPool> m_listPools;

    /// A shown copy below `parent`; none when no pool has the name.
    Object* GetFreePoolObject(const QString& name, Object* parent);
    /// Names every pool that has no name after its template.
    void GetPoolConfig();

    void OnCreated() override { s_instance = this; }
    void OnStarted() override { SpawnObjectPool(); }

private:
    void SpawnObjectPool();
    void CheckInitMorePool(const QString& name);
    void Create(const ObjectPool& pool, int count);

    std::vector<Ref<Object>> m_listSceneObject;  ///< every copy, in the order they were made

    static inline Ref<DPool> s_instance;
};

}  // namespace Trovenna
