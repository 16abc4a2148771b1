/*
 * Presents one race as a list cell, backed by a shared record that UpdateContent exchanges. The
 * accessors read that record at each call, so they follow changes made to it elsewhere. A tap
 * fetches the race through `m_opening`, whose answer opens the details.
 */
#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/List.h"
#include "kit/Countdown.h"
#include "kit/Reading.h"
#include "kit/race/RaceFactorConditions.h"
#include "kit/race/RaceSummary.h"
#include "kit/race/RaceWeather.h"

namespace Trovenna {

/// One race of a list. A tap opens its details. Its looks are a RaceListRow.
class RaceDetailElement : public Cell<Record> {
public:
    void OnCreated() override;
    // A cell that is switched off gives up its pending fetch, so the details don't open after the
    // player has moved on.
    void OnDisabled() override { m_opening.Drop(); }
    void UpdateContent(const std::shared_ptr<Record>& race) override;

    int RaceId() const { return m_data->id; }
    const QString& CurrentRaceStatus() const { return m_data->status; }
    double TotalPrize() const { return m_data->total_prize; }
    double EntryFee() const { return m_data->entry_fee; }
    int Registered() const { return m_data->registered; }
    // An author counts only with an id above 0. A race may have both an author and a guild.
    bool IsRaceCreatedByUser() const { return m_data->author.id > 0; }
    bool IsRaceCreatedByGuild() const { return m_data->guild.id > 0; }

private:
    void ShowMoney();
    void ShowStatus();
    // Called when the countdown of a waiting race ends, ahead of any word from the server.
    void TurnLive();

    void OnClickViewDetail();
    void OnShowUserInfo();

    Button btnDetail{this, "btnDetail"};
    RaceSummary summary{this, "summary"};
    Text txtCourse{this, "txtCourse"};
    Image imgRegion{this, "imgRegion"};
    Text txtEntry{this, "txtEntry"};
    Text txtPrize{this, "txtPrize"};
    RaceFactorConditions factors{this, "factors"};
    RaceWeather weather{this, "weather"};
    Control jackpot{this, "jackpot"};
    Button btnAuthor{this, "btnAuthor"};
    Button btnGuildAuthor{this, "btnGuildAuthor"};

    // One of these tells how far the race has come.
    Text txtRegistered{this, "txtRegistered"};
    // Counts down only for a waiting race; otherwise it holds a plain badge or nothing.
    Countdown txtStatus{this, "txtStatus"};
    Text txtCloseDate{this, "txtCloseDate"};
    Image gatesTaken{this, "gatesTaken"};  ///< the registration as a bar

    // Starts with a blank record, so that the accessors have something to read before the first
    // UpdateContent.
    std::shared_ptr<Record> m_data = std::make_shared<Record>();
    Reading m_opening{this, Reading::Here};
};

}  // namespace Trovenna
