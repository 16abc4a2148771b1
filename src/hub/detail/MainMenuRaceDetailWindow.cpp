/*
 * Shows one race with its gates or its result, and carries out what the player does with it.
 * OnPropertiesSet picks the race, hands it to the feed and draws it; after that the signals of the
 * feed and the status bar redraw the parts they concern. Window and feed work on the same shared
 * race object, m_data, so a handler has just to draw what is already in it. News of a cancellation
 * can come by several ways, which all meet in TellCancellation. OnDisabled ends whatever is still
 * running.
 */
#include "hub/detail/MainMenuRaceDetailWindow.h"

#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/device/Services.h"
#include "hub/detail/HorseDetailElement.h"
#include "hub/detail/WayToCourse.h"
#include "hub/detail/WaysBack.h"
#include "kit/deeds/OpenDeeds.h"
#include "kit/deeds/Truths.h"
#include "kit/race/Cancellation.h"

namespace Trovenna {

namespace {
// OnDeleteRaceCreatedByUser files its deed under this name and IsBeingDeleted looks it up by the
// same one, so the two must agree.
constexpr auto Deletion = "delete race";
}

void MainMenuRaceDetailWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &MainMenuRaceDetailWindow::OnGoBackMenu);
    btnDelete.clicked.AddListener(this, &MainMenuRaceDetailWindow::OnDeleteRaceCreatedByUser);
    btnRetry.clicked.AddListener(this, [this] { m_feed.Reload(Reading::Covered); });
    bar.btnView.clicked.AddListener(this, &MainMenuRaceDetailWindow::OnView);
    bar.btnCancel.clicked.AddListener(this, &MainMenuRaceDetailWindow::OnCancelRace);
    gates.SharedContext().OnCellClicked = {this, &MainMenuRaceDetailWindow::OnGateTapped};

    m_raceResult.clicked.AddListener(this, [this] {
        OpenResultPage(&RaceResultContractData::contract_url, NetworkManager::Instance()->RaceResultUrl());
    });
    btnResultDetail.clicked.AddListener(this,
                                        [this] { OpenResultPage(&RaceResultContractData::detail_url, {}); });
    banner.btnRecordHolder.clicked.AddListener(
        this, [this] { HorseDetailElement::Open({Race().current_record_holder.horse_id, m_data, true}); });
    for (Button* author : {&banner.btnAuthor, &banner.btnGuildAuthor})
        author->clicked.AddListener(this, [this] { ShowUserInfo(Race().author.id); });

    Signals::Get<OnCloseMainMenuRaceDetailWindow>().AddListener(this,
                                                                &MainMenuRaceDetailWindow::OnGoBackMenu);
    Signals::Get<OnUpdateRaceDetail>().AddListener(this, [this](int raceId) {
        // IsOpen comes first because Race() dereferences m_data, which is null until a race has
        // been set.
        if (IsOpen() && (raceId == -1 || raceId == Race().id)) m_feed.Reload();
    });
    Signals::Get<OnLoadSelectHorse>().AddListener(this, &MainMenuRaceDetailWindow::GetSelectHorse);
    ListenToRace();
}

void MainMenuRaceDetailWindow::ListenToRace() {
    m_feed.reloaded.AddListener(this, &MainMenuRaceDetailWindow::InitData);
    m_feed.unreadable.AddListener(this, &MainMenuRaceDetailWindow::OnUnreadable);
    m_feed.weatherChanged.AddListener(this, [this] { banner.ShowWeather(Race()); });
    m_feed.gatesChanged.AddListener(this, [this] {
        bar.ShowRegistered(Race());
        ShowProgress();
    });
    // A status that turns to cancelled is told as too few horses; a cancellation by an admin has a
    // signal of its own below.
    m_feed.statusChanged.AddListener(this, [this] {
        bar.ShowStatus(Race());
        ShowProgress();
        if (Race().status == RaceStatus::CANCEL) TellTooFewHorses();
    });
    m_feed.cancelled.AddListener(this, [this] {
        TellCancellation(Cancellation::ByAdmin.title, Cancellation::ByAdmin.message,
                         {this, &MainMenuRaceDetailWindow::OnGoBackMenu});
    });

    bar.registrationClosed.AddListener(this, &MainMenuRaceDetailWindow::OnRegistrationClosed);
    // The change is written into the shared race at once, so the bar turns live without waiting
    // for the next reading.
    bar.wentLive.AddListener(this, [this] {
        Race().status = RaceStatus::LIVE;
        bar.ShowStatus(Race());
    });
}

