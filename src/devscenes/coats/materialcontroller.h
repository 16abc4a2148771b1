#pragma once

#include "engine/World.h"
#include "engine/stage/MeshRenderer.h"

namespace Trovenna {
using namespace engine;

/// Shows ten materials in turn on a part of its own object, and leads between "Model" and "Test".
class materialcontroller : public Component {
public:
    MeshRenderer* renderer = nullptr;
    QList<Material> horserMaterial;  ///< at least ten

    void ChangeMaterial() {
        if (!renderer || horserMaterial.size() < Shown) return;
        if (a == Shown) a = 0;
        renderer->SetMaterials({horserMaterial[a++]});
    }
    void changeScenes() { World::Current().scenes.Load("Test"); }
    void changeScenes1() { World::Current().scenes.Load("Model"); }

private:
    static constexpr int Shown = 10;

    int a = 1;  ///< the next one
};

}  // namespace Trovenna
