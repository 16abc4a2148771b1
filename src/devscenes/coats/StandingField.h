#pragma once

#include "race/scene/GameController.h"

namespace Trovenna {

/// A race that never begins: it only makes its horses, each in another coat, and asks no server.
class StandingField : public GameController {
public:
    explicit StandingField(Object& stageObject) : m_stage(stageObject) {}

    void OnCreated() override;
    void OnStarted() override {}
    void OnUpdate() override {}
    void OnDestroyed() override {}

private:
    Object& m_stage;
};

}  // namespace Trovenna
