#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

/// Leads from a loaded race to running horses. Whoever comes early waits, then sees as much of the intro as
/// there is time for; a live race starts by the server's clock, a replay after its own count.
class RaceStart : public RacePart {
public:
    using RacePart::RacePart;

    /// Decides by the time left to a live race what the viewer gets to see of its intro.
    void ClimbLadder();
    qint64 TimeMissed() const;  ///< milliseconds of the race that were run before the viewer came
    void StartUnlessWaiting();

    void StartGame();
    void EventIntro1();
    bool IsStarted() const { return m_phase == Phase::Running; }
    void CallOff();  ///< nothing of it comes any more
    bool IsCalledOff() const { return m_phase == Phase::CalledOff; }
    bool IsLate() const { return m_isLate; }  ///< the viewer came after the start

    // Cutting it short.
    void StepSkipIntroNoColdown();           ///< the player doesn't want to wait
    void SetSkipIntroOnLive();               ///< the race doesn't
    void SkipIntroFromSocket();              ///< the server doesn't
    void StartAtOnce();                      ///< it is over already
    void ComeBack(qint64 millisecondsLeft);  ///< from the background, before the start

private:
    enum class Phase { Loading, Waiting, Intro, AtTheGates, Running, CalledOff };

    qint64 MillisecondsLeft() const;
    void SkipIntro();
    void SettleIntro();
    void StartRace();
    void ReleaseHorses();
    void ShowCount(int seconds);
    void StartTrigger();

    Routine UncoverWhenDressed();
    Routine ShowCountDownToStart();
    Routine WaitAtTheGates();
    Routine DoWaitingSocketPackage();

    Phase m_phase = Phase::Loading;
    qint64 remainingTime = -1;  ///< whole seconds
    bool m_isLate = false;
    bool _isNeedSkipIntro = false;  ///< the race is running already
    bool _isSkipIntro = false;      ///< by the player
    bool _skipFromSocket = false;   ///< a live frame has come
    RoutineHandle startCountdown;
    RoutineHandle _startRaceCoroutine;
    RoutineHandle m_waitingForFrame;
};

}  // namespace Trovenna
