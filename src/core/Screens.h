#pragma once

#include <vector>

#include "engine/objects/Template.h"

namespace Trovenna {
using namespace engine;

/// What a room offers to the game. Each room tells its own in one file, such as race/RaceScreens.cpp.
struct Screens {
    /// Builds a scene; `all` is what all rooms offer together.
    using Builder = void (*)(Scene& scene, const Screens& all);

    std::vector<Template> managers;     ///< root objects of the first scene, which outlive it
    std::vector<Template> popups;       ///< the window manager opens them by id
    std::vector<Template> menuScreens;  ///< windows and panels of the main menu's frame
    std::vector<Template> menuObjects;  ///< root objects of the main menu's scene
    std::vector<std::pair<QString, Builder>> scenes;

    Screens& operator+=(const Screens& more);

    /// For a scene that the game starts in: the managers, and the window manager with the popups.
    void AddManagersTo(Scene& scene) const;
};

/// A root object that is named after its only component.
template <class T>
Template Manager(const QString& name) {
    return {name, [](Object& object) { object.Add<T>(); }};
}

}  // namespace Trovenna
