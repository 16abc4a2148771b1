/*
 * Moves eight on/off factors between toggles and a saved record. The toggles are a draft: Save and
 * ResetPanel copy them into the record, and Show copies the record back, which drops whatever was
 * switched before a plain close.
 */
#include "hub/create/CreateRaceConditionsPanel.h"

namespace Trovenna {
namespace {

using Info = RaceConditionsInfo;
// Pointers to members, in the same order as the toggles. Entry 0 pairs field with the "Field"
// toggle, so a change of order in one list needs the same in the other.
constexpr bool Info::* Flags[] = {&Info::field,     &Info::distance, &Info::weather, &Info::characteristic,
                                  &Info::attribute, &Info::doping,   &Info::armor,   &Info::skin};

}  // namespace

void CreateRaceConditionsPanel::Listen() {
    SetShown(false);
    _btnClose.clicked.AddListener(this, [this] { SetShown(false); });
    _btnSelectAll.clicked.AddListener(this, [this] { SwitchAll(true); });
    _btnUnSelectAll.clicked.AddListener(this, [this] { SwitchAll(false); });
    _btnSave.clicked.AddListener(this, [this] {
        Store();
        SetShown(false);
    });
}

void CreateRaceConditionsPanel::Show() {
    // Before the first save there is no record, and the toggles stay as they are.
    if (mRaceConditionsInfo)
        for (std::size_t i = 0; i < std::size(Flags); ++i)
            toggles[i].SetOnSilently(*mRaceConditionsInfo.*Flags[i]);
    OfferSelectAll(true);
    SetShown(true);
}

void CreateRaceConditionsPanel::ResetPanel() {
    SwitchAll(true);
    Store();
}

void CreateRaceConditionsPanel::SwitchAll(bool on) {
    for (Toggle& toggle : toggles) toggle.SetOnSilently(on);
    OfferSelectAll(!on);
}

void CreateRaceConditionsPanel::OfferSelectAll(bool offered) {
    _btnSelectAll.SetShown(offered);
    _btnUnSelectAll.SetShown(!offered);
}

void CreateRaceConditionsPanel::Store() {
    Info& chosen = mRaceConditionsInfo.emplace();
    for (std::size_t i = 0; i < std::size(Flags); ++i) chosen.*Flags[i] = toggles[i].IsOn();
}

}  // namespace Trovenna
