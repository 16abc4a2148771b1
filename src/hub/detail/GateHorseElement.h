#pragma once

#include "engine/controls/List.h"
#include "hub/detail/GateRunner.h"
#include "kit/race/GateElement.h"

namespace Trovenna {

struct GateRowData {
    Horse horse;  ///< without an id in a free gate

    // Of a free gate.
    bool takesTouches = false;
    bool isOffered = false;  ///< it bears the mark that invites the player
};

/// One gate of a race that has no result yet. Its list hears of a tap.
class GateHorseElement : public Cell<GateRowData> {
public:
    static bool IsSame(const GateRowData& before, const GateRowData& now) {
        return before.horse.id == now.horse.id;
    }

    void OnCreated() override {
        m_btnClick.clicked.AddListener(this, [this] { Clicked(); });
    }

    void UpdateContent(const std::shared_ptr<GateRowData>& gate) override {
        const bool isFree = gate->horse.id <= 0;
        gateElement.Init(Index() + 1, false);
        runner.Init(gate->horse, 50);
        runner.ShowCareer(&gate->horse.career);
        m_selectText.SetShown(isFree);
        m_selectBtn.SetShown(isFree && gate->isOffered);
        m_btnClick.SetInteractable(!isFree || gate->takesTouches);
    }

    GateElement gateElement{this, "gateElement"};
    GateRunner runner{this, "runner"};
    Button m_btnClick{this, "m_btnClick"};
    Control m_selectText{this, "m_selectText"};
    Control m_selectBtn{this, "m_selectBtn"};
};

}  // namespace Trovenna
