/*
 * Ties a paged list of the player's farm horses to its sort, status, region and name controls, and
 * opens the window for bringing in another horse. The list fetches through the request handed to
 * From, and the controls act on its query.
 */
#include "guild/farm/GuildMyHorseWindow.h"

#include "guild/GuildController.h"
#include "kit/Navigation.h"
#include "ui/ScreenIds.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

void GuildMyHorseWindow::AddListeners() {
    horses.From(
        [](const ParameterTable& query, const CallbackFor<GuildFarmMyHorseResponse>& answer) {
            GuildController::Instance()->GetMyHorse(query, answer);
        },
        [](const GuildFarmMyHorseRecord& record, int) { return GuildHorseFarmElement::ItemFor(record); });
    horses.manner = Reading::Quiet;

    // Options and values pair up by place, so both lists need the same length and order: "Name
    // ASC" is third, and so is "name-asc".
    Offer(_dropdownSort, {"Join Farm Newest", "Join Farm Oldest", "Name ASC", "Name DESC"}, "sort",
          {"in_farm_date-desc", "in_farm_date-asc", "name-asc", "name-desc"});
    Offer(_dropdownFilterByStatus, {"All", "In Farm", "Guild Farm", "On Market", "Renting"}, "status",
          {ParameterValue(), "IN_FARM", "GUILD_FARM", "ON_MARKET", "RENTING"});
    horses.FilterByRegion(_dropdownRegion, PagedListBase::SamePage);

    _btnSearch.clicked.AddListener(
        this, [this] { horses.AskForSearch("Search", "Horse name or token id", &_searchName); });
    _btnPutHorseToFarm.clicked.AddListener(this, &GuildMyHorseWindow::OnButtonPutHorseToFarmClicked);
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildMyHorseWindow); });
}

/// A choice keeps the page.
void GuildMyHorseWindow::Offer(DropDown& choice, const QStringList& options, const QString& key,
                               const QList<ParameterValue>& values) {
    choice.SetOptions(options);
    horses.FilterBy(choice, key, values, PagedListBase::SamePage);
}

void GuildMyHorseWindow::OnPropertiesSet() {
    // Undoes a lock that a tap on this button may have left from an earlier showing.
    _btnPutHorseToFarm.SetInteractable(true);
    // Coming back leaves the player's filters alone; only a fresh opening goes on to reset the
    // region and the query.
    if (IsBack()) return horses.Reload();
    _dropdownSort.SetTitle("Sort by");
    _dropdownFilterByStatus.SetTitle("Status");
    // Set silently, so that the region filter doesn't ask for a page just before Start does.
    _dropdownRegion.SetValueSilently(0);
    horses.Start({{"limit", 10}, {"page", 1}});
}

void GuildMyHorseWindow::OnButtonPutHorseToFarmClicked() {
    const auto unlock = [this] { _btnPutHorseToFarm.SetInteractable(true); };
    // Watch() is called at the tap, not when the answer comes. If the player has moved on by then,
    // the button is unlocked but no window opens.
    const auto open = [=, isHere = ScreenMoves::Watch()](const HorseDetailListData& firstPage) {
        unlock();
        if (!isHere()) return;
        OpenMenuWindow(ScreenIds::GuildRegisterHorseToGuildWindow,
                       std::make_shared<GuildRegisterHorseToGuildWindowProperties>(
                           firstPage, GuildPutHorseStatus::PutHorseToFarm));
    };
    // Locked while the request runs, so a second tap can't send another; both callbacks passed
    // below unlock it.
    _btnPutHorseToFarm.SetInteractable(false);
    GuildController::Instance()->GetGuildHorseAvailable({{"limit", 10}, {"page", 1}}, {this, open},
                                                        {this, unlock});
}

}  // namespace Trovenna