// Showing the race

void MainMenuRaceDetailWindow::OnPropertiesSet() {
    if (IsBack() && IsOpen()) return;  // a popup over it has closed
    GameApp::Instance()->RaceDetalShowing = true;
    _isShownMessageRaceHasBeenCanceled = false;

    // Another race is taken over when the properties ask for it or when none is held yet.
    // Otherwise the window keeps its own object and puts it into the properties, so that both
    // point to the same race.
    const bool isAnother = Properties().Reload || !m_data;
    if (isAnother) m_data = Properties().RaceData;
    Properties().RaceData = m_data;
    m_feed.Follow(m_data);
    if (!isAnother) return m_feed.Reload();  // it hasn't followed the race meanwhile

    txtTitle.SetText(Properties().Title);
    InitData();
    gates.ScrollToStart();
    results.ScrollToStart();
    // A window opened afresh shows the race it was handed and stops here. One that is come back to
    // reads it again, as its copy may have aged.
    if (!IsBack()) return;
    Properties().FromMain = false;  // whoever has looked for a gate goes on to the race list
    m_feed.Reload(Reading::Covered);
}

// Answers that came after this would act on a window out of sight, so the readings, the way to the
// choice of a horse and the countdowns all end here. GameApp is tested for null, as it may be gone
// by now.
void MainMenuRaceDetailWindow::OnDisabled() {
    if (GameApp* app = GameApp::Instance()) app->RaceDetalShowing = false;
    m_feed.Stop();
    m_join.Abandon();
    m_resultPage.Drop();
    m_wayBack.Drop();
    bar.StopCountdowns();
}

// Draws the whole window from m_data, both when a race is set and after each reload by the feed. A
// closing of registration noted earlier is forgotten, since the fresh data decides again.
void MainMenuRaceDetailWindow::InitData() {
    const bool hasResult = RaceStatus::HasResult(Race().status);
    const bool isCancelled = Race().status == RaceStatus::CANCEL;
    m_isRegistrationClosed = false;
    banner.Show(Race());
    bar.Show(Race());

    btnRetry.SetShown(false);
    results.SetShown(hasResult);
    results.UpdateItems(hasResult ? GateResultHorseElement::RowsOf(m_data) : decltype(results)::Items());
    // Has to be settled before ShowProgress, because ShowGates makes rows only if the list is
    // shown.
    gates.SetShown(!hasResult && !isCancelled);
    ShowProgress();

    if (!isCancelled) return;
    // With neither a window below nor a way back in the properties there is nowhere to return to,
    // so the player is sent to the open races.
    const auto leave = [this] {
        if (WindowUnder() || Properties().OnBack)
            OnGoBackMenu();
        else
            WaysBack::GoBackOpenRace(m_wayBack);
    };
    TellCancellation("INFORMATION", "This race was canceled by admin.", {this, leave});
}

/// Whether the player has entered isn't known any more, so they can do neither that nor withdraw.
void MainMenuRaceDetailWindow::OnUnreadable() {
    // While the server can be reached, a failed reading of a race that the player is deleting is
    // taken to mean that it is gone. Without a connection the failure says nothing about the race,
    // so the window stays.
    if (IsBeingDeleted() && WebRequestManager::Instance()->IsReachable()) return OnGoBackMenu();
    // With a result, a cancelled race or an earlier failure the gates are already hidden, and
    // there is nothing out of date to take away.
    if (!gates.IsShown()) return;
    gates.SetShown(false);
    bar.HideEntry();
    btnRetry.SetShown(true);
}

