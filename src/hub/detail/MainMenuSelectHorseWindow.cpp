/*
 * Lets the player look through the horses that may enter a race and enter one of them. The strip
 * loads pages of horses; Keep stores each in m_offers under its id as the strip makes its item,
 * and ShowHorse draws the one that m_currentHorseId names. Later readings of a horse pass through
 * Update, which replaces the stored one and redraws it if it is on show. OnSelectHorse sends the
 * entry and then goes back to the window below.
 */
#include "hub/detail/MainMenuSelectHorseWindow.h"

#include "api/MainMenuApiHelper.h"
#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/device/Services.h"
#include "hub/detail/WaysBack.h"
#include "kit/Texts.h"
#include "kit/deeds/Truths.h"
#include "routes/EconomyRoutes.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {
namespace {

constexpr double EnergyPeriod = 54'000'000;  // milliseconds that the bar stands for

// In the last second the text is empty, so the countdown disappears instead of standing at zero.
QString TimeOrNothing(qint64 milliseconds) {
    return milliseconds < 1000 ? QString() : DateTimeUtils::CountDownLength(milliseconds);
}

}  // namespace

MainMenuSelectHorseWindow::MainMenuSelectHorseWindow() {
    sheet.btnAddEnergy.SetShown(true);
    // The countdown rewrites its text as it runs, and the energy bar moves along with it through
    // this connection.
    QObject::connect(&sheet.txtEnergy, &Text::changed, &sheet, [this] { ShowEnergy(); });

    strip.manner = Reading::Quiet;
    strip.FilterByRegion(dropDownRegion);
    strip.loaded.AddListener(this, &MainMenuSelectHorseWindow::OnPageLoaded);
    strip.From(
        [](const ParameterTable& query, const CallbackFor<HorseDetailListDataResponse>& answer) {
            MainMenuApiHelper::GetAvailableHorseListByRace(query, answer, false);
        },
        Keeper());
}

void MainMenuSelectHorseWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &MainMenuSelectHorseWindow::OnGoBackMenu);
    btnRaceList.clicked.AddListener(this, [this] {
        // If the race list lies below, the window returns to it; otherwise the list of open races
        // has to be fetched first.
        if (const auto backToList = WaysBack::ToListUnder(*this)) return backToList();
        WaysBack::GoBackOpenRace(m_wayBack);
    });
    btnSelect.clicked.AddListener(this, &MainMenuSelectHorseWindow::OnSelectHorse);
    btnPrevious.clicked.AddListener(this, [this] { Step(-1); });
    btnNext.clicked.AddListener(this, [this] { Step(1); });
    sheet.btnAddEnergy.clicked.AddListener(this, [this] {
        auto recovery = std::make_shared<EnergyRecoverProperties>();
        recovery->HorseData = Current().horse;
        OpenPopup(ScreenIds::EnergyRecoverPopup, recovery, Opening::Over);
    });

    Signals::Get<LoadHorseProfile>().AddListener(this, [this](int horseId) {
        // Only a horse stored by Keep can be drawn, so ids that aren't in m_offers are passed
        // over.
        if (IsActive() && m_offers.contains(horseId)) ShowHorse(horseId);
    });
    Signals::Get<ReloadCurrentHorseSignal>().AddListener(this, [this] {
        if (IsActive()) UpdateHorseDetailData(m_currentHorseId);
    });
    Signals::Get<OnHorseRead>().AddListener(this, [this](const HorseDetailData& horse) {
        if (m_offers.contains(horse.id)) Update(horse);
    });
}

// On coming back, the strip and the choice stay and just the current horse is read again, as its
// energy may have changed. Otherwise all is set up for the properties' race.
void MainMenuSelectHorseWindow::OnPropertiesSet() {
    m_isAway = false;
    if (IsBack()) return UpdateHorseDetailData(m_currentHorseId);
    dropDownRegion.SetValueSilently(0);
    // GateId counts from 0 and the gate is shown from 1, so gate 0 appears as 1.
    gateElement.Init(Properties().GateId + 1, true);

    // The first page was fetched before the window opened, so it is put together from the
    // properties and shown without a request.
    HorseDetailListData page = Properties().HorseListResponse;
    page.records = Properties().HorseData;
    // The clearing must come before Show, which fills m_offers through Keeper; done later, it
    // would throw the new horses away.
    strip.Clear();
    m_currentHorseId = 0;
    m_offers.clear();
    strip.query = FirstQuery(Properties().RaceData->id);
    // Further pages count on from here, so a page number of 0 is raised to 1.
    strip.query["page"] = std::max(1, page.page);
    strip.Show(page, Keeper());
}

