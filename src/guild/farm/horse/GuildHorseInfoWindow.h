#pragma once

#include "guild/farm/GuildHorseSheet.h"
#include "guild/farm/horse/GuildHorseWindow.h"

namespace Trovenna {

/// A horse in a guild's farm, with all there is to know of it.
class GuildHorseInfoWindow : public GuildHorseWindow {
public:
    GuildHorseSheet horse{this, "horse"};
    Button _btnShowMyHorseInfo{this, "_btnShowMyHorseInfo"};

private:
    void AddListeners() override;
    void ShowHorse() override;
    void OnShowMyHorseInfo();
};

}  // namespace Trovenna
