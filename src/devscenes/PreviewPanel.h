#pragma once

#include <deque>

#include "engine/View.h"
#include "engine/controls/Button.h"
#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// The buttons of a preview scene, which the scene binds to the operations of its tools.
class PreviewPanel : public Component {
public:
    static PreviewPanel& AddTo(Object& parent, const QString& looks) {
        Object& object = parent.AddChild("Panel");
        object.Add<View>(looks);
        return object.Add<PreviewPanel>();
    }

    template <class Tool, class... Arguments>
    void Bind(const QString& button, Tool& tool, void (Tool::*operation)(Arguments...),
              Arguments... arguments) {
        m_buttons.emplace_back(this, button).clicked.AddListener(&tool, [=, &tool] {
            (tool.*operation)(arguments...);
        });
    }

    /// Two buttons: "btnPre" and "btnNext" before the name.
    template <class Tool>
    void BindSteps(const QString& name, Tool& tool, void (Tool::*step)(int)) {
        Bind("btnPre" + name, tool, step, -1);
        Bind("btnNext" + name, tool, step, 1);
    }

private:
    std::deque<Button> m_buttons;
};

}  // namespace Trovenna
