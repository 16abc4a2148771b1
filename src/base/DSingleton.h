#pragma once

#include "engine/World.h"

namespace Trovenna {
using namespace engine;

/// The base of the managers, which all of the game reaches as `GameApp::Instance()` and so on.
///
/// There is one instance of a manager at a time. It stays when another scene is loaded, unless it is bound to
/// its scene, and a copy that a later scene brings along is removed. A manager that does work of its own in
/// OnCreated calls this OnCreated first.
template <class T>
class DSingleton : public Component {
public:
    DSingleton() {
        std::erase_if(s_copies, [](const Ref<Component>& copy) { return !copy; });
        s_copies.push_back(this);
    }

    /// None when no loaded scene has one. A manager is found even before its OnCreated has run.
    static T* Instance() {
        if (!m_Instance)
            if (T* found = FindActive()) Register(*found);
        return m_Instance.Get();
    }

    /// Set where the scene is built: the instance goes with its scene, as does one below another object.
    bool m_IsNeedDestroy = false;

    void OnCreated() override {
        T& self = static_cast<T&>(*this);
        if (m_Instance && m_Instance != &self)
            Owner().Destroy();
        else
            Register(self);
    }

private:
    static T* FindActive() {
        for (const Ref<Component>& copy : s_copies)
            if (copy && copy->Owner().IsActiveInScene())
                if (T* found = copy->Owner().template Get<T>())
                    return found;  // none while it is being constructed
        return nullptr;
    }

    static void Register(T& instance) {
        m_Instance = &instance;
        if (!instance.m_IsNeedDestroy) instance.Owner().KeepAcrossScenes();
    }

    static inline Ref<T> m_Instance;
    static inline std::vector<Ref<Component>> s_copies;  ///< so that nobody has to search the world
};

}  // namespace Trovenna
