/*
 * Shows a farm horse in full and lets its owner go on to the horse's own profile. The base window
 * redraws through ShowHorse, while the profile hands its record back through a callback that
 * updates the shared properties.
 */
#include "guild/farm/horse/GuildHorseInfoWindow.h"

#include "kit/Navigation.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void GuildHorseInfoWindow::AddListeners() {
    GuildHorseWindow::AddListeners();
    _btnShowMyHorseInfo.clicked.AddListener(this, &GuildHorseInfoWindow::OnShowMyHorseInfo);
}

void GuildHorseInfoWindow::ShowHorse() {
    horse.Init(Shown().horse, Shown().lending_info.owner);
    horse.abilities.Init(Shown().horse, true, HorseAbilityRows::AsTheServerHasThem);
    _btnShowMyHorseInfo.SetShown(Shown().lending_info.is_owner);
}

void GuildHorseInfoWindow::OnShowMyHorseInfo() {
    // This window is drawn anew as the profile uncovers it.
    const auto take = [this](std::shared_ptr<HorseDetailData> groomed) {
        // No record leaves the shown one untouched. Otherwise the guild is copied first, because
        // the assignment replaces the whole horse, guild included.
        if (!groomed) return;
        const Guild farm = Shown().horse.guild;  // a profile names the guild of the owner
        Shown().horse = *groomed;
        Shown().horse.guild = farm;
    };
    auto profile = std::make_shared<MyHorseInfoWindowProperties>();
    profile->HorseId = Shown().horse.id;
    profile->CloseCallback = {this, take};
    OpenMenuWindow(ScreenIds::MyHorseInfoWindow, profile);
}

}  // namespace Trovenna
