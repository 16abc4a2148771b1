/*
 * Shows a trait as a sprite or a colour and keeps the words for it, so that a later tap can open
 * the tooltip without the horse's record.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"

namespace Trovenna {
using namespace engine;

// The values index the titles in GetTitle, so both must keep the same order: FIELD_TYPE is 4 and
// gives "Ability Field Type".
enum class HorseAbilityIconKind { BLOODLINE, RUN_TYPE, CHARACTERISTIC, COLOR, FIELD_TYPE, DISTANCE };

/// One trait of a horse as an icon. A tap names it.
class HorseAbilityIcon : public Control {
public:
    template <class Parent>
    HorseAbilityIcon(Parent* parent, const QString& name, Need need = Required)
        : Control(parent, name, need) {
        _btnShowDetail.clicked.AddListener(this, [this] { OnShowAbilityDetail(); });
    }

    Image _imgIcon{this, "_imgIcon"};
    Button _btnShowDetail{this, "_btnShowDetail"};

    void Init(const Sprite& spriteIcon, const QString& info, HorseAbilityIconKind kind);
    void Init(const QColor& newColor, const QString& info);  ///< the coat
    void OnShowAbilityDetail();

    static QString GetTitle(HorseAbilityIconKind kind);

private:
    void Explain(const QString& info, HorseAbilityIconKind kind);

    // Kept as given; upper-cased and escaped only when shown.
    QString _abilityInfo;
    QString _title;
};

}  // namespace Trovenna
