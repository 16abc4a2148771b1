#pragma once

#include "engine/controls/DropDown.h"
#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Lets one choice of movers work at a time, each from where things stood at first.
class MoverChoice : public Component {
public:
    void Offer(const QString& name, const std::vector<Component*>& movers);  ///< of the same scene

    void OnCreated() override;

private:
    struct Start {
        Component* mover;
        Place* place;
        QVector3D position;
        QQuaternion rotation;
    };

    void Choose(int index);

    DropDown mover{this, "mover"};
    std::vector<std::vector<Component*>> m_choices;
    std::vector<Start> m_starts;
};

}  // namespace Trovenna
