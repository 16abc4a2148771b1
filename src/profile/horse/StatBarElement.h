#pragma once

#include <optional>

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// A point was added to a stat or taken back.
struct UpdateStatPointAvailble : Signal<> {};

/// One stat, with the points that the player is about to add to it.
class StatBarElement : public Control {
public:
    template <class Parent>
    StatBarElement(Parent* parent, const QString& name) : Control(parent, name) {
        m_btnAdd.clicked.AddListener(this, &StatBarElement::AddPoint);
        m_btnRemove.clicked.AddListener(this, &StatBarElement::RemovePoint);
    }

    void Init(const HorseStats& stat, int usingPoint = 0);
    void SetRanks(const StatType& table);  ///< without them the label stays as it was filled
    /// A `warning` runs in place of every change.
    void SetReaminPoint(int remainPoint, const Callback<>& warning);
    void InitDopingUI(const std::optional<BoostEquippedData>& doping);

    void AddPoint();
    void RemovePoint();
    int UsingPoint() const { return m_usingPoint; }
    std::optional<PointUpdate> UsePoint() const;

private:
    int CurrentPoint() const { return m_stat.current_value + m_usingPoint; }
    void Use(int points);
    void ShowUse();
    void ShowRank();

    Text m_textName{this, "m_textName"};
    Text m_textPoint{this, "m_textPoint"};
    Text m_textLevel{this, "m_textLevel"};
    Image m_imgStatAmount{this, "m_imgStatAmount"};
    Image m_imgAddStatAmount{this, "m_imgAddStatAmount"};
    Image iconUseDoping{this, "iconUseDoping"};
    Button m_btnAdd{this, "m_btnAdd"};
    Button m_btnRemove{this, "m_btnRemove"};

    std::optional<StatType> m_statType;
    HorseStats m_stat;
    int m_usingPoint = 0;
    int m_remainPoint = 0;
    Callback<> m_warningHorseInsideSchedulingRaceCallback;
};

}  // namespace Trovenna
