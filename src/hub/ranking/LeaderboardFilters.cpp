/*
 * Turns switches and dropdowns into keys and values for a query. The constructor pairs the filter
 * controls with the traits from TraitOf, and SetUp connects them: a switched-on trait or a new
 * choice goes out through changed with its value, a switched-off one with none. The Default switch
 * resets the traits and sends cleared instead.
 */
#include "hub/ranking/LeaderboardFilters.h"

namespace Trovenna {

struct LeaderboardFilters::Trait {
    QString key;
    QStringList labels;
    int firstId = 0;      ///< the labels stand for the ids from here on,
    QStringList codes{};  ///< or for these

    // Distance has no codes and starts at 4, so position 1 gives the id 5; Characteristic has
    // codes, so position 3 gives HATE_TO_LOSE.
    ParameterValue ValueAt(int position) const {
        return codes.isEmpty() ? ParameterValue(firstId + position) : ParameterValue(codes.value(position));
    }
};

LeaderboardFilters::Trait LeaderboardFilters::TraitOf(FilterType type) {
    switch (type) {
        case FilterType::Bloodline:
            return {"bloodlineId",
                    {"Dawn", "Ember", "Willow", "Marsh", "Harvest", "Mist", "Snow", "Heather", "Sand",
                     "Night", "Cherry", "Silver"},
                    1};
        case FilterType::Distance:
            return {"distanceId", {"SHORT", "MEDIUM", "LONG"}, 4};
        case FilterType::Characteristic:
            return {"characteristic",
                    {"Patience", "Calm", "Excited", "Hate to lose", "Whimp", "Obedient"},
                    0,
                    {"PATIENCE", "CALM", "EXCITED", "HATE_TO_LOSE", "WHIMP", "OBEDIENT"}};
        case FilterType::Runtype:
            return {"runTypeId", {"Front runner", "Stalker", "Closer", "Deep closer"}, 1};
        case FilterType::Field:
            return {"fieldId", {"TURF", "DIRT"}, 7};
        case FilterType::Default:
            break;
    }
    return {};
}

LeaderboardFilters::LeaderboardFilters(Component* window, const QString& name) : Control(window, name) {
    int type = int(FilterType::Bloodline);
    // The array must keep the order of FilterType from Bloodline to Field, because the type simply
    // counts up beside it.
    for (FilterCustom& filter : filters) SetUp(filter, TraitOf(FilterType(type++)));
    none.changed.AddListener(this, [this](bool on) {
        if (!on) return;
        // The reset is silent, so listeners get one cleared signal and no change for each trait.
        ResetEntireFilterCustoms();
        cleared.Dispatch();
    });
}

void LeaderboardFilters::SetUp(FilterCustom& filter, const Trait& trait) {
    filter.dropdown.SetOptions(trait.labels);
    // The trait is copied into the listeners because the constructor passes a temporary.
    filter.dropdown.changed.AddListener(
        this, [this, trait](int position) { changed.Dispatch(trait.key, trait.ValueAt(position)); });
    filter.tonggle.changed.AddListener(this, [this, trait, &filter](bool on) {
        none.SetOnSilently(false);
        filter.dropdown.SetInteractable(on);
        // The choice goes back to the first label, so that the value sent below is the one shown.
        if (on) filter.dropdown.SetValueSilently(0);
        changed.Dispatch(trait.key, on ? trait.ValueAt(0) : ParameterValue());
    });
}

bool LeaderboardFilters::IsAnyOn() const {
    return std::ranges::any_of(filters, [](const FilterCustom& filter) { return filter.tonggle.IsOn(); });
}

void LeaderboardFilters::ResetEntireFilterCustoms() {
    none.SetOnSilently(true);
    for (FilterCustom& filter : filters) {
        filter.tonggle.SetOnSilently(false);
        filter.dropdown.SetInteractable(false);
    }
}

}  // namespace Trovenna
