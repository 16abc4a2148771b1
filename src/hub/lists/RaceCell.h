#pragma once

#include "api/records/RaceRecords.h"
#include "engine/World.h"
#include "engine/controls/List.h"

namespace Trovenna {
using namespace engine;

/// A cell that leads to its race. A list may move under the player's finger: what was pressed opens, or
/// nothing.
class RaceCell : public Cell<Record> {
public:
    void UpdateContent(const std::shared_ptr<Record>& race) override { m_data = race; }
    void OnUpdate() override {
        if (World::Current().input.TouchCount() == 0) m_pressable = m_data->id;
    }

protected:
    bool IsPressed() const { return m_pressable == m_data->id; }

    std::shared_ptr<Record> m_data = std::make_shared<Record>();

private:
    int m_pressable = 0;  ///< the race that was here when the finger came down
};

}  // namespace Trovenna
