/*
 * Takes a race from loading, over the intro and the gates, to running horses. For a live race
 * ClimbLadder has to come before StartGame, as it sets the rung, the lateness and the skipping
 * that StartGame goes by. From then on two routines work together: one counts the seconds down in
 * remainingTime, the other stands at the gates until that number is 0 and calls StartRace. The
 * skips join the same path and stop the routine they overtake. Outside auto mode the horses are
 * released by a further routine, which may wait for a live frame.
 */
#include "race/scene/RaceStart.h"

#include "api/ServerSettings.h"
#include "api/WebRequestManager.h"
#include "content/UISoundManager.h"
#include "kit/GameConstant.h"
#include "race/camera/CameraManager.h"
#include "race/horse/BaseHorseController.h"
#include "race/intro/RaceIntro.h"
#include "race/playback/GameRecorderController.h"
#include "race/playback/RaceRecording.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceLoader.h"
#include "race/scene/RaceSkip.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

namespace {

// Both rungs leave out the opening but keep the presentation, so the intro sets in with a single
// horse instead of the whole field.
bool BeginsWithHorses(IntroRung rung) {
    return rung == IntroRung::_isSkipStep1 || rung == IntroRung::_isSkipStep1_3;
}

}  // namespace

// Before the intro

qint64 RaceStart::MillisecondsLeft() const {
    // Negative once a live race has started. A replay has no clock to wait for and gets 0, which
    // also lets its countdown end before the first step.
    return game.IsLive() ? game.StartTime() - ServerNow() : 0;
}

void RaceStart::ClimbLadder() {
    if (!game.IsLive() || IsCalledOff()) return;
    const qint64 left = MillisecondsLeft();
    m_isLate = left <= 0;
    const float intro = game.GetTotalIntroDurations();
    // The division drops the started second: with 45,900 ms left, 45 s count, and an intro of 45.5
    // s no longer fits.
    if (intro <= float(left / 1000)) {
        m_phase = Phase::Waiting;
        Panels().ShowLoading(false);
        Panels().SetTimeTextVisible(false);
        Panels().ShowStartingPanel(true, game.StartTime(), intro, {this, &RaceStart::StartGame});
    } else if (const auto rung = RungFor(left)) {
        game.rung = *rung;
    } else {
        // Reached when the start is too near for the lowest rung, or past. The intro is dropped
        // only from a full second after the start: -1000 skips it, -999 doesn't.
        _isNeedSkipIntro = left <= -1000;
    }
}

qint64 RaceStart::TimeMissed() const {
    return _isNeedSkipIntro ? -MillisecondsLeft() : 0;
}

void RaceStart::StartUnlessWaiting() {
    if (m_phase == Phase::Loading) StartGame();
}

// The intro

void RaceStart::StartGame() {
    // Relies on the order of Phase. The waiting panel, the loader's path and the skips can all
    // call this, but only the first call begins the intro, and CalledOff, the last value, keeps it
    // from beginning at all.
    if (m_phase >= Phase::Intro) return;
    m_phase = Phase::Intro;
    StartRoutine(UncoverWhenDressed());
    Panels().ShowRaceInfo(true);
    if (game.rung != IntroRung::_isSkipStep1_1plus_2_3) Panels().ShowIntro(game.GetListAvailableHorses());

    if (_isNeedSkipIntro)
        EventIntro1();
    else if (BeginsWithHorses(game.rung))
        Intro().ShowOne();
    else
        Intro().ShowHorseAll();
    startCountdown = StartRoutine(ShowCountDownToStart());
}

Routine RaceStart::UncoverWhenDressed() {
    if (!game.IsLive()) {
        constexpr double Patience = 8;  // seconds: soon after, the panel would tell of a lost connection
        const double longest = Device().time->SinceStart() + Patience;
        Panels().ShowLoading(true);
        // Ends on the first of three things: the horses are dressed, the race is already ending,
        // or the patience is used up. Without the last two the notice could stay for good.
        co_await Wait::Until([=, this] {
            return Loader().AreHorsesDressed() || Ending().HasBegun() ||
                   Device().time->SinceStart() > longest;
        });
    }
    Panels().ShowLoading(false);
    Cameras().DisableCamDefault();
    if (!m_isLate || game.gameMode == GameController::GameMode::AUTO) co_return;
    // Until their first step is run, the horses of a race that is under way stand in their gates.
    co_await Wait::Until([this] { return Playback().HasPlayed() || Ending().HasBegun(); });
    co_await Wait::RealSeconds(0.2);
    Panels().ShowLoadingRaceData(false);
}

