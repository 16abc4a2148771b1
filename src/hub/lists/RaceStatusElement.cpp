/*
 * Fills a cell with a race and decides where a tap leads. OnClick first judges by the cell's own
 * record and turns the player away if it is closed or too late; otherwise it fetches the race by
 * id and hands the answer to Enter.
 */
#include "hub/lists/RaceStatusElement.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "content/UISoundManager.h"
#include "hub/detail/WayToCourse.h"
#include "kit/Reading.h"
#include "routes/HubRoutes.h"

namespace Trovenna {

void RaceStatusElement::OnCreated() {
    btnRace.clicked.AddListener(this, &RaceStatusElement::OnClick);
}

void RaceStatusElement::UpdateContent(const std::shared_ptr<Record>& race) {
    m_data = race;
    summary.Show(*race);
    txtStatus.SetText(race->status);
}

void RaceStatusElement::OnClick() {
    if (m_data->status == RaceStatus::CLOSE || WayToCourse::IsTooLate(m_data->status, m_data->end_at))
        return WayToCourse::TellTooLate();
    MainMenuApiHelper::GetRaceById(m_data->id, Reading(this, Reading::Here).Into(Reading::Covered, Enter));
}

void RaceStatusElement::Enter(const RaceDetailData& race) {
    // The cell may be older than the answer, so the fetched status decides.
    if (race.status == RaceStatus::LIVE || race.status == RaceStatus::WAITING)
        return WayToCourse::Enter(std::make_shared<RaceDetailData>(race));
    Show<OnShowMainMenuRaceDetailWindow>({race, true, true});
    UISoundManager::Instance()->SwichMusic("Race");
}

}  // namespace Trovenna