// Shared by InitData and the handlers for changed gates and a changed status, since each of these
// can alter the progress, the buttons and the gates.
void MainMenuRaceDetailWindow::ShowProgress() {
    banner.ShowProgress(Race());
    btnDelete.SetShown(Race().status == RaceStatus::OPEN && IsOwn(Race()));
    for (Button* link : {&m_raceResult, &btnResultDetail})
        link->SetShown(RaceStatus::HasResult(Race().status) && Race().total_prize > 0);
    ShowGates();
}

// A gate takes touches while there is room, registration hasn't closed, the player isn't in the
// race yet and it is no special race. With 11 of 12 registered there is room, with 12 there isn't.
// Hidden gates get an empty list.
void MainMenuRaceDetailWindow::ShowGates() {
    const RaceDetailData& race = Race();
    const bool hasRoom = race.registered < race.max_gate && !m_isRegistrationClosed;
    const bool takesTouches = hasRoom && !race.had_joined && !race.special_race;

    decltype(gates)::Items rows;
    if (gates.IsShown())
        for (const Gate& gate : race.gates)
            rows.push_back(std::make_shared<GateRowData>(gate.horse, takesTouches,
                                                         takesTouches && race.status == RaceStatus::OPEN));
    gates.UpdateItems(std::move(rows));
}

// The tests for ids above 0 matter: a race without a guild and a player without one could both
// carry 0, and would otherwise match.
bool MainMenuRaceDetailWindow::IsOwn(const RaceDetailData& race) {
    const UserInfomation& player = GameApp::Instance()->UserInfomation;
    const bool isAuthor =
        race.author.id > 0 && race.author.id == NetworkManager::Instance()->UserInfo().user_id;
    const bool isMaster =
        race.guild.id > 0 && race.guild.id == player.guild_id && player.GuildRole() == GuildRole::MASTER;
    return isAuthor || isMaster;
}

bool MainMenuRaceDetailWindow::IsBeingDeleted() const {
    return OpenDeeds::Instance().IsExpected({Deletion, Race().id});
}

// What happens to it

void MainMenuRaceDetailWindow::OnRegistrationClosed() {
    // The flag closes the gates at once in ShowGates, before the race's status has changed.
    m_isRegistrationClosed = true;
    ShowGates();
    // With a minimum of 6, 5 registered horses bring up the message and 6 don't.
    if (Race().registered < Race().min_gate) TellTooFewHorses();
}

void MainMenuRaceDetailWindow::TellTooFewHorses() {
    TellCancellation("Warning",
                     "The race has been canceled due to unmet conditions.\nPlease join another race",
                     {this, &MainMenuRaceDetailWindow::OnGoBackMenu});
}

void MainMenuRaceDetailWindow::TellCancellation(const QString& title, const QString& message,
                                                const Callback<>& onOK) {
    if (IsBeingDeleted()) return OnGoBackMenu();  // it's the player's own doing
    // The status, the end of registration, the feed and a reload can all report the same
    // cancellation. The first one is told and the others are dropped, until OnPropertiesSet lowers
    // the flag.
    if (std::exchange(_isShownMessageRaceHasBeenCanceled, true)) return;
    // Otherwise the player could still be led on to choose a horse for a race that won't take
    // place.
    m_join.Abandon();
    ShowMessage(title, message, onOK);
}

// What the player does

void MainMenuRaceDetailWindow::GetSelectHorse(const HorseDetailData& horse, int gateIndex) {
    HorseSelected = horse;
    GateIndex = gateIndex;
}

