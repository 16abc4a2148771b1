/*
 * Runs one window with two faces, picked by the horse's lending status: ticking durations to put
 * it on the market, or choosing one offered duration to rent it. Whenever properties are set, the
 * earlier choice is wiped before the horse and the fitting controls are shown. Both requests go
 * through GuildController and end in ReturnToHorse, which reads the horse again and swaps this
 * window for a new info window.
 */
#include "guild/farm/GuildLendingWindow.h"

#include "base/DateTimeUtils.h"
#include "guild/GuildController.h"
#include "guild/farm/GuildFarmTexts.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void GuildLendingWindow::AddListeners() {
    // Only durations are picked here, so the price input of each row stays hidden.
    for (LendingInputDurationElement& row : objInputDuration.rows) row.inputPrice.SetShown(false);

    btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildLendingWindow); });
    btnConfirm.clicked.AddListener(this, &GuildLendingWindow::OnClickConfirm);
    btnBorrow.clicked.AddListener(this, &GuildLendingWindow::OnClickBorrow);
    // A change takes back an earlier warning, and confirming needs at least one ticked duration.
    objInputDuration.changed.AddListener(this, [this] {
        txtWarning.SetText({});
        btnConfirm.SetInteractable(!objInputDuration.Ticked().isEmpty());
    });
    Signals::Get<OnDurationChangeSinal>().AddListener(this, &GuildLendingWindow::OnDurationChange);
}

void GuildLendingWindow::OnPropertiesSet() {
    // Has to come before ShowAction, which adds to the duration rows: without it, those of the
    // horse shown before would still stand there.
    ResetToDefault();
    ShowHorse();
    ShowAction();
}

void GuildLendingWindow::ResetToDefault() {
    Signals::Get<ResetDurationDataSignal>().Dispatch();
    txtWarning.SetText({});
    objDurationParent.Clear();
    _priceConfigSelected.reset();
    btnBorrow.SetInteractable(false);
}

void GuildLendingWindow::ShowHorse() {
    const LendingInfo& lending = Shown().lending_info;
    const GuildInfo& guild = Shown().guild_info;
    HorseDetailData inGuild = Shown().horse;
    // The career on show is the one in the lending info. It goes into a copy, so the window's
    // properties stay as they were.
    inGuild.career = lending.career;
    horse.Init(inGuild, lending.owner);

    GuildFarmTexts::ShowStatus(txtLendingStatus, lending.lending_status);
    txtGuildName.SetText(Texts::Name(inGuild.guild.name, inGuild.guild.guild_tag));
    txtRenterName.SetText(GuildFarmTexts::Name(lending.renter.name));
    txtStartAt.SetText(Texts::None);
    txtEndAt.SetText(Texts::None);
    txtProfitGuild.SetText(GuildFarmTexts::Share(guild.profit_guild));
    txtProfitOwner.SetText(GuildFarmTexts::Share(guild.profit_owner));
    txtProfitRenter.SetText(GuildFarmTexts::Share(guild.profit_renter));
}

void GuildLendingWindow::ShowAction() {
    const LendingInfo& lending = Shown().lending_info;
    // With a status other than these two, such as RENTING, both groups of controls stay hidden.
    const bool canOffer = lending.lending_status == "GUILD_FARM",
               isOffered = lending.lending_status == "ON_MARKET";
    objInputDuration.SetShown(canOffer);
    btnConfirm.SetShown(canOffer);
    objDurationParent.SetShown(isOffered);
    btnBorrow.SetShown(isOffered);
    for (const PriceConfig& config : lending.price_configs) objDurationParent.Add(&m_durations).Init(config);
}

void GuildLendingWindow::OnDurationChange(const PriceConfig& config) {
    // The config is held before the button is enabled, and ResetToDefault takes both back, so
    // OnClickBorrow can call value() without a check.
    _priceConfigSelected = config;
    btnBorrow.SetInteractable(true);
}

void GuildLendingWindow::OnClickConfirm() {
    const QList<PriceConfig> durations = objInputDuration.Ticked();
    // Compares by day alone. With 3, 7 and 3 days ticked, the count for 3 is 2, so the warning
    // shows and nothing is sent.
    const bool hasTwins = std::ranges::any_of(durations, [&](const PriceConfig& duration) {
        return std::ranges::count(durations, duration.day, &PriceConfig::day) > 1;
    });
    txtWarning.SetText(hasTwins ? "Please enter dates that cannot be the same" : "");
    if (hasTwins) return;
    GuildController::Instance()->SendHorseToMarket(Shown().horse.id, durations,
                                                   {this, &GuildLendingWindow::ReturnToHorse});
}

void GuildLendingWindow::OnClickBorrow() {
    const Msp& pass = Shown().horse.msp_details;
    GuildController::Instance()->RentHorse(
        Shown().horse.id, pass.msp, DateTimeUtils::GetDateTime(pass.msp_expired_at),
        _priceConfigSelected.value(), {this, &GuildLendingWindow::ReturnToHorse});
}

/// As the server has it now.
void GuildLendingWindow::ReturnToHorse() {
    const auto replace = [this](const GuildHorseDetailData& detail) {
        // The answer may come after the player has closed the window; then no info window is
        // forced on them.
        if (!IsOpen()) return;
        CloseMenuWindow(ScreenIds::GuildLendingWindow);
        CloseMenuWindow(ScreenIds::GuildHorseInfoWindow);
        OpenMenuWindow(ScreenIds::GuildHorseInfoWindow,
                       std::make_shared<GuildHorseInfoWindowProperties>(detail));
    };
    GuildController::Instance()->GetHorseDetailInGuildFarm(Shown().horse.id, {this, replace});
}

}  // namespace Trovenna
