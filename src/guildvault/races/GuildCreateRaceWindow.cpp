/*
 * Takes a guild race from the submitted form to a created race. The form and the saved rewards
 * become one settings value, which is priced, confirmed by the master, compared with the vault's
 * free coins and then sent. If the vault lacks coins, a transfer from the revenue is offered
 * first, and the creation follows once that has succeeded. The later steps carry copies of that
 * value instead of reading the form again. m_action runs both requests, and a creation ends in
 * CreateRaceCallback or, when the race is only found afterwards, in OnRaceFound.
 */
#include "guildvault/races/GuildCreateRaceWindow.h"

#include "api/GuildApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "guild/GuildController.h"
#include "hub/create/DoubtfulRace.h"
#include "kit/deeds/OpenDeeds.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

const QString CreationName = "create guild race";

void TellRevenueTooLow(const QByteArray&) {
    auto popup = std::make_shared<MessegerPopupProperties>();
    popup->Title = "Insufficient Balance";
    popup->Message =
        "Even after the transfer, your balance is still too low to create this race.\n"
        "Please check your funds and try again.";
    popup->OKText = "OK";
    popup->TextAlignmentOption = Text::Left;
    OpenPopup(ScreenIds::MessegerPopup2, popup);
}

}  // namespace

void GuildCreateRaceWindow::AddListeners() {
    _btnClose.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildCreateRaceWindow); });
    _btnShowGuildCreateRaceItemRewardSettingPanel.clicked.AddListener(
        this, [this] { _itemRewardInfoPanel.Setup(form.GetSetting_MaxHorse()); });
    _itemRewardInfoPanel.saved.AddListener(this, &GuildCreateRaceWindow::ShowRewardedPlaces);
    // The panel has to deal with the new number of horses first, because ShowRewardedPlaces counts
    // the places in the panel's saved list.
    form.maxHorseChanged.AddListener(this, [this](int maxHorse) {
        _itemRewardInfoPanel.ResetItemRewardInfoSavedIfChangeMaxHorse(maxHorse);
        ShowRewardedPlaces();
    });
    form.submitted.AddListener(this, &GuildCreateRaceWindow::ShowPopupToConfirmCreateRace);
}

void GuildCreateRaceWindow::OnPropertiesSet() {
    const int guildId = GameApp::Instance()->UserInfomation.guild_id;
    // std::exchange stores the new id and returns the old one, so the two are compared in one
    // step: guild 7 after 7 keeps the form, guild 9 after 7 clears it.
    if (std::exchange(m_guildId, guildId) != guildId) ResetPanel();  // nothing of another guild's vault stays
    // ReadTerms asks for the guild in m_guildId, so it has to come after the line that stores it.
    ReadTerms();
    form.HideSubPanels();
    _itemRewardInfoPanel.Close();
}

void GuildCreateRaceWindow::ReadTerms() {
    m_terms.FetchDataForCreatingRace(m_guildId);
}

void GuildCreateRaceWindow::ResetPanel() {
    _itemRewardInfoPanel.ResetPanel();
    form.ResetPanel();
}

void GuildCreateRaceWindow::ShowRewardedPlaces() {
    const qsizetype places = _itemRewardInfoPanel.GetListRaceItemRewardInfos().size();
    txtRewardedPlaces.SetText(places == 0   ? QString()
                              : places == 1 ? "1 place"
                                            : QString("%1 places").arg(places));
}

GuildCreateRaceSettings GuildCreateRaceWindow::GetGuildCreateRaceSettings() const {
    return {form.GetUserCreateRaceSettings(), _itemRewardInfoPanel.GetListRaceItemRewardInfos()};
}

// Creating the race. What the master has agreed to is what is sent, whatever they type meanwhile.

