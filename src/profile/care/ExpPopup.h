/*
 * Holds what the level-up popup shows and the controls that show it. The level and experience come
 * from a horse's record through Take, at the start and after each reading; the fee comes
 * separately.
 */
#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/Action.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ExpPopupProperties : WindowProperties {
    ExpPopupProperties() = default;
    // The namespace is needed: inside the struct, Level is the member below.
    ExpPopupProperties(int horseId, const Trovenna::Level& level, double fee)
        : HorseId(horseId), LevelUpCost(fee) {
        Take(level);
    }
    // Leaves LevelUpCost and HorseId alone, so the old fee stands until a new one is read.
    void Take(const Trovenna::Level& level) {
        Level = level.level;
        ExpNeedToLevelUp = level.exp_to_level_up;
        CurrentExp = level.total_exp;
        CanLevelUp = level.can_level_up;
    }

    int Level = 0;
    int ExpNeedToLevelUp = 0;
    int CurrentExp = 0;
    // Answers for a horse with another id are passed over.
    int HorseId = 0;
    double LevelUpCost = 0;
    bool CanLevelUp = false;
};

/// How far a horse is from its next level, and the way to buy it.
class ExpPopup : public AWindowController<ExpPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void AskToLevelUp();

    Text m_textLevel{this, "m_textLevel"};
    Text m_textNextLevel{this, "m_textNextLevel"};
    Text m_textCurrentExp{this, "m_textCurrentExp"};
    Text m_textNote{this, "m_textNote"};
    Text m_txtEHtcCost{this, "m_txtEHtcCost"};
    Image m_imageFill{this, "m_imageFill"};
    Button m_btnLevelUp{this, "m_btnLevelUp"};
    Button m_btnCancel{this, "m_btnCancel"};

    Action m_levelUp{this};
};

}  // namespace Trovenna