// The flag keeps OnPageLoaded from putting up its message while the window is out of sight.
void MainMenuSelectHorseWindow::WhileHiding() {
    m_isAway = true;
    m_horseReading.Drop();
    m_horseRetry.Reset();
    m_wayBack.Drop();
}

// The strip

std::shared_ptr<HorseAvatarItemData> MainMenuSelectHorseWindow::Keep(const HorseDetailData& horse) {
    // The remaining time is turned into a moment on the device's clock: 60000 ms left at 1000000
    // becomes 1060000. The countdown is then right however long afterwards the horse is looked at.
    m_offers[horse.id] = {std::make_shared<HorseDetailData>(horse),
                          Device().time->UnixMilliseconds() + horse.remaining_time_to_next_energy};
    return SubAvatar::ItemFor(horse);
}

PagedList<SubAvatar>::ItemMaker<HorseDetailData> MainMenuSelectHorseWindow::Keeper() {
    return [this](const HorseDetailData& horse, int) { return Keep(horse); };
}

// If the current horse isn't among the loaded rows, the result is their number, one past the last
// index.
int MainMenuSelectHorseWindow::CurrentIndex() const {
    const auto& items = strip.rows.GetItems();
    return int(std::ranges::find(items, m_currentHorseId, [](const auto& item) { return item->Data->id; }) -
               items.begin());
}

void MainMenuSelectHorseWindow::OnPageLoaded() {
    // A further page just lengthens the strip, so the chosen horse stays. The first page, also
    // after a new filter, selects its first horse.
    if (strip.Page() > 1 && m_currentHorseId) return ShowPlaceInStrip();

    const bool hasHorses = strip.rows.Count() > 0;
    sheet.SetShown(hasHorses);
    m_panelNotThing.SetShown(!hasHorses);
    btnSelect.SetInteractable(hasHorses);
    if (hasHorses) return ShowHorse(strip.rows.GetItems().front()->Data->id);

    // With no rows the index and the count are both 0, so ShowPlaceInStrip empties the text and
    // disables both arrows.
    m_currentHorseId = 0;
    ShowPlaceInStrip();
    if (m_isAway) return;
    ShowMessage("Information",
                "You don't have a suitable horse for this race.\n" + Demands() +
                    "\nUnder LENDING there are horses to borrow.",
                {this, &MainMenuSelectHorseWindow::OnGoBackMenu});
}

/// What a horse must meet that the player has, or has borrowed.
QString MainMenuSelectHorseWindow::Demands() const {
    const int classNumber = Texts::ClassNumber(Properties().RaceData->racing_class.name);
    if (classNumber == 0) return "A horse can be in one race only.";
    return QString("It is for Class %1, and a horse can be in one race only.").arg(classNumber);
}

// The index isn't tested here: ShowPlaceInStrip disables the arrow that would lead off either end.
void MainMenuSelectHorseWindow::Step(int by) {
    const int index = CurrentIndex() + by;
    ShowHorse(strip.rows.GetItems().at(index)->Data->id);
    strip.rows.ScrollTo(index);
}

// The arrows reach the loaded rows, while the text names the strip's total: with 20 rows loaded
// out of 45, the last one reads "20/45" and the next arrow is off until more arrive.
void MainMenuSelectHorseWindow::ShowPlaceInStrip() {
    const int index = CurrentIndex(), count = strip.rows.Count();
    txtIndex.SetText(count > 0 ? QString("%1/%2").arg(index + 1).arg(strip.Total()) : QString());
    btnPrevious.SetInteractable(index > 0);
    btnNext.SetInteractable(index < count - 1);
    strip.rows.SharedContext().SelectedIndex = index;
    for (SubAvatar* cell : strip.rows.LiveCells()) cell->Select(m_currentHorseId);
}

// The horse that is shown

void MainMenuSelectHorseWindow::ShowHorse(int horseId) {
    // Set before anything is drawn, because ShowPlaceInStrip finds the index and marks the cell by
    // it.
    m_currentHorseId = horseId;
    const HorseDetailData& horse = *Current().horse;
    const Career& career = horse.career;
    sheet.Init(horse, HorseSheet::Usable);
    sheet.txtName.SetText(Texts::Name(horse.Name(), horse.guild.guild_tag));
    sheet.txtCareer.SetText(Texts::BrightCareer(career));
    sheet.txtWinRate.SetText(
        Texts::BrightRates(career.first_count, career.win_count, career.total_number_of_races));
    // Keep worked out this moment from the device's clock, so the countdown has to watch the same
    // one.
    sheet.txtEnergy.Until(Current().nextEnergyAt, {.ended = {this, &MainMenuSelectHorseWindow::ShowEnergy},
                                                   .watch = Countdown::Device,
                                                   .format = TimeOrNothing});
    ShowEnergy();
    ShowPlaceInStrip();
}

