#pragma once

#include <QMap>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

enum class RaceTypeTag { FREE, FREE_PRIZE, PAID, LICENSE };

/// Whether a race costs and pays anything, as a small tag. A tap explains it.
class RaceTypeTagElement : public Control {
public:
    template <class Parent>
    RaceTypeTagElement(Parent* parent, const QString& name, Need need = Required)
        : Control(parent, name, need) {
        btnShowInfo.clicked.AddListener(this, [this] { OnEnableInfoPanel(); });
    }

    Text txtRaceType{this, "txtRaceType"};
    Button btnShowInfo{this, "btnShowInfo"};

    /// A text that names no type changes nothing.
    void Init(const QString& raceType);

    /// The explanations, for all tags. The main menu fills them.
    static inline QMap<RaceTypeTag, QString> DicRaceTypeInfo;
    static void AssignDefaultValueForDicRaceTypeInfo();

    void OnScreenHidden() override;

private:
    void OnEnableInfoPanel();

    RaceTypeTag _currentRaceTypeTag = RaceTypeTag::FREE;
    static inline Ref<RaceTypeTagElement> s_explained;  ///< the tag whose bubble was opened last
};

}  // namespace Trovenna
