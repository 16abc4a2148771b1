/*
 * Keeps the tree of objects, the order of siblings, and the moments at which component hooks run.
 * A change of parent, activity or components leads to RefreshActivity, which runs the due hooks at
 * once or, during a build, queues the object for later. Sibling lists stay sorted by m_rank, and
 * Detach relies on that to find an object. Destroy marks a whole subtree at once and hands it to
 * the world, while FinishDestruction does the closing work on it later.
 */
#include "engine/objects/Object.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/View.h"
#include "engine/World.h"
#include "engine/controls/Control.h"
#include "engine/objects/Scene.h"

namespace engine {

namespace {
// Shared by all objects and only rising, so an object appended with a fresh rank keeps its sibling
// list sorted.
quint64 s_lastRank = 0;
}

// Add restores the former value after construction, so a constructor may itself add components to
// another object.
thread_local Object* Object::s_receiving = nullptr;

Object::Object(const QString& name, Scene& scene, Object* parent)
    : m_name(name), m_scene(&scene), m_parent(parent), m_rank(++s_lastRank) {}

Object::~Object() = default;

Object& Object::AddChild(const QString& name) {
    m_children.emplace_back(new Object(name, *m_scene, this));
    return *m_children.back();
}

Object& Object::AddChild(const QString& name, const std::function<void(Object&)>& build) {
    Object& child = AddChild(name);
    World::Current().Build([&] {
        // With the child queued first, whatever `build` adds below it finds a waiting ancestor and
        // queues nothing of its own.
        child.RefreshActivity();
        build(child);
    });
    return child;
}

std::vector<std::unique_ptr<Object>>& Object::Siblings() const {
    return m_parent ? m_parent->m_children : m_scene->m_roots;
}

// Must run before m_parent or m_scene changes, because Siblings() picks the list from them. The
// caller holds the only ownership until it puts the object into a list again.
std::unique_ptr<Object> Object::Detach() {
    auto& siblings = Siblings();
    const auto self =
        std::ranges::lower_bound(siblings, m_rank, {}, [](const auto& each) { return each->m_rank; });
    std::unique_ptr<Object> detached = std::move(*self);
    siblings.erase(self);
    return detached;
}

void Object::MoveTo(Scene& scene, Object* parent) {
    std::unique_ptr<Object> self = Detach();
    Object* const former = std::exchange(m_parent, parent);
    m_rank = ++s_lastRank;
    // The new scene and parent must both be set before Siblings() is asked again, or the object
    // would land in the wrong list.
    EnterScene(scene);
    Siblings().push_back(std::move(self));
    View::TreeChanged(*this);
    // TellChanged reaches only the new parent, so the old one is told here.
    if (former) former->changed.Dispatch();
}

void Object::SetParent(Object* parent) {
    if (parent == m_parent || IsDestroyed()) return;
    // A loop in the tree would keep every walk up the parents from ending. IsWithin counts the
    // object itself, so it can't become its own parent either.
    if (parent && parent->IsWithin(*this)) return Log::Error(m_name + " can't be moved below itself.");
    MoveTo(parent ? parent->GetScene() : *m_scene, parent);
    if (IsBelowDestroyed()) return Destroy();
    RefreshActivity();
    TellChanged();
}

bool Object::IsWithin(const Object& other) const {
    return this == &other || (m_parent && m_parent->IsWithin(other));
}

// Looks at all ancestors, since an object made below a destroyed one isn't marked itself.
bool Object::IsBelowDestroyed() const {
    return m_parent && (m_parent->IsDestroyed() || m_parent->IsBelowDestroyed());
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

// Counts living siblings only: after A and a destroyed B, C has index 1.
int Object::SiblingIndex() const {
    int index = 0;
    for (const auto& sibling : Siblings()) {
        if (sibling.get() == this) break;
        if (!sibling->IsDestroyed()) ++index;
    }
    return index;
}

// Moving D to 1 among A, destroyed B, C, D gives A, D, B, C. A negative index puts the object
// first, one beyond the end puts it last.
void Object::SetSiblingIndex(int index) {
    std::unique_ptr<Object> self = Detach();
    auto& siblings = Siblings();
    auto place = index < int(siblings.size()) ? siblings.begin() : siblings.end();
    for (int before = 0; place != siblings.end() && before < index; ++place)
        if (!(*place)->IsDestroyed()) ++before;
    // Everything from the insertion point on gets a new rank; what stands before keeps its older,
    // smaller one.
    for (place = siblings.insert(place, std::move(self)); place != siblings.end(); ++place)
        (*place)->m_rank = ++s_lastRank;
    View::TreeChanged(*this);
    TellChanged();
}

void Object::MoveLast() {
    SetSiblingIndex(int(Siblings().size()));
}

// Ranks from the root down, to be compared element by element: {3} comes before {3, 7}, and that
// before {5}.
std::vector<quint64> Object::TreeOrder() const {
    std::vector<quint64> ranks = m_parent ? m_parent->TreeOrder() : std::vector<quint64>();
    ranks.push_back(m_rank);
    return ranks;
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
    return !m_scene->m_leaving;
}

// A waiting ancestor is enough, because RunHooks covers everything below the objects it is given.
void Object::RefreshActivity() {
    World& world = World::Current();
    if (!world.IsBuilding()) return RunHooks({this});
    for (const Object* object = this; object; object = object->m_parent)
        if (object->m_awaitsHooks) return;
    m_awaitsHooks = true;
    world.m_built.push_back(this);
}

// Hooks may change the tree in any way, so these walk copies of it. Nothing is freed before the frame's end,
// and whatever a hook changes has run its own hooks when it returns.

void Object::RunHooks(const std::vector<Object*>& objects) {
    // Gathered for all objects before the first hook runs, hidden ones included, so that Switch
    // can also run disabled hooks.
    std::vector<Component*> components;
    for (Object* object : objects) {
        object->m_awaitsHooks = false;
        object->CollectComponents(components);
    }
    for (Object* object : objects)
        if (object->IsActiveInScene()) object->CreateComponents();
    for (Component* component : components) component->Switch();
}

void Object::CreateComponents() {
    // By index, because a created hook may add components and so reallocate the vector.
    for (std::size_t i = 0; i < m_components.size(); ++i) m_components[i]->Create();
    for (Object* child : Children())  // a hook may have hidden or moved any of them
        if (child->IsActiveInScene() && child->m_parent == this) child->CreateComponents();
}

void Object::CollectComponents(std::vector<Component*>& all) const {
    for (const auto& component : m_components) all.push_back(component.get());
    for (const auto& child : m_children) child->CollectComponents(all);
}

void Object::KeepAcrossScenes() {
    Scene& persistent = World::Current().scenes.Persistent();
    if (m_parent || IsDestroyed() || m_scene == &persistent) return;
    // Read before MoveTo replaces m_scene. Objects of a leaving scene count as hidden, so only
    // then can the move alone make this one active.
    const bool wasLeaving = m_scene->m_leaving;
    MoveTo(persistent, nullptr);
    if (wasLeaving) RefreshActivity();
}

void Object::Destroy() {
    if (IsDestroyed()) return;
    // Marking comes first, so references already read as none when listeners hear of the change.
    EndAll();
    World::Current().DestroyAtFrameEnd(*this);
    TellChanged();
}

void Object::DestroyChildren() {
    for (Object* child : Children()) child->Destroy();
}

// Placement, components and controls each have their own flag, which a Ref to them follows, so
// each must be ended separately.
void Object::EndAll() {
    EndReferences();
    if (m_placement) m_placement->EndReferences();
    for (const auto& component : m_components) {
        component->EndReferences();
        for (Control* control : component->m_controls) control->EndReferences();
    }
    for (const auto& child : m_children) child->EndAll();
}

// Destroyed children finish before the components of this object, from the bottom of the tree up.
void Object::FinishDestruction() {
    std::vector<Object*> children;
    for (const auto& child : m_children) children.push_back(child.get());
    for (Object* child : children)
        if (child->IsDestroyed()) child->FinishDestruction();
    for (std::size_t i = 0; i < m_components.size(); ++i) m_components[i]->Finish();
}

std::vector<Component*> Object::Components() const {
    std::vector<Component*> components;
    for (const auto& component : m_components)
        if (!component->IsDestroyed()) components.push_back(component.get());
    return components;
}

Placement& Object::GetPlacement() {
    if (!m_placement) m_placement = std::make_unique<Placement>(*this);
    return *m_placement;
}

// When two controls share a name, the later one replaces the earlier in the map.
QVariantMap Object::ControlsByName() const {
    QVariantMap controls;
    for (const auto& component : m_components)
        for (Control* control : component->Controls())
            controls.insert(control->Name(), QVariant::fromValue<QObject*>(control));
    return controls;
}

}  // namespace engine
