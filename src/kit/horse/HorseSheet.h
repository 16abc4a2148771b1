#pragma once

#include "kit/Countdown.h"
#include "kit/horse/ArmorSkinUI.h"
#include "kit/horse/HorseAbilityRows.h"
#include "kit/horse/HorseCard.h"
#include "kit/horse/HorseTraits.h"
#include "kit/horse/StatElement.h"

namespace Trovenna {

/// All there is to know of one horse. A window hides the parts that it has no use for, and may write any text
/// in its own way after Init.
class HorseSheet : public HorseCard {
public:
    template <class Parent>
    HorseSheet(Parent* parent, const QString& name, Need need = Required) : HorseCard(parent, name, need) {
        Listen();
    }

    Text txtOwner{this, "txtOwner"};
    Button btnOwner{this, "btnOwner"};
    Text txtLevel{this, "txtLevel"};
    Text txtLastRaces{this, "txtLastRaces"};
    HorseTraits traits{this, "traits"};
    DictionaryArmorSkinUI armour{this, "armour"};
    DictionaryStatElement stats{this, "stats"};
    HorseAbilityRows abilities{this, "abilities"};

    Image imgEnergy{this, "imgEnergy"};         ///< a bar, in its tint
    Countdown txtEnergy{this, "txtEnergy"};     ///< "3/5", unless the window lets it count down
    Button btnAddEnergy{this, "btnAddEnergy"};  ///< hidden unless the window shows it and listens

    enum Slots { ReadOnly, Usable };  ///< whether the player may change the horse's dopings here
    void Init(const HorseDetailData& horse, Slots slots);
    /// For another than the horse's user.
    void SetOwner(int userId, const QString& name, const QString& guildTag);

private:
    void Listen();

    int m_ownerId = 0;
};

}  // namespace Trovenna
