#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/List.h"
#include "kit/race/RaceSummary.h"

namespace Trovenna {

/// One race of the home panel's strip. A tap leads to its gates, or straight to the course once it is about
/// to run.
class RaceStatusElement : public Cell<Record> {
public:
    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<Record>& race) override;

private:
    void OnClick();
    static void Enter(const RaceDetailData& race);

    Button btnRace{this, "btnRace"};
    RaceSummary summary{this, "summary"};
    Text txtStatus{this, "txtStatus"};

    std::shared_ptr<Record> m_data;
};

}  // namespace Trovenna
