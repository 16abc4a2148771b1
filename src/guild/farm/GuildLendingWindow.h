/*
 * Declares a window whose controls form two groups, one to offer a horse and one to borrow it,
 * beside a common display of the horse, its renter and the profit shares. What it shows is read
 * through Shown() from the properties. Its own state is just the chosen price config and the
 * toggle group handed to the duration rows.
 */
#pragma once

#include "engine/controls/Rows.h"
#include "farm/lending/DurationInputs.h"
#include "farm/lending/LendingDurationElement.h"
#include "guild/farm/GuildFarmProperties.h"
#include "guild/farm/GuildHorseSheet.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Where a guild's horse is offered for some durations, and where a member borrows it for one of them.
class GuildLendingWindow : public AWindowController<GuildLendingWindowProperties> {
public:
    Button btnBack{this, "btnBack"};
    Text txtLendingStatus{this, "txtLendingStatus"};
    Text txtGuildName{this, "txtGuildName"};
    GuildHorseSheet horse{this, "horse"};

    Text txtRenterName{this, "txtRenterName"};
    Text txtStartAt{this, "txtStartAt"};
    Text txtEndAt{this, "txtEndAt"};
    Text txtProfitGuild{this, "txtProfitGuild"};
    Text txtProfitOwner{this, "txtProfitOwner"};
    Text txtProfitRenter{this, "txtProfitRenter"};

    // To offer it.
    DurationInputs objInputDuration{this, "objInputDuration"};
    Text txtWarning{this, "txtWarning"};
    Button btnConfirm{this, "btnConfirm"};

    // To borrow it.
    Rows<LendingDurationElementInGuild> objDurationParent{this, "objDurationParent"};
    Button btnBorrow{this, "btnBorrow"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    // Gives a reference into the properties, not a copy, so code that wants to alter the horse has
    // to copy it first.
    const GuildHorseDetailData& Shown() const { return Properties().GuildHorseDetailData; }

    void ResetToDefault();
    void ShowHorse();
    void ShowAction();
    void OnDurationChange(const PriceConfig& config);
    void OnClickConfirm();
    void OnClickBorrow();
    void ReturnToHorse();

    ToggleGroup m_durations;
    // Empty until a duration is picked, and again after each reset.
    std::optional<PriceConfig> _priceConfigSelected;
};

}  // namespace Trovenna
