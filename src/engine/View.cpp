/*
 * Forwards a view's hooks and changes in the object tree to the current world's host, and does
 * nothing when none is set. A World must exist either way, since the host is looked up through it.
 */
#include "engine/View.h"

#include "engine/World.h"

namespace engine {

void View::OnEnabled() {
    if (ViewHost* host = World::Current().views) host->Show(*this);
}

void View::Prepare() {
    if (ViewHost* host = World::Current().views) host->Prepare(*this);
}

void View::OnDisabled() {
    if (ViewHost* host = World::Current().views) host->Hide(*this);
}

void View::OnDestroyed() {
    if (ViewHost* host = World::Current().views) host->Remove(*this);
}

void View::TreeChanged(Object& object) {
    if (ViewHost* host = World::Current().views) host->Reorder(object);
}

void View::ControlsChanged(Object& object) {
    if (ViewHost* host = World::Current().views) host->Refresh(object);
}

}  // namespace engine
