/*
 * Lists the open races and shows the details of the one that is tapped. The board loads on
 * creation and again at each OnReloadListRunTime signal, whose content it ignores. An answer
 * replaces all items at once, and a row passes its click on through the list's shared context,
 * which leads to ShowRace.
 */
#include "menu/RaceBoard.h"

#include "api/MainMenuApiHelper.h"
#include "base/StringUtils.h"
#include "core/Messages.h"
#include "engine/data/Record.h"
#include "routes/HubSignals.h"

namespace Trovenna {

namespace {

QString Ground(const Record& race) {
    return QString("%1 · %2 · %3 m").arg(race.course.name, race.field_type).arg(race.distance);
}

}  // namespace

void RaceBoardRow::OnCreated() {
    btnRace.clicked.AddListener(this, [this] { Clicked(); });
}

void RaceBoardRow::UpdateContent(const std::shared_ptr<Record>& race) {
    txtRace.SetText(RichText::Escape(race->name));
    txtCourse.SetText(Ground(*race));
    // Entries so far against the limit: 5 registered of 12 shows as "5/12".
    txtGates.SetText(QString("%1/%2").arg(race->registered).arg(race->max_gate));
}

void RaceBoard::OnCreated() {
    races.SharedContext().OnCellClicked = [this](int index) { ShowRace(index); };
    Signals::Get<OnReloadListRunTime>().AddListener(this, [this](const RaceStatusDetail&) { Load(); });
    Load();
}

void RaceBoard::Load() {
    // While a request runs, further calls return here and aren't queued.
    if (std::exchange(m_loading, true)) return;
    // The flag is cleared when the request ends and not in OnRaces, which returns early on a bad
    // answer.
    MainMenuApiHelper::GetRaceList(
        {{"page", 0}, {"limit", 20}, {"status", "OPEN"}},
        RequestCallback(this, &RaceBoard::OnRaces).WhenEnded([this](RequestEnd) { m_loading = false; }));
}

void RaceBoard::OnRaces(bool, int code, const QByteArray& body) {
    RaceListResponse answer;
    // On a failed or unreadable answer the board keeps the races it had.
    if (code != 200 || !TryReadRecord(body, answer)) return;
    List<RaceBoardRow>::Items items;
    for (const Record& race : answer.data.records) items.push_back(std::make_shared<Record>(race));
    races.UpdateItems(std::move(items));
}

// The index must be a position in the list's current items, as the clicked cell reports it.
void RaceBoard::ShowRace(int index) {
    const Record& race = *races.GetItems()[index];
    ShowMessage(RichText::Escape(race.name),
                QString("%1\n%2\nEntry fee %3\nPrize %4")
                    .arg(Ground(race), race.racing_class_name, StringUtils::GetNumberFormat(race.entry_fee),
                         StringUtils::GetNumberFormat(race.total_prize)));
}

}  // namespace Trovenna
