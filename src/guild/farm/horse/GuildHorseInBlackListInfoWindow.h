#pragma once

#include "guild/farm/horse/GuildHorseWindow.h"
#include "kit/horse/HorseAvatarUIController.h"

namespace Trovenna {

/// A horse that the guild has shut out, as far as the blacklist knows it.
class GuildHorseInBlackListInfoWindow : public GuildHorseWindow {
public:
    HorseAvatarUIController _horseAvatarUIController{this, "_horseAvatarUIController"};
    Control objNewRecordIcon{this, "objNewRecordIcon"};
    Control objVipPassIcon{this, "objVipPassIcon"};
    Text _txtHorseName{this, "_txtHorseName"};
    Image _imgGender{this, "_imgGender"};
    Image _imgFlag{this, "_imgFlag"};
    Text _txtOwner{this, "_txtOwner"};
    Button m_btnShowOwnerInfo{this, "m_btnShowOwnerInfo"};
    Text txtBlockSince{this, "txtBlockSince"};

private:
    void AddListeners() override;
    void ShowHorse() override;
};

}  // namespace Trovenna