Routine RaceStart::ShowCountDownToStart() {
    Panels().SetTimeTextVisible(game.IsLive());
    // Each second ends on a whole second before the start, so that 0 is the start itself.
    for (remainingTime = MillisecondsLeft() / 1000; remainingTime > 0;) {
        Panels().UpdateTime(double(remainingTime) * 1000);
        if (remainingTime <= GameConstant::TIME_START_COUNT_DOWN) ShowCount(int(remainingTime));
        co_await Wait::Until([this] { return MillisecondsLeft() <= (remainingTime - 1) * 1000; });
        // Rounds up, and reads the clock again instead of counting by one. With 2,990 ms left this
        // gives 3; after a stall that leaves 1,500 ms it gives 2, so the 3 is passed over and the
        // count stays true to the server.
        remainingTime = (MillisecondsLeft() + 999) / 1000;
        if (remainingTime <= 0) ShowCount(0);
    }
    if (game.IsForGameStreaming() && game.IsLive()) EventIntro1();  // no frame will come to start it
}

void RaceStart::ShowCount(int seconds) {
    Panels().ShowStartRaceInfoPanel(false);
    Panels().setCD(true, seconds * 1000);
    // The 0 is shown without a sound. It stays on the screen until someone calls setCD(false, 0).
    if (UISoundManager* sound = UISoundManager::Instance(); sound && seconds > 0)
        sound->PlayCountDownMusic("Count" + QString::number(seconds));
}

void RaceStart::ComeBack(qint64 millisecondsLeft) {
    // If the whole intro still fits, nothing is changed. Otherwise the rung is chosen again, and
    // an intro that has begun is taken up from there; with no rung left it is skipped.
    if (game.GetTotalIntroDurations() <= float(millisecondsLeft / 1000)) return;
    const auto rung = RungFor(millisecondsLeft);
    if (rung) game.rung = *rung;
    if (m_phase < Phase::Intro) return;  // the waiting panel is about to begin it

    Intro().StopPresentation();
    // Returns before HideHorseDetail below, which would close the presentation that ShowOne has
    // just opened.
    if (rung && BeginsWithHorses(*rung)) return Intro().ShowOne();
    if (rung)
        Intro().ShowHorseAll();
    else
        SkipIntro();
    Panels().HideHorseDetail();
}

void RaceStart::CallOff() {
    StopAllRoutines();
    // StartGame and EventIntro1 both turn back in this phase, so a callback that comes late can't
    // bring the intro back.
    m_phase = Phase::CalledOff;
}

// Cutting it short

void RaceStart::StepSkipIntroNoColdown() {
    _isSkipIntro = true;
    // At the gates the routine is stopped, so its work is done here: show the 0, start the race,
    // take the count away. During the intro SkipIntro leads to the gates instead, where
    // _isSkipIntro spares a replay its count.
    if (m_phase == Phase::AtTheGates) {
        _startRaceCoroutine.Stop();
        Panels().setCD(true, 0);
        StartRace();
        Panels().setCD(false, 0);
    } else {
        SkipIntro();
    }
    Panels().ShowButtonSkipIntro(true);
}

void RaceStart::SetSkipIntroOnLive() {
    // Set before StartGame, which then goes straight to the gates. If the intro was already
    // showing, StartGame does nothing and SkipIntro cuts it short.
    _isNeedSkipIntro = _skipFromSocket = true;
    StartGame();
    SkipIntro();
}

void RaceStart::SkipIntroFromSocket() {
    _skipFromSocket = true;
    SkipIntro();
}

void RaceStart::SkipIntro() {
    // Only a showing intro is led on to the gates. In every other phase the call just tidies the
    // screen.
    if (m_phase == Phase::Intro) {
        Intro().StopPresentation();
        Intro().ShowHorseAll();
        EventIntro1();
    }
    SettleIntro();
}

/// Leaves the screen as a whole intro would have left it.
void RaceStart::SettleIntro() {
    Intro().StopPresentation();
    Intro().ShowWeather();
    Panels().SetEnableJackpotRaceIcon(Race().jackpot);
    if (m_phase != Phase::Running) Panels().HideHorseDetail();
}

