#pragma once

#include "guild/farm/GuildFarmProperties.h"
#include "guild/farm/horse/GuildHorseButtons.h"
#include "guild/farm/horse/GuildHorseFigures.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// What the two windows about one horse of a guild have in common: its place in the guild, and all that can
/// be done with it. Whatever happens to the horse is written into the properties' record, and the window is
/// drawn from that.
class GuildHorseWindow : public AWindowController<GuildHorseInfoWindowProperties> {
public:
    Button _btnBack{this, "_btnBack"};
    Text txtLendingStatus{this, "txtLendingStatus"};
    Text _txtGuildTagAndName{this, "_txtGuildTagAndName"};
    Text _txtTokenId{this, "_txtTokenId"};
    GuildHorseRental rental{this, "rental"};
    GuildHorseRevenue revenue{this, "revenue"};
    GuildHorseCareer career{this, "career"};
    GuildHorseButtons buttons{this, "buttons"};
    Button btnCancel{this, "btnCancel"};  ///< takes the horse off the blacklist

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

    GuildHorseDetailData& Shown() const { return Properties().guildHorseDetailData; }
    virtual void ShowHorse() = 0;

private:
    void AddActions();
    void Init();
    void GetDataAndRefreshUI();

    void UpdateUIAfterCancel();
    void UpdateUIAfterLeavingGuild();
    void UpdateUIAfterWithDrawToWallet();
    void Close();

    bool m_hasJustLeftGuild = false;  ///< its managers may still shut it out
};

}  // namespace Trovenna
