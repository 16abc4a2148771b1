/*
 * Runs what the guild's horse windows share: one record in the properties is drawn by Init, and
 * the buttons send requests about it. A success either closes the window or edits the record and
 * draws it again. A refusal reads the record anew from the server. Derived windows add their own
 * part through ShowHorse and their own listeners on top of these.
 */
#include "guild/farm/horse/GuildHorseWindow.h"

#include "guild/GuildController.h"
#include "guild/farm/GuildFarmTexts.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "routes/BalanceSignals.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void GuildHorseWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, &GuildHorseWindow::Close);
    rental.m_btnShowRenterInfo.clicked.AddListener(this,
                                                   [this] { ShowUserInfo(Shown().lending_info.renter.id); });
    for (Button* lending : {&buttons._btnLendingSetting, &buttons._btnBorrow})
        lending->clicked.AddListener(this, [this] {
            // Both lending buttons open the same window with the whole record, read at the time of
            // the click.
            OpenMenuWindow(ScreenIds::GuildLendingWindow,
                           std::make_shared<GuildLendingWindowProperties>(Shown()));
        });
    Signals::Get<OnSetInteractable>().AddListener(
        this, [this](bool isFree) { buttons._btnWithDrawToWallet.SetInteractable(isFree); });
    AddActions();
}

// Ties each button to its request. The horse's id is read at the click, not here, since the record
// may have been replaced by then. The inner lambdas copy the operation and the callbacks, because
// the locals of this method are gone when a button is pressed.
void GuildHorseWindow::AddActions() {
    using Window = GuildHorseWindow;
    using Controller = GuildController;
    using Operation = void (Controller::*)(int horseId, const Callback<>& done, const Callback<>& refused);
    const Callback<> refresh{this, &Window::GetDataAndRefreshUI};
    const auto offer = [&](Button& button, Operation operation, void (Window::*done)()) {
        button.clicked.AddListener(this, [=, this] {
            (Controller::Instance()->*operation)(Shown().horse.id, {this, done}, refresh);
        });
    };
    offer(buttons._btnWithDrawToWallet, &Controller::WithDrawToWallet,
          &Window::UpdateUIAfterWithDrawToWallet);
    offer(buttons._btnCancelLending, &Controller::CancelLending, &Window::UpdateUIAfterCancel);
    offer(buttons._btnCancelRenting, &Controller::CancelRenting, &Window::UpdateUIAfterCancel);
    offer(buttons.btnRemoveFromGuild, &Controller::RemoveHorseFromGuild, &Window::UpdateUIAfterLeavingGuild);
    offer(btnCancel, &Controller::RemoveHorseFromBlacklist, &Window::Close);

    // This request also needs the lending status, so it does not fit the signature that offer
    // takes.
    buttons._btnWithDrawFromGuild.clicked.AddListener(this, [=, this] {
        Controller::Instance()->WithDrawFromGuild(Shown().horse.id, Shown().lending_info.lending_status,
                                                  {this, &Window::UpdateUIAfterLeavingGuild}, refresh);
    });
    buttons.btnSendBlacklist.clicked.AddListener(this, [=, this] {
        // The guild's id comes from guild_info, which stays in the record after the horse has
        // left, whereas horse.guild is emptied then.
        Controller::Instance()->SendHorseToBlacklist(Shown().guild_info.id, Shown().horse.id,
                                                     Shown().horse.name, {this, &Window::Close}, refresh);
    });
}

// Showing

void GuildHorseWindow::OnPropertiesSet() {
    // Coming back from a window on top keeps the flag, so the horse can still be blacklisted. A
    // fresh opening may bring another horse and clears it.
    if (!IsBack()) m_hasJustLeftGuild = false;
    Init();
}

void GuildHorseWindow::Init() {
    const GuildHorseDetailData& detail = Shown();
    const LendingInfo& lending = detail.lending_info;
    const Guild& guild = detail.horse.guild;
    const bool isBanned = Properties().IsOpenFromBlacklist;

    ShowHorse();
    GuildFarmTexts::ShowStatus(txtLendingStatus, isBanned ? "BLACKLIST" : lending.lending_status);
    _txtTokenId.SetText(QString::number(detail.horse.token_id));
    _txtGuildTagAndName.SetText(Texts::Name(' ' + guild.name, guild.guild_tag));
    // Both parts must be there: a guild with a name but no tag shows nothing, and neither does a
    // horse that has just left.
    _txtGuildTagAndName.SetShown(!isBanned && !guild.guild_tag.isEmpty() && !guild.name.isEmpty());
    rental.Init(detail);
    revenue.Init(lending.revenue);
    career.Init(lending.career);

    const GuildHorseViewer viewer = GuildHorseViewer::Of(detail);
    buttons.InitButton(lending.lending_status, viewer);
    // Must follow InitButton, which sets the buttons by status and would otherwise have the last
    // word.
    if (m_hasJustLeftGuild) buttons.btnSendBlacklist.SetShown(viewer.Manages());

    for (Control* part : std::initializer_list<Control*>{&rental, &revenue, &buttons})
        part->SetShown(!isBanned);
    btnCancel.SetShown(isBanned);
}

void GuildHorseWindow::GetDataAndRefreshUI() {
    const auto take = [this, id = Shown().horse.id](const GuildHorseDetailData& detail) {
        // The answer may come after the window has closed or moved on to another horse. It is
        // dropped then, so that it cannot overwrite a record it does not belong to.
        if (!IsOpen() || Shown().horse.id != id) return;
        Shown() = detail;
        m_hasJustLeftGuild = false;
        Init();
    };
    GuildController::Instance()->GetHorseDetailInGuildFarm(Shown().horse.id, {this, take});
}

// After a success

/// Of its offer or of its rental.
void GuildHorseWindow::UpdateUIAfterCancel() {
    LendingInfo& lending = Shown().lending_info;
    // Fields that are not named fall back to their defaults, which is how the renter and the terms
    // vanish. The new value is complete before it is assigned, so reading from the old one here is
    // fine.
    lending = {.is_owner = lending.is_owner,
               .lending_status = "GUILD_FARM",
               .owner = lending.owner,
               .revenue = lending.revenue,
               .career = lending.career};
    Init();
}

void GuildHorseWindow::UpdateUIAfterLeavingGuild() {
    LendingInfo& lending = Shown().lending_info;
    // Unlike after a cancellation, the revenue goes as well; the career stays with the horse.
    lending = {.is_owner = lending.is_owner,
               .lending_status = "IN_FARM",
               .owner = lending.owner,
               .career = lending.career};
    Shown().horse.guild = {};
    m_hasJustLeftGuild = true;
    Init();
}

void GuildHorseWindow::UpdateUIAfterWithDrawToWallet() {
    Close();
}

void GuildHorseWindow::Close() {
    CloseMenuWindow(ScreenId());
}

}  // namespace Trovenna
