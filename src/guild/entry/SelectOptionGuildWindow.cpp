/*
 * Offers the ways on for a player without a guild, after checking that they still have none. A
 * player who turns out to have been admitted is taken straight to the hub. Otherwise the window
 * stays, and opens the guild list by itself if its properties ask for that. The create form needs
 * the guild master data, which is fetched first if it isn't held yet.
 */
#include "guild/entry/SelectOptionGuildWindow.h"

#include "core/Messages.h"
#include "guild/entry/MembershipCheck.h"
#include "guild/farm/GuildFarmProperties.h"
#include "guild/form/CreateGuildWindow.h"
#include "guild/list/JoinGuildGuildListWindow.h"
#include "kit/Navigation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

void SelectOptionGuildWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { ReturnHomeAndRefresh(); });
    _btnJoinGuild.clicked.AddListener(this, &SelectOptionGuildWindow::OnClickJoin);
    _btnCreateGuild.clicked.AddListener(this, &SelectOptionGuildWindow::OnClickCreate);
    _btnMyHorse.clicked.AddListener(this, [] {
        OpenMenuWindow(ScreenIds::GuildMyHorseWindow, std::make_shared<GuildMyHorseWindowProperties>());
    });
}

void SelectOptionGuildWindow::OnPropertiesSet() {
    // No handler is given for a failure: the options then simply stay as they are.
    CheckMembership(m_membership, std::bind_front(&SelectOptionGuildWindow::OnMembership, this));
}

void SelectOptionGuildWindow::OnMembership(int guildId) {
    if (guildId != 0) {
        CloseMenuWindow(ScreenIds::SelectOptionGuildWindow);
        OpenMenuWindow(ScreenIds::GuildWindow, std::make_shared<GuildProperties>(guildId));
    } else if (std::exchange(Properties().IsNeedToOpenGuildListAsDefault, false)) {
        // The exchange above has already cleared the flag, so coming back from the list doesn't
        // open it a second time.
        OnClickJoin();
    }
}

void SelectOptionGuildWindow::OnClickJoin() {
    OpenMenuWindow(ScreenIds::JoinGuildGuildListWindow,
                   std::make_shared<JoinGuildGuildListWindowProperties>("join guild"));
}

void SelectOptionGuildWindow::OnClickCreate() {
    // The form may open after a wait, so it first makes sure that the player is still on this
    // screen.
    const auto openForm = [isHere = ScreenMoves::Watch()] {
        if (isHere())
            OpenMenuWindow(ScreenIds::CreateGuildWindow, std::make_shared<CreateGuildWindowProperties>());
    };
    GuildController& guilds = *GuildController::Instance();
    // With the data at hand the form opens at once, without a popup or a request.
    if (guilds.GetGuildMasterData()) return openForm();

    // Shared by both callbacks, since either may be the one to end the popup.
    const auto busy = std::make_shared<Busy>(ShowBusyPopup());
    const auto got = [=](const GuildMasterData&) {
        busy->reset();
        openForm();
    };
    guilds.GetMasterData({this, got}, {this, [busy] { busy->reset(); }});
}

}  // namespace Trovenna
