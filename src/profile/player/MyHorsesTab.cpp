/*
 * Lists the player's horses, narrowed by a search text, a region and a status. Open puts a saved
 * state into both the controls and the first query, and SaveListState writes the state back to
 * GameApp after each load, so that the two together bring the list back as it was.
 */
#include "profile/player/MyHorsesTab.h"

#include "api/MainMenuApiHelper.h"

namespace Trovenna {

namespace {

// Goes by index with the options of the status drop-down, so both must change together: index 2,
// "Lending", sends "LENDING".
const QList<ParameterValue> Statuses{{}, "OWNER", "LENDING", "IN_GUILD"};

}  // namespace

MyHorsesTab::MyHorsesTab(Component* window, const QString& name) : Control(window, name) {
    status.SetOptions(QStringList{"All horses", "Owner", "Lending", "In guild"});
    btnSearch.clicked.AddListener(this, &MyHorsesTab::OnClickSearch);
    search.submitted.AddListener(this, [this](const QString&) { OnClickSearch(); });

    list.manner = Reading::Quiet;
    list.NarrowedBy(search);
    list.FilterByRegion(region);
    list.FilterBy(status, "ownStatus", Statuses);
    list.loaded.AddListener(this, &MyHorsesTab::SaveListState);
    list.From(MainMenuApiHelper::GetUserListHorse, [](const HorseDetailData& horse, int) {
        return std::make_shared<ProfileHorseItemData>(
            ProfileHorseItemData{std::make_shared<HorseDetailData>(horse)});
    });
}

void MyHorsesTab::Open(const ProfileListState& state) {
    SetShown(true);
    // Set silently, so that restoring three controls leads to the one request at the end.
    search.SetTextSilently(state.HorseSearch);
    region.SetValueSilently(state.HorseRegionIndex);
    status.SetValueSilently(state.HorseStatusIndex);

    ParameterTable query{{"limit", 50}, {"page", std::max(1, state.Page)}};
    if (!state.HorseSearch.isEmpty()) query["search"] = state.HorseSearch;
    if (region.Value() > 0) query["region"] = region.Chosen();
    if (status.Value() > 0) query["ownStatus"] = Statuses.value(status.Value());
    list.Start(query);
}

void MyHorsesTab::Close() {
    SetShown(false);
    list.Clear();
}

void MyHorsesTab::SaveListState() {
    // The search comes from the query, because the field may hold text that was not submitted.
    GameApp::Instance()->ProfileListState = {list.Page(), list.query.Value("search").ToText(), region.Value(),
                                             status.Value()};
}

}  // namespace Trovenna
