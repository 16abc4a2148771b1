/*
 * Declares the properties that carry a whole guild record with a title, and the window that
 * presents them. The record travels by value, so the window reads its own copy and not the
 * opener's. The drawing methods take the record or its career as an argument, and Shown is the
 * short way to it.
 */
#pragma once

#include "guild/entry/GuildInformationElement.h"
#include "kit/Reading.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct GuildDetailProperties : WindowProperties {
    // Both arguments are taken by value and moved into place, so a temporary record is not copied.
    // The defaults allow properties with an empty record, and explicit keeps a bare record from
    // turning into properties unnoticed.
    explicit GuildDetailProperties(GuildRecord guild = {}, QString title = {})
        : guildRecord(std::move(guild)), Title(std::move(title)) {}
    GuildRecord guildRecord;
    QString Title;
};

/// One guild: how it races, what it earns and shares, and the way in.
class GuildDetailWindow : public AWindowController<GuildDetailProperties> {
public:
    Button btnBack{this, "btnBack"};
    Text txtTitle{this, "txtTitle"};
    GuildInformationElement informationElement{this, "informationElement"};

    Text txtTotalRace{this, "txtTotalRace"};
    Text txtFirstCount{this, "txtFirstCount"};
    Text txtSecondCount{this, "txtSecondCount"};
    Text txtThirdCount{this, "txtThirdCount"};
    Text txtWinRate{this, "txtWinRate"};
    Image winProgress{this, "winProgress"};
    Text txtPlaceRate{this, "txtPlaceRate"};
    Image placeProgress{this, "placeProgress"};

    Text txtPrizeOrva{this, "txtPrizeOrva"};
    Text txtPrizeTalin{this, "txtPrizeTalin"};
    Text txtPrizeZomi{this, "txtPrizeZomi"};
    Text txtPrizeTalinOld{this, "txtPrizeTalinOld"};
    Text txtIncomeOwner{this, "txtIncomeOwner"};
    Text txtIncomeMember{this, "txtIncomeMember"};

    Control objConditionOfJoin{this, "objConditionOfJoin"};
    Text txtCondition{this, "txtCondition"};
    Button btnPutHorseToGuildFarm{this, "btnPutHorseToGuildFarm"};
    Button btnRanking{this, "btnRanking"};
    Button btnJoinGuild{this, "btnJoinGuild"};
    Button btnApplyGuild{this, "btnApplyGuild"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // The membership reading is given up here so that it does not outlast the window's time on
    // screen.
    void WhileHiding() override { m_membership.Drop(); }

private:
    // The reference points into the properties, so a callback that runs later should copy what it
    // needs instead of keeping it.
    const GuildRecord& Shown() { return Properties().guildRecord; }
    void ShowCareer(const Career& career);
    void ShowMoney(const GuildRecord& guild);
    void ShowWayIn(const GuildRecord& guild);

    Reading m_membership{this};
};

}  // namespace Trovenna
