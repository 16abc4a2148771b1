#include "farm/special/SpecialRaceEventView.h"

#include "api/MainMenuApiHelper.h"
#include "api/records/TournamentRecords.h"
#include "core/GameApp.h"

namespace Trovenna {

SpecialRaceEventView::SpecialRaceEventView(Control* content, const QString& name) : Control(content, name) {
    _sortEvent.SetOptions(QStringList{"Newest first", "Oldest first"});
    list.FilterBy(_sortEvent, "sort", {"id-desc", "id-asc"});
    list.manner = Reading::Quiet;
    list.From(MainMenuApiHelper::GetEventList, [](const SpecialRaceEventHistoryRecord& event, int place) {
        return std::make_shared<SpecialRaceEventListItemData>(
            std::make_shared<SpecialRaceEventHistoryRecord>(event), SpecialRaceScreen::EVENT, place + 1);
    });
    list.WhenTapped([this](const auto& item) {
        SpecialRaceEventDetailElement::CurrentEventId = item->Record->id;
        eventChosen.Dispatch();
    });
}

void SpecialRaceEventView::OpenEventView() {
    _sortEvent.SetValueSilently(0);
    list.Start({{"limit", 20}, {"page", 1}, {"sort", "id-desc"}});
}

void SpecialRaceEventView::Close() {
    SetShown(false);
    list.Clear();
}

}  // namespace Trovenna
