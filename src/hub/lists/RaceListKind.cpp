/*
 * Writes the title, the status and the first query of a chosen race list into GameApp, where the
 * list window picks them up.
 */
#include "hub/lists/RaceListKind.h"

#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "kit/GameConstant.h"

namespace Trovenna {

namespace {

struct Kind {
    const char* title;
    QLatin1String status;
    const char* sort;
};

// Indexed by RaceListKind, so the order has to match that enum. A null sort leaves the key out of
// the query.
constexpr Kind Kinds[] = {
    {GameConstant::OPEN_RACE, RaceStatus::OPEN, nullptr},
    {GameConstant::SCHEDULE_RACE, RaceStatus::SCHEDULE, "your_race_status-asc"},
    {GameConstant::RESULT_RACE, RaceStatus::RESULT, "close_at-desc"},
    {GameConstant::YOUR_RACE, {}, "your_race_status-asc"},
};

}  // namespace

void ChooseRaceList(RaceListKind kind) {
    const Kind& list = Kinds[int(kind)];
    GameApp& app = *GameApp::Instance();
    app.TitleStatus = list.title;
    app.RACESTATUS = list.status;

    app.Param.Clear();
    if (kind == RaceListKind::Mine) app.Param["myHorse"] = true;
    app.Param["limit"] = 10;
    app.Param["page"] = 0;
    // The player's own list carries `myHorse` instead of a status.
    if (kind != RaceListKind::Mine) app.Param["status"] = list.status;
    if (list.sort) app.Param["sort"] = list.sort;
}

bool IsChosen(RaceListKind kind) {
    // The title is what identifies a list, so no two kinds may share one.
    return GameApp::Instance()->TitleStatus == Kinds[int(kind)].title;
}

}  // namespace Trovenna
