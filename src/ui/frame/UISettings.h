#pragma once

#include <QStringList>
#include <vector>

#include "engine/objects/Template.h"
#include "ui/frame/UIFrame.h"

namespace Trovenna {

/// Which screens a frame has.
struct UISettings {
    Template templateUI;
    std::vector<Template> screensToRegister;
    bool deactivateScreenGOs = true;  ///< screens start hidden

    /// Makes the frame with one of each screen, under `parent` or as a root of the active scene. A screen's
    /// id is the name of its template.
    UIFrame& CreateUIInstance(Object* parent = nullptr) const;
    QStringList ScreenIDs() const;
};

}  // namespace Trovenna