// A taken gate opens its horse, a free one starts the way into the race. Using value() gives a
// default gate for an index out of range, instead of reading past the end.
void MainMenuRaceDetailWindow::OnGateTapped(int gateIndex) {
    if (const int horseId = Race().gates.value(gateIndex).horse.id; horseId > 0)
        HorseDetailElement::Open({horseId, m_data, false});
    else
        m_join.Begin(m_data, gateIndex);
}

void MainMenuRaceDetailWindow::OnView() {
    if (WayToCourse::IsTooLate(Race().status, Race().end_at))
        return WayToCourse::TellTooLate({this, &MainMenuRaceDetailWindow::OnGoBackMenu});
    WayToCourse::Enter(m_data, WaysBack::ToListUnder(*this));
}

void MainMenuRaceDetailWindow::OnCancelRace() {
    // Used after a refusal: the server's view of the race differs from the one shown, so it is
    // read again.
    const Callback<> reload{this, [this] { m_feed.Reload(); }};
    const auto withdrawn = [this](const QByteArray&) {
        GetSelectHorse({}, 0);
        m_feed.Reload();
        GameApp::Instance()->LoadUserResource(false);
    };
    // The id is copied now, so the request goes to the race the question was about, even if the
    // window shows another by the time of the answer.
    const int id = Race().id;
    m_withdraw.Run({.deed = {"withdraw from race", id, Truths::OfRace(id)},
                    .question = Parting({"Information", "Do you want to cancel this race?", "Yes", "No"}),
                    .send = [id](const auto& answer) { MainMenuApiHelper::GetCancelRace(id, answer); },
                    .done = withdrawn,
                    .refused = [reload](const QByteArray& body) { ShowRefusal(body, reload); }});
}

void MainMenuRaceDetailWindow::OnDeleteRaceCreatedByUser() {
    const Question question{
        .title = "Information",
        .message =
            "You are canceling this race!\n\n"
            "1. When you cancel, the race will no longer appear on the system.\n"
            "2. Your creation fee will not be refunded.\n"
            "3. The race entry fee will be returned to users who have joined the race.\n\n"
            "Are you sure?",
        .ok = "Yes",
        .cancel = "No",
        .opening = Opening::Over,
        .isLeftAligned = true,
        .isParting = true};
    const int id = Race().id;
    // The outcome may become known late, when the window shows another race; that one must not be
    // closed.
    const auto leave = [this, id] {
        if (Race().id == id) OnGoBackMenu();
    };
    m_delete.Run({.deed = {Deletion, id, Truths::OfRace(id, {this, leave})},
                  .question = question,
                  .send = std::bind_front(MainMenuApiHelper::PostCancelRaceCreatedByUser, id),
                  .done = [this](const QByteArray&) { OnGoBackMenu(); }});
}

// The link names the field to open, and the site is put in front of it. The detail link comes with
// an empty site, so it has to be a full address by itself.
void MainMenuRaceDetailWindow::OpenResultPage(QString RaceResultContractData::* link, const QString& site) {
    const auto open = [link, site](const RaceResultContractData& contract) {
        if ((contract.*link).isEmpty()) return ShowMessage("Information", "Data is being processed...");
        const QString address = site + contract.*link;
        // Anything but a web address is ignored without a message, so other schemes never reach
        // the phone.
        if (address.startsWith("https://") || address.startsWith("http://"))
            Device().phone->OpenAddress(address);
    };
    MainMenuApiHelper::GetRaceResultContract(Race().id, m_resultPage.Into(Reading::Quiet, open));
}

// Many messages and signals end here, some maybe after the window has closed, hence the test. The
// chosen horse is cleared first, so that it isn't carried over to another race.
void MainMenuRaceDetailWindow::OnGoBackMenu() {
    if (!IsOpen()) return;
    GetSelectHorse({}, 0);
    WaysBack::FromRace(*this, m_wayBack);
}

}  // namespace Trovenna