void GuildCreateRaceWindow::ShowPopupToConfirmCreateRace() {
    // Nothing here waits for the answers. The question below is built from whatever m_terms holds
    // by then.
    if (!m_terms.IsComplete()) ReadTerms();  // for a master who goes back and asks again
    const GuildCreateRaceSettings race = GetGuildCreateRaceSettings();
    // Asked before the popup opens, so that the master isn't made to confirm a creation that may
    // not begin.
    if (!m_action.MayBegin(Creation(race))) return;
    const RacePrice price = m_terms.PriceOf(race);
    Ask(m_terms.Confirmation(race, price),
        {this, [=, this] { CheckEnoughFeeFromGuildVaultToCreateRace(race, price); }});
}

// No deposits means that the vault has enough, that its coins are not known, or that the fee is in
// a coin the revenue doesn't have. In each case the race is sent as it is, and the server decides.
void GuildCreateRaceWindow::CheckEnoughFeeFromGuildVaultToCreateRace(const GuildCreateRaceSettings& race,
                                                                     const RacePrice& price) {
    const GuildRaceTerms::Deposits deposits = m_terms.Shortfall(race, price);
    if (deposits.isEmpty()) return CreateRace(race);

    const auto transferred = [=, this](const QByteArray&) {
        // Booked before the creation is sent. If that fails and the master tries again, Shortfall
        // already counts the transferred coins and doesn't ask for them a second time.
        m_terms.Book(deposits);
        GuildController::Instance()->GetGuildDetailById(m_guildId);
        CreateRace(race);
    };
    Deed deed = GuildDeed("transfer revenue", m_guildId);
    // The transfer changes the vault as well, so the vault's truth is joined to the one that
    // GuildDeed brings.
    deed.truth = deed.truth.And(m_terms.OfVault(m_guildId));
    m_action.Run(
        {.deed = deed.CostingEachTime(Deed::Unseen),
         .question = GuildRaceTerms::TransferOffer(deposits),
         .send = std::bind_front(GuildApiHelper::PostDepositGuildRevenueIntoGuildVault, deposits, m_guildId),
         .waiting = Action::Nothing,
         .done = transferred,
         .refused = TellRevenueTooLow});
}

// Describes one creation, for MayBegin before the question and for Run when it is sent.
// OnRaceFound ends the deed by the same name and guild id, so the two places must stay alike.
Deed GuildCreateRaceWindow::Creation(const GuildCreateRaceSettings& race) {
    const Truth trace =
        DoubtfulRace::LookFor(this, std::bind_front(GuildApiHelper::GetListGuildRaces, m_guildId), race,
                              [=, this] { OnRaceFound(race); });
    const Deed deed(CreationName, m_guildId, m_terms.OfVault(m_guildId), trace);
    return deed.CostingEachTime(Deed::Unseen);
}

void GuildCreateRaceWindow::CreateRace(const GuildCreateRaceSettings& race) {
    m_action.Run({.deed = Creation(race),
                  .send = std::bind_front(GuildApiHelper::PostCreateRaceByGuild, m_guildId, race),
                  .waiting = Action::Nothing,
                  .done = [this](const QByteArray&) { CreateRaceCallback(); }});
}

/// After all. By now the master may have turned the form into another race.
void GuildCreateRaceWindow::OnRaceFound(const GuildCreateRaceSettings& race) {
    OpenDeeds::Instance().OnDone({CreationName, m_guildId});
    // The settings are compared in their written form. If the form still holds the race that was
    // found, this ends like an ordinary creation and clears it. Otherwise the newer input is kept,
    // and the master is only told about the race.
    if (WriteRecord(race) == WriteRecord(GetGuildCreateRaceSettings())) return CreateRaceCallback();
    DoubtfulRace::TellThatItStands(*race.name);
}

void GuildCreateRaceWindow::CreateRaceCallback() {
    ShowToast("<color=green>You have created race successfully</color>");
    GameApp::Instance()->LoadUserResource(false);
    ResetPanel();
    // The answer may come after the master has closed the window.
    if (IsOpen()) CloseMenuWindow(ScreenIds::GuildCreateRaceWindow);
    // The member is emptied before the callback runs, so it runs once for each time it is set, and
    // a callback that sets a new one doesn't lose it.
    std::exchange(CreateRaceSuccessfullyCallback, {})();
}

}  // namespace Trovenna
