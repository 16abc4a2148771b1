#pragma once

#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;
class GameController;

/// What is shown before a race: the horses at the gates, the weather, a jackpot, each horse by itself, and
/// the gates again. The race's rung says which of these a late viewer has no time for; its EventIntro1 takes
/// over at the end.
class RaceIntro : public Component {
public:
    explicit RaceIntro(GameController& race) : m_race(race) {}

    void ShowHorseAll();      ///< the gates
    void EventIntro0();       ///< the opening is over: ShowOne follows in a moment
    void ShowOne();           ///< the weather, then the horses
    void NextHorse();         ///< for a race that presents them by hand
    void StopPresentation();  ///< also one that is only due

    void ShowWeatherIntroStep(const Callback<>& onStepCompleted);
    void ShowWeather();  ///< at once
    void ShowJackpotRaceIntro(const Callback<>& completedCallback);
    void ShowStartLine(bool show);

    static double GetHorseIntroDelay() { return 3; }
    int CurrentIndex() const { return currentIndex; }

    void OnCreated() override;

private:
    void LineUp();
    void PlaceIcons();
    void LetWeatherIn();
    void BeginPresentation();
    Routine DoNextAllHorse();
    BaseHorseController* Current() const;  ///< none for an empty gate
    void ShowCurrentAlone();

    GameController& m_race;
    int currentIndex = -1;
    TimerHandle m_showOne;
    RoutineHandle IEDoNextAllHorse;
    bool m_isPresentationDue = false;  ///< after the weather and the jackpot
};

}  // namespace Trovenna
