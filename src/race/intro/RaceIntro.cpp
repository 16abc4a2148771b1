/*
 * Runs the show before a race as a chain of callbacks. The end of the camera path FromAbove leads
 * to EventIntro0, two seconds later ShowOne begins the weather, the jackpot follows, and
 * BeginPresentation then shows the horses by routine or by hand. The routine ends at the gates
 * again, and the end of another path hands over to the race. StopPresentation breaks the chain at
 * the timer, at the flag m_isPresentationDue or in the routine.
 */
#include "race/intro/RaceIntro.h"

#include <QRandomGenerator>

#include "race/camera/CameraManager.h"
#include "race/course/EnvironmentController.h"
#include "race/horse/BaseHorseController.h"
#include "race/scene/GameController.h"
#include "race/ui/UIIngameController.h"
#include "race/ui/WeatherPanel.h"

namespace Trovenna {

void RaceIntro::OnCreated() {
    m_race.cameraManager->introPathEnded.AddListener(
        this, [this](int path) { path == FromAbove ? EventIntro0() : m_race.EventIntro1(); });
}

void RaceIntro::ShowHorseAll() {
    CameraManager& cameras = *m_race.cameraManager;
    ShowStartLine(true);
    cameras.EnableCameraIntro(true);
    switch (m_race.rung) {
        using enum IntroRung;
        case None:
        case _isSkipStep1:
            cameras.PlayIntroCamera(FromAbove);
            break;
        case _isSkipStep1_3:
            cameras.PlayIntroCamera(BeforeTheStart);
            break;
        case _isSkipStep1_2:
            // The capture refers to the camera manager itself, not to the local name, so it still
            // holds when the callback comes after this method has returned.
            ShowWeatherIntroStep({this, [&cameras] { cameras.PlayIntroCamera(AlongTheGates); }});
            break;
        case _isSkipStep1_1plus_2:
            cameras.PlayIntroCamera(AlongTheGates);
            PlaceIcons();
            break;
        case _isSkipStep1_2_3:
            ShowWeatherIntroStep({});
            break;
        case _isSkipStep1_1plus_2_3:
            cameras.PlayIntroCamera(BeforeTheStart);
            PlaceIcons();
            break;
    }
    // After a weather step this is the second time, as ShowWeatherIntroStep lines up too; the
    // horses then get new idle delays.
    LineUp();
}

void RaceIntro::LineUp() {
    constexpr double LongestDelay = 5;
    if (m_race.environmentController) m_race.environmentController->SetEnableStalls(true);
    for (BaseHorseController* horse : m_race.GetListAvailableHorses()) {
        if (horse->IsFinish()) continue;
        horse->PlaceInLane();
        horse->AllowArrow(true);
        horse->Owner().SetActive(true);
        // A random delay of up to five seconds keeps the horses from idling in step.
        horse->Idle(true, QRandomGenerator::global()->bounded(LongestDelay));
    }
}

void RaceIntro::PlaceIcons() {
    ShowWeather();
    m_race.UIController->SetEnableJackpotRaceIcon(m_race.RaceData().jackpot);
}

void RaceIntro::EventIntro0() {
    // A repeated call starts the two seconds anew instead of leaving two timers running.
    m_showOne.Stop();
    m_showOne = After(2, [this] { ShowOne(); });
}

void RaceIntro::ShowOne() {
    StopPresentation();
    ShowStartLine(false);
    // Must come after StopPresentation, which clears the flag, and before the weather step, whose
    // completion asks for it.
    m_isPresentationDue = true;
    ShowWeatherIntroStep({this, &RaceIntro::BeginPresentation});
}

void RaceIntro::StopPresentation() {
    m_showOne.Stop();
    IEDoNextAllHorse.Stop();
    m_isPresentationDue = false;
}

void RaceIntro::ShowWeatherIntroStep(const Callback<>& onStepCompleted) {
    m_race.UIController->HideHorseDetail();
    m_race.UIController->ShowStartRaceInfoPanel(false);
    m_race.cameraManager->EnableCameraIntro(true);
    m_race.cameraManager->PlayIntroCamera(UnderTheSky);
    LineUp();
    // onStepCompleted is copied into the lambda, because the reference may be gone by the time the
    // panel calls back.
    m_race.UIController->GetWeatherPanel().PlayIntro(
        {this, &RaceIntro::LetWeatherIn}, {this, [=, this] { ShowJackpotRaceIntro(onStepCompleted); }});
}

void RaceIntro::ShowWeather() {
    m_race.UIController->GetWeatherPanel().PlaceInCorner();
    LetWeatherIn();
}

void RaceIntro::LetWeatherIn() {
    if (m_race.environmentController) m_race.environmentController->ShowWeatherVFX(m_race.HasWeather());
}

// The callback is handed over whether or not there is a jackpot, since the presentation waits for
// it.
void RaceIntro::ShowJackpotRaceIntro(const Callback<>& completedCallback) {
    m_race.UIController->SetEnableJackpotRaceIntroPanel(m_race.RaceData().jackpot, completedCallback);
}

void RaceIntro::ShowStartLine(bool show) {
    if (m_race.environmentController) m_race.environmentController->SetEnableStartLine(show);
}

void RaceIntro::BeginPresentation() {
    // Taking the flag lets one ShowOne begin one presentation; a callback that arrives after
    // StopPresentation does nothing.
    if (!std::exchange(m_isPresentationDue, false)) return;
    if (m_race.environmentController) m_race.environmentController->SetEnableStalls(false);
    m_race.cameraManager->EnableCameraIntro(false);
    if (m_race.ManualClick)
        NextHorse();
    else
        IEDoNextAllHorse = StartRoutine(DoNextAllHorse());
}

// Each horse takes 3 + 0.5 seconds, so eight take 28. An empty gate is passed over without a wait.
Routine RaceIntro::DoNextAllHorse() {
    constexpr double ChangeOver = 0.5;
    for (BaseHorseController* horse : m_race.Horses) horse->Owner().SetActive(false);
    for (int index = 0; index < m_race.GetAmountHorsesInCurrentRace(); ++index) {
        currentIndex = index;
        BaseHorseController* horse = Current();
        if (!horse) continue;
        ShowStartLine(false);
        if (index == 0) ShowCurrentAlone();  // nobody stands there yet
        m_race.UIController->ShowHorseDetail(horse->Data->GateIndex, *horse,
                                             index == 0 ? 0 : GetHorseIntroDelay(),
                                             {this, [this] {
                                                  // A call that comes once the routine has ended must
                                                  // not hide the line-up again.
                                                  if (IEDoNextAllHorse.IsRunning()) ShowCurrentAlone();
                                              }});
        co_await Wait::Seconds(GetHorseIntroDelay() + ChangeOver);
    }
    m_race.UIController->HideHorseDetail();
    ShowHorseAll();
    m_race.UIController->SetEnableJackpotRaceIcon(m_race.RaceData().jackpot);
    // Under the rung None, ShowHorseAll has just begun FromAbove, whose end would lead to
    // EventIntro0 and present the horses again; AlongTheGates is played instead.
    if (m_race.rung != IntroRung::_isSkipStep1_3) m_race.cameraManager->PlayIntroCamera(AlongTheGates);
}

void RaceIntro::NextHorse() {
    // From the initial -1 the first call shows index 0; in a race of eight, 7 is followed by 0.
    if (++currentIndex >= m_race.GetAmountHorsesInCurrentRace()) currentIndex = 0;
    ShowCurrentAlone();
    if (BaseHorseController* horse = Current())
        m_race.UIController->ShowHorseDetail(horse->Data->GateIndex, *horse, 0, {});
}

BaseHorseController* RaceIntro::Current() const {
    if (currentIndex < 0 || currentIndex >= std::ssize(m_race.Horses)) return nullptr;
    return m_race.Horses[currentIndex]->IsAvailable() ? m_race.Horses[currentIndex] : nullptr;
}

/// The camera begins its move with the same cut that changes the horse.
void RaceIntro::ShowCurrentAlone() {
    // All are hidden before the gate is checked, so an empty one leaves no horse in view.
    for (BaseHorseController* horse : m_race.Horses) horse->Owner().SetActive(false);
    BaseHorseController* horse = Current();
    if (!horse) return;
    horse->SetPosition({});
    horse->AllowArrow(false);  // it stands alone, and the marker would reach into the clock
    horse->Owner().SetActive(true);
    horse->PlayShow(false);
    m_race.cameraManager->StartMoveCameShowUp();
}

}  // namespace Trovenna
