/*
 * Keeps the class buttons, the free-race switch and the search in step with the query of a paged
 * race list. What the player chooses becomes a filter in the query, while Reset goes the other way
 * and sets the controls from a given query. Controls are set silently whenever the query leads, so
 * that their listeners don't filter again.
 */
#include "hub/lists/RaceBrowser.h"

#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/Navigation.h"
#include "kit/race/RaceRow.h"
#include "realtime/WebSocketComponent.h"
#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

namespace {

// These texts are the values of `raceClass` in the query: Class_3 gives "Class 3" and All gives an
// empty text. Reset looks them up by the same function, so both directions agree.
QString NameOf(FilterClassType racingClass) {
    if (racingClass == FilterClassType::All) return {};
    return racingClass == FilterClassType::FreeStyle ? "FreeStyle"
                                                     : QString("Class %1").arg(int(racingClass));
}

// The order has to match FilterClassType, as a button's index is cast to it: All is 0, the classes
// are 1 to 7 and FreeStyle is 8.
std::vector<DropDown::Option> ClassButtons() {
    std::vector<DropDown::Option> buttons{{"All", {}}};
    for (int number = 1; number <= int(FilterClassType::Class_7); ++number)
        buttons.push_back(
            {QString::number(number), Sprite::FromAsset(QString("icons/class/Class_%1.png").arg(number))});
    buttons.push_back({NameOf(FilterClassType::FreeStyle), {}});
    return buttons;
}

}  // namespace

RaceBrowser::RaceBrowser(Component* window, const QString& name, Endpoint endpoint)
    : PagedList(window, name, {.cellSize = 118, .spacing = 10}) {
    From(std::move(endpoint), RaceRow::FromPage);

    classes.SetOptions(ClassButtons());
    classes.changed.AddListener(this, [this](int index) {
        // Dispatched first, so that a listener can still change the query before ShowClass
        // filters.
        classChosen.Dispatch();
        ShowClass(FilterClassType(index));
    });
    freeRace.changed.AddListener(this,
                                 [this](bool on) { Filter("freeRace", on, query.Value("page").ToInt()); });
    NarrowedBy(classes, freeRace);
    connect(this, &PagedListBase::stateChanged, this, [this] { ShowSearch(); });
    btnSearch.clicked.AddListener(this, [this] {
        OpenPopup(ScreenIds::SearchRacePopup,
                  std::make_shared<SearchRacePopupProperties>(query.Value("search").ToText()));
    });
}

void RaceBrowser::SearchOn(Signal<QString>& searched) {
    searched.AddListener(this, [this](const QString& name) {
        if (Owner()->IsActive()) Filter("search", name);
    });
}

void RaceBrowser::Reset(const ParameterTable& firstQuery) {
    Clear();
    query = firstQuery;
    const QString chosen = query.Value("raceClass").ToText();
    // Searches downwards from FreeStyle: "Class 3" stops at 3, and a text that no class has ends
    // at 0, which is All.
    int racingClass = int(FilterClassType::FreeStyle);
    while (racingClass > 0 && NameOf(FilterClassType(racingClass)) != chosen) --racingClass;
    classes.SetValueSilently(racingClass);
    freeRace.SetOnSilently(query.Value("freeRace").ToBool());
    Signals::Get<SetInputFileSignal>().Dispatch(query.Value("search").ToText());
}

void RaceBrowser::ShowSearch() {
    // Escaped last, so that markup typed into the search is shown as plain text.
    txtSearch.SetText(RichText::Escape(StringUtils::GetStringName(query.Value("search").ToText(), 14)));
}

void RaceBrowser::ShowClass(FilterClassType racingClass) {
    // Windows call this as well as the buttons, so the button is set here too, silently because
    // its listener leads back to this method.
    classes.SetValueSilently(int(racingClass));
    Filter("raceClass", NameOf(racingClass));
}

void RaceBrowser::GoBackMenu() {
    ReturnHomeAndRefresh();
    WebSocketComponent::Instance()->OnCloseRace();
    GameApp::Instance()->LoadUserResource(true);
}

}  // namespace Trovenna
