#include "engine/objects/Object.h"

#include <algorithm>

#include "engine/View.h"
#include "engine/World.h"
#include "engine/controls/Control.h"
#include "engine/objects/Scene.h"

namespace engine {

thread_local Object* Object::s_receiving = nullptr;

Object::Object(const QString& name, Scene& scene, Object* parent)
    : m_name(name), m_scene(&scene), m_parent(parent) {}

Object::~Object() = default;

Object& Object::AddChild(const QString& name) {
    m_children.emplace_back(new Object(name, *m_scene, this));
    return *m_children.back();
}

Object& Object::AddChild(const QString& name, const std::function<void(Object&)>& build) {
    Object& child = AddChild(name);
    World::Current().Build([&] { build(child); });
    child.RefreshActivity();
    return child;
}

std::vector<std::unique_ptr<Object>>& Object::Siblings() const {
    return m_parent ? m_parent->m_children : m_scene->m_roots;
}

void Object::SetParent(Object* parent) {
    if (parent == m_parent) return;
    auto& old = Siblings();
    auto self =
        std::find_if(old.begin(), old.end(), [this](const auto& object) { return object.get() == this; });
    std::unique_ptr<Object> moving = std::move(*self);
    old.erase(self);
    Object* const former = std::exchange(m_parent, parent);
    if (parent) EnterScene(parent->GetScene());
    Siblings().push_back(std::move(moving));
    if (former) former->changed.Dispatch();
    RefreshActivity();
    View::TreeChanged(*this);
    TellChanged();
}

std::vector<Object*> Object::Children() const {
    std::vector<Object*> children;
    for (const auto& child : m_children)
        if (!child->IsDestroyed()) children.push_back(child.get());
    return children;
}

Object* Object::Child(int index) const {
    const std::vector<Object*> children = Children();
    return index >= 0 && index < int(children.size()) ? children[index] : nullptr;
}

Object* Object::Child(const QString& name) const {
    for (Object* child : Children())
        if (child->Name() == name) return child;
    return nullptr;
}

int Object::SiblingIndex() const {
    int index = 0;
    for (const auto& sibling : Siblings()) {
        if (sibling.get() == this) break;
        if (!sibling->IsDestroyed()) ++index;
    }
    return index;
}

void Object::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    auto self =
        std::find_if(siblings.begin(), siblings.end(), [this](const auto& o) { return o.get() == this; });
    std::unique_ptr<Object> moving = std::move(*self);
    siblings.erase(self);
    auto place = siblings.begin();
    for (int before = 0; place != siblings.end() && before < index; ++place)
        if (!(*place)->IsDestroyed()) ++before;
    siblings.insert(place, std::move(moving));
    View::TreeChanged(*this);
    TellChanged();
}

void Object::MoveLast() {
    SetSiblingIndex(int(Siblings().size()));
}

void Object::Attach(Component* component) {
    m_components.emplace_back(component);
    RefreshActivity();
    TellChanged();
}

void Object::TellChanged() {
    changed.Dispatch();
    if (m_parent) m_parent->changed.Dispatch();
}

void Object::EnterScene(Scene& scene) {
    m_scene = &scene;
    for (const auto& child : m_children) child->EnterScene(scene);
}

void Object::SetActive(bool active) {
    if (m_active == active) return;
    m_active = active;
    RefreshActivity();
    TellChanged();
}

bool Object::IsActiveInScene() const {
    for (const Object* object = this; object; object = object->m_parent)
        if (!object->IsActive()) return false;
    return true;
}

void Object::RefreshActivity() {
    if (World::Current().IsBuilding()) return;
    CreateComponents(IsActiveInScene());
    SwitchComponents();
}

// Hooks may add components and children, hide objects or destroy them, so these walk by index and look anew.

void Object::CreateComponents(bool shown) {
    if (!shown || !IsActive()) return;
    for (std::size_t i = 0; i < m_components.size(); ++i) {
        Component& component = *m_components[i];
        if (component.m_created || component.IsDestroyed()) continue;
        component.m_created = true;
        component.OnCreated();
    }
    for (std::size_t i = 0; i < m_children.size(); ++i) m_children[i]->CreateComponents(shown);
}

void Object::SwitchComponents() {
    World& world = World::Current();
    for (std::size_t i = 0; i < m_components.size(); ++i) {
        Component& component = *m_components[i];
        const bool runs = component.m_created && component.IsActive();
        if (runs == component.m_running) continue;
        component.m_running = runs;
        if (runs) {
            world.AddRunning(component);
            component.OnEnabled();
        } else {
            world.routines.StopAllOf(&component);
            component.OnDisabled();
            for (Control* control : component.m_controls) control->OnScreenHidden();
        }
    }
    for (std::size_t i = 0; i < m_children.size(); ++i) m_children[i]->SwitchComponents();
}

void Object::KeepAcrossScenes() {
    if (m_parent) return;
    World::Current().scenes.MoveToPersistent(*this);
}

void Object::Destroy() {
    if (IsDestroyed()) return;
    EndAll();
    World::Current().DestroyAtFrameEnd(*this);
    TellChanged();
}

void Object::DestroyChildren() {
    for (Object* child : Children()) child->Destroy();
}

void Object::EndAll() {
    EndReferences();
    for (const auto& component : m_components) component->EndReferences();
    for (const auto& child : m_children) child->EndAll();
}

void Object::FinishDestruction() {
    for (const auto& child : m_children) child->FinishDestruction();
    for (const auto& component : m_components) {
        if (std::exchange(component->m_running, false)) component->OnDisabled();
        if (std::exchange(component->m_created, false)) component->OnDestroyed();
    }
}

std::vector<Component*> Object::Components() const {
    std::vector<Component*> components;
    for (const auto& component : m_components)
        if (!component->IsDestroyed()) components.push_back(component.get());
    return components;
}

Placement& Object::GetPlacement() {
    if (!m_placement) m_placement = std::make_unique<Placement>();
    return *m_placement;
}

QVariantMap Object::ControlsByName() const {
    QVariantMap controls;
    for (const auto& component : m_components)
        for (Control* control : component->Controls())
            controls.insert(control->Name(), QVariant::fromValue<QObject*>(control));
    return controls;
}

}  // namespace engine
