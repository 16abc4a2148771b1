/*
 * Gathers what the rooms offer into one set of lists, then adds the managers and a window manager
 * holding the popups to a starting scene.
 */
#include "core/Screens.h"

#include "ui/Templates.h"

namespace Trovenna {

// Entries keep their order and duplicates stay, as nothing is compared.
Screens& Screens::operator+=(const Screens& more) {
    const auto append = [](auto& list, const auto& rest) {
        list.insert(list.end(), rest.begin(), rest.end());
    };
    append(managers, more.managers);
    append(popups, more.popups);
    append(menuScreens, more.menuScreens);
    append(menuObjects, more.menuObjects);
    append(scenes, more.scenes);
    return *this;
}

void Screens::AddManagersTo(Scene& scene) const {
    for (const Template& manager : managers) scene.Add(manager.name, manager.build);
    const Template windows = Templates::WindowManager(popups);
    scene.Add(windows.name, windows.build);
}

}  // namespace Trovenna
