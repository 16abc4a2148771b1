#pragma once

#include <QString>
#include <functional>

#include "engine/World.h"

namespace engine {

/// How to make one kind of object again and again: a window, a popup, a horse.
///
///     const Template MessegerPopup{"MessegerPopup", [](Object& object) {
///         object.Add<View>("ui/popups/MessegerPopup.qml");
///         object.Add<MessegerPopupUI>().useType1 = true;
///     }};
struct Template {
    QString name;
    std::function<void(Object&)> build;

    explicit operator bool() const { return bool(build); }

    /// Makes one, named after the template, under `parent` or as a root of the active scene. Its created and
    /// enabled hooks have run when this returns; inside a build, they run when that ends.
    Object& Instantiate(Object* parent = nullptr) const {
        return parent ? parent->AddChild(name, build) : World::Current().scenes.Active().Add(name, build);
    }
};

}  // namespace engine
