#pragma once

#include <QString>
#include <QVariantMap>
#include <concepts>
#include <memory>
#include <utility>
#include <vector>

#include "engine/Signals.h"
#include "engine/objects/Component.h"

namespace engine {

class Placement;
class Scene;

/// Something in a scene: a name, a place in the tree, and components that make it what it is.
///
/// An object has its own active flag and is shown in the scene when its parents are active too. Destroying
/// takes effect at the end of the frame, but references, look-ups and counts leave the object out at once.
///
/// Any hook may make, move, show, hide or destroy any object. What is moved below a destroyed object is
/// destroyed with it, what is made there or in a scene that is being left is never shown, and a destroyed
/// object stays put.
class Object final : public Referable {
public:
    ~Object() override;

    // Building. What is built inside one Build call exists whole before the first hook of it runs.
    Object& AddChild(const QString& name);
    Object& AddChild(const QString& name, const std::function<void(Object&)>& build);
    template <std::derived_from<Component> T, class... Arguments>
    T& Add(Arguments&&... arguments);

    // The tree.
    const QString& Name() const { return m_name; }
    void SetName(const QString& name) { m_name = name; }
    Scene& GetScene() const { return *m_scene; }
    Object* Parent() const { return m_parent; }
    bool IsWithin(const Object& other) const;  ///< it is `other`, or stands below it
    void SetParent(Object* parent);            ///< none makes it a root of its scene; its placement is kept
    std::vector<Object*> Children() const;
    int ChildCount() const { return int(Children().size()); }
    Object* Child(int index) const;  ///< none beyond the last one
    Object* Child(const QString& name) const;
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void MoveFirst() { SetSiblingIndex(0); }
    void MoveLast();
    /// Sorts objects of one scene as a walk through the tree would meet them, without that walk.
    std::vector<quint64> TreeOrder() const;

    // Activity.
    void SetActive(bool active);
    bool IsActive() const { return m_active && !IsDestroyed(); }  ///< its own flag
    bool IsActiveInScene() const;

    // Life.
    void Destroy();
    void DestroyChildren();
    void KeepAcrossScenes();  ///< a root object only: loading another scene leaves it alone

    // Components. Look-ups find hidden objects too.
    template <class T>
    T* Get() const;
    /// This object first, then in depth order.
    template <class T>
    T* GetInChildren() const;
    template <class T>
    std::vector<T*> GetAllInChildren() const;
    /// This object first.
    template <class T>
    T* GetInParents() const;
    std::vector<Component*> Components() const;

    /// Where the object stands on the screen and how it is drawn: what transitions move and fade.
    Placement& GetPlacement();

    /// All controls of all components by name, for the views.
    QVariantMap ControlsByName() const;

    // For the controls that show objects.
    Signal<> changed;          ///< it or a child was shown, hidden, moved, destroyed or given a component
    Signal<> controlsChanged;  ///< before a frame is drawn: it has other controls than before

private:
    friend class Component;
    friend class Scene;
    friend class Scenes;
    friend class World;

    Object(const QString& name, Scene& scene, Object* parent);

    std::vector<std::unique_ptr<Object>>& Siblings() const;
    std::unique_ptr<Object> Detach();
    void Attach(Component* component);
    void TellChanged();
    void MoveTo(Scene& scene, Object* parent);
    void EnterScene(Scene& scene);
    bool IsBelowDestroyed() const;
    /// Runs the created, enabled and disabled hooks that are due, or has the build do it.
    void RefreshActivity();
    static void RunHooks(const std::vector<Object*>& objects);
    void CreateComponents();
    void CollectComponents(std::vector<Component*>& all) const;  ///< of all below it too
    void EndAll();
    void FinishDestruction();

    static thread_local Object* s_receiving;  ///< the object that a component is being made for

    QString m_name;
    Scene* m_scene;
    Object* m_parent;
    std::vector<std::unique_ptr<Object>> m_children;
    std::vector<std::unique_ptr<Component>> m_components;
    std::unique_ptr<Placement> m_placement;
    quint64 m_rank;  ///< rises from sibling to sibling
    bool m_active = true;
    bool m_awaitsHooks = false;  ///< until the build under way ends
};

/// Keeps the empty hooks of Component for what happens every frame.
template <class T>
concept IdleComponent = requires {
    { &T::OnUpdate } -> std::same_as<void (Component::*)()>;
    { &T::OnLateUpdate } -> std::same_as<void (Component::*)()>;
    { &T::OnFixedStep } -> std::same_as<void (Component::*)()>;
};

template <std::derived_from<Component> T, class... Arguments>
T& Object::Add(Arguments&&... arguments) {
    Object* const outer = std::exchange(s_receiving, this);
    T* const component = new T(std::forward<Arguments>(arguments)...);
    s_receiving = outer;
    static_cast<Component*>(component)->m_idle = IdleComponent<T>;
    Attach(component);
    return *component;
}

template <class T>
T* Object::Get() const {
    for (const auto& component : m_components)
        if (auto* found = dynamic_cast<T*>(component.get()); found && !component->IsDestroyed()) return found;
    return nullptr;
}

template <class T>
T* Object::GetInChildren() const {
    if (T* own = Get<T>()) return own;
    for (Object* child : Children())
        if (T* found = child->GetInChildren<T>()) return found;
    return nullptr;
}

template <class T>
std::vector<T*> Object::GetAllInChildren() const {
    std::vector<T*> all;
    for (const auto& component : m_components)
        if (auto* found = dynamic_cast<T*>(component.get()); found && !component->IsDestroyed())
            all.push_back(found);
    for (Object* child : Children()) {
        const std::vector<T*> below = child->GetAllInChildren<T>();
        all.insert(all.end(), below.begin(), below.end());
    }
    return all;
}

template <class T>
T* Object::GetInParents() const {
    for (const Object* object = this; object; object = object->Parent())
        if (T* found = object->Get<T>()) return found;
    return nullptr;
}

}  // namespace engine