void RaceStart::StartAtOnce() {
    // Here the race has started and its horses wait for a frame. The stopped routine can neither
    // take its loading notice away nor release them, so both are done for it.
    if (m_waitingForFrame.IsRunning()) {
        m_waitingForFrame.Stop();
        Panels().ShowLoading(false);
        ReleaseHorses();
    }
    if (IsStarted()) return;
    SetSkipIntroOnLive();
    // The gates' routine would call StartRace as well, and a second start would put the horses
    // back in their lanes.
    _startRaceCoroutine.Stop();
    StartRace();
    Panels().setCD(false, 0);
}

// The start

void RaceStart::EventIntro1() {
    if (m_phase != Phase::Intro) return;
    m_phase = Phase::AtTheGates;
    Skip().OfferButton();
    Panels().SetEnableJackpotRaceIcon(Race().jackpot);
    _startRaceCoroutine = StartRoutine(WaitAtTheGates());
}

Routine RaceStart::WaitAtTheGates() {
    Cameras().PlayIntroCamera(BeforeTheStart);
    // remainingTime belongs to ShowCountDownToStart. A live race has been counted down by then; a
    // replay passes at once and counts here, in steps of scene time.
    co_await Wait::Until([this] { return remainingTime <= 0; });
    if (!game.IsLive() && !_isSkipIntro) {
        for (int seconds = GameConstant::TIME_START_COUNT_DOWN; seconds > 0; --seconds) {
            ShowCount(seconds);
            co_await Wait::Seconds(1);
        }
        ShowCount(0);
    }
    StartRace();
    co_await Wait::Seconds(1.2);
    Panels().setCD(false, 0);
}

void RaceStart::StartRace() {
    // Has to come before the phase becomes Running, because SettleIntro then no longer hides the
    // horse detail.
    SettleIntro();
    m_phase = Phase::Running;
    startCountdown.Stop();
    Skip().OnRaceStarted();
    PlayMusic(GameConstant::BGM_INGAME, false);

    for (BaseHorseController* horse : game.GetListAvailableHorses()) {
        horse->Owner().SetActive(true);
        // A horse that has finished keeps its place, and ReleaseHorses passes it over too. Both
        // matter when the race is already over for some.
        if (!horse->IsFinish()) horse->PlaceInLane();
    }
    if (game.gameMode == GameController::GameMode::AUTO) {
        ReleaseHorses();
        Recording().RecordRaceStart();
    } else {
        m_waitingForFrame = StartRoutine(DoWaitingSocketPackage());
        World::Current().mainThread.Add(Guard(this, [this] { StartTrigger(); }));
        Playback().RecordPlay(!game.IsLive());
    }
    game.LoadCamUI();
    Panels().SetHighlightRaceMode(game.IsHighlightRaceMode);
    Panels().ShowStartRaceInfoPanel(false);
    Panels().ShowMainGamePanel(true, game.GetListAvailableHorses());
}

Routine RaceStart::DoWaitingSocketPackage() {
    if (game.IsLive() && !game.IsForGameStreaming() && !_skipFromSocket) {
        const qint64 began = ServerNow();
        // The longest wait is the gap between the planned and the real start. With a gap of 3,000
        // ms and no frame, the notice shows from about 500 ms to 3,000 ms; then the horses are
        // released anyway.
        const qint64 longest = Race().real_start_at - Race().start_at;
        const auto isOver = [=, this] { return _skipFromSocket || ServerNow() > began + longest; };
        // The first frame sets out at this very moment; only one that is late is worth a word.
        co_await Wait::Until([&] { return isOver() || ServerNow() > began + 500; });
        if (!isOver()) {
            Panels().ShowLoading(true);
            co_await Wait::Until(isOver);
            Panels().ShowLoading(false);
        }
    }
    ReleaseHorses();
}

void RaceStart::ReleaseHorses() {
    Intro().ShowStartLine(false);
    for (BaseHorseController* horse : game.GetListAvailableHorses()) {
        if (horse->IsFinish()) continue;
        if (game.gameMode == GameController::GameMode::AUTO)
            horse->RunOnItsOwn(game.FinishLine());
        else
            horse->PlayRun();
    }
}

void RaceStart::StartTrigger() {
    const QString host = ServerSettings::For(GameBuildConfig::instance().serverMode).testHost;
    // Only settings that name a test host lead to a request. Its answer is not used.
    if (!host.isEmpty()) WebRequestManager::Instance()->GetText(host + "/api/v1/test/socket", {});
}

}  // namespace Trovenna
