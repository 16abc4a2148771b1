/*
 * Lets tests open the guild farm's windows and act in them. The openers go through the menu's
 * navigation with the properties each window needs, and the accessors then look up the open window
 * anew at every call. A player's role has to be set before opening whatever depends on it.
 */
#pragma once

#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "guild/farm/GuildLendingWindow.h"
#include "guild/farm/GuildMyHorseWindow.h"
#include "guild/farm/GuildRegisterHorseToGuildWindow.h"
#include "guild/farm/horse/GuildHorseInBlackListInfoWindow.h"
#include "guild/farm/horse/GuildHorseInfoWindow.h"
#include "kit/Navigation.h"
#include "support/SampleGuildHorses.h"
#include "ui/ScreenIds.h"

/// The windows of the guild farm, as a player has them before their eyes.
namespace Trovenna::GuildFarmer {

// Closed windows are passed over, and with none open it throws, so a test stops there with the
// window's type instead of reading a wrong one.
template <class Window>
Window& InSight() {
    for (Window* window : World::Current().FindAll<Window>())
        if (window->IsOpen()) return *window;
    throw std::runtime_error(std::string("Not in sight: ") + typeid(Window).name());
}
inline GuildMyHorseWindow& MyHorses() {
    return InSight<GuildMyHorseWindow>();
}
inline GuildRegisterHorseToGuildWindow& Register() {
    return InSight<GuildRegisterHorseToGuildWindow>();
}
inline GuildHorseInfoWindow& Info() {
    return InSight<GuildHorseInfoWindow>();
}
inline GuildLendingWindow& Lending() {
    return InSight<GuildLendingWindow>();
}

// Unlike InSight it doesn't throw, so a test can expect a window to be absent.
template <class Window>
bool IsInSight() {
    return std::ranges::any_of(World::Current().FindAll<Window>(),
                               [](Window* window) { return window->IsOpen(); });
}

/// Of guild 1; a guest has no guild.
inline void Become(const QString& role) {
    // Membership is kept in two places, which have to agree. A guest gets guild 0 here, while the
    // record below keeps id 1 and tells the guest by the role.
    GameApp::Instance()->UserInfomation.guild_id = role == "GUEST" ? 0 : 1;
    GuildController::Instance()->MyGuildInfo = GuildRecord{.id = 1, .role_in_guild = role};
}

inline void OpenMyHorses() {
    OpenMenuWindow(ScreenIds::GuildMyHorseWindow, std::make_shared<GuildMyHorseWindowProperties>());
}
inline void OpenInfo(const GuildHorseDetailData& detail) {
    OpenMenuWindow(ScreenIds::GuildHorseInfoWindow, std::make_shared<GuildHorseInfoWindowProperties>(detail));
}
inline void OpenBanned(const GuildHorseDetailData& detail) {
    OpenMenuWindow(ScreenIds::GuildHorseInBlackListInfoWindow,
                   std::make_shared<GuildHorseInBlackListInfoWindowProperties>(detail, true));
}
/// To put them into this guild, or, without one, to register them.
inline void OpenRegister(int horses, int guildId = 0) {
    using enum GuildPutHorseStatus;
    // The guild decides the mode: any id but 0 puts the horses into that guild's farm, and 0 only
    // registers them.
    OpenMenuWindow(
        ScreenIds::GuildRegisterHorseToGuildWindow,
        std::make_shared<GuildRegisterHorseToGuildWindowProperties>(
            SampleHorsesToRegister(horses).data, guildId ? PutHorseToGuildFarm : PutHorseToFarm, guildId));
}

inline void Tick(int horseId) {
    // Only the strip's live cells are searched, and the first one with this horse is pressed.
    for (SubAvatar* cell : Register().stripToGuild.rows.LiveCells())
        if (cell->ID() == horseId) return cell->m_buttonSelect.Press();
    throw std::runtime_error("This horse is not in the strip");
}

/// What can be done with the horse in sight, such as "Borrow CancelLending".
inline QString Deeds() {
    // Keeps what follows the last "btn" in a shown button's name, so btnBorrow becomes Borrow.
    // Sorting makes the result independent of the order on the screen.
    QStringList shown;
    for (const QVariant& part : Info().buttons.Parts())
        if (const auto* button = static_cast<Control*>(part.value<QObject*>()); button->IsShown())
            shown << button->Name().section("btn", -1);
    shown.sort();
    return shown.join(' ');
}

}  // namespace Trovenna::GuildFarmer