void MainMenuSelectHorseWindow::ShowEnergy() {
    const qint64 left = sheet.txtEnergy.MillisecondsLeft();
    // The less time is left, the fuller the bar: 13500000 ms left of 54000000 gives 0.75, and none
    // left gives 1.
    sheet.imgEnergy.SetFill(1 - double(left) / EnergyPeriod);
    sheet.btnAddEnergy.SetInteractable(left > 0);
}

// The stored horse is replaced even when another is on show, so that stepping to it later brings
// up the newer data.
void MainMenuSelectHorseWindow::Update(const HorseDetailData& horse) {
    Keep(horse);
    if (horse.id == m_currentHorseId) ShowHorse(horse.id);
}

void MainMenuSelectHorseWindow::UpdateHorseDetailData(int horseId, Reading::Manner manner) {
    // There is no current horse, and the id is 0, when the strip is empty.
    if (!horseId) return;
    // A failure leads to another try through m_horseRetry, and the repeats are silent whatever the
    // manner of the first. A success resets the retry, and so does hiding the window.
    const auto again = [=, this] {
        m_horseRetry.Again([=, this] { UpdateHorseDetailData(horseId, Reading::Silent); });
    };
    const auto take = [this](const HorseDetailData& horse) {
        m_horseRetry.Reset();
        Update(horse);
    };
    MainMenuApiHelper::GetHorseById(horseId, m_horseReading.Into(manner, take, again));
}

// Entering it

QString MainMenuSelectHorseWindow::JoinQuestion() const {
    const RaceDetailData& race = *Properties().RaceData;
    const QString &home = Current().horse->region, &course = race.course.name;
    QString question = "Are you sure you want to join this race?";
    // A fee replaces the plain question, while the warning about the region is added to whichever
    // question stands.
    if (race.entry_fee != 0)
        question = "You need to pay " + StringUtils::GetNumberFormat(race.entry_fee) +
                   " ORVA to join this race. \nOK?";
    // Case doesn't count, so "Asia" and "ASIA" are one region. If either side is unknown there is
    // no warning.
    if (!home.isEmpty() && !course.isEmpty() && home.toUpper() != course.toUpper())
        question +=
            "\n\n<color=#FFEA00>You are entering your horse in race from different region. Your horse's ability might be decreased</color>";
    return question;
}

void MainMenuSelectHorseWindow::OnSelectHorse() {
    const int raceId = Properties().RaceData->id;
    // The server counts gates from 1, GateId from 0: the first gate is sent as 1.
    ParameterTable entry{{"gate", Properties().GateId + 1}, {"horse_id", m_currentHorseId}};
    if (Properties().IsLock) entry["password"] = Properties().Password;

    // Once: when more is known, they may be choosing again.
    const Callback<> goBack{this, [=, this, hasGone = std::make_shared<bool>()] {
                                // The shared flag lets just one of the outcomes close the window,
                                // and the race's id keeps a late one from closing it while it
                                // serves another race.
                                const bool isHere = Properties().RaceData->id == raceId;
                                if (isHere && !std::exchange(*hasGone, true)) OnGoBackMenu();
                            }};
    // Success, a refusal once it has been read, and an outcome that becomes known later all lead
    // to the same goBack.
    m_join.Run({.deed = {"enter race", raceId, Truths::OfRace(raceId)},
                .question = Question{"Information", JoinQuestion()},
                .send = [=](const auto& answer) { MainMenuApiHelper::GetJoinRace(raceId, entry, answer); },
                .done = [=](const QByteArray&) { goBack(); },
                .refused = [=](const QByteArray& body) { ShowRefusal(body, goBack); },
                .known = goBack});
}

/// The race's window below reads its race anew.
void MainMenuSelectHorseWindow::OnGoBackMenu() {
    // The messages and the entry can both call this late, so a window already closed is left
    // alone.
    if (!IsOpen()) return;
    UI_Close();
    GameApp::Instance()->LoadUserResource(true);
}

}  // namespace Trovenna
