#pragma once

#include <vector>

#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Object.h"
#include "engine/time/Tween.h"
#include "race/ui/LeaderMode.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {
using namespace engine;

class EndGamePanel;
class ErrorLoadingPanel;
class HorseShowUpPanel;
class InGameErrorPopup;
class JackpotRacePanel;
class LoadingMapUI;
class MainGamePanel;
class RaceInforPanel;
class SpecialRaceWaitingPanel;
class StartRaceInfoPanel;
class TimeCountDownPanel;
class WaitingPanel;
class WeatherPanel;
class WinnerPanel;
struct RaceDetailData;
struct RacePrizeRes;
struct RaceProcessData;

/// The one way from a race to its panels: it shows, hides and fills them when it is told to, and `tells` what
/// the player pressed. When a panel is due is the race's business.
class UIIngameController : public Component {
public:
    using Horses = std::vector<BaseHorseController*>;

    /// The interface, as a child of `parent`. Add it after the 3D view, which it is drawn over.
    static UIIngameController& AddTo(Object& parent);

    PanelSignals tells;

    /// Makes the panels and shows that the race's data is being loaded. Everything else comes after it.
    void CreateUI();
    RaceInforPanel& GetRaceInforPanel() const { return *_raceInfoPanel; }
    WeatherPanel& GetWeatherPanel() const { return *weatherPanel; }

    // Waiting and failing.
    void ShowLoading(bool show);
    void ShowLoadingRaceData(bool show);
    void ShowErrorLoading(bool show);  ///< the connection is lost
    void ShowLoadingMap(bool show, bool isRightAway);
    /// No text is "Disconnect, please try again!"; no action leads home.
    void ShowPopupMess(bool isShow, bool showBack, const QString& text = {}, const Callback<>& onBack = {});
    void SetMiniError(const QString& error);

    // Before the start. Times are Unix milliseconds of the server's clock.
    /// Counts down to `time` and hands over when no more than the intro is left.
    void ShowStartingPanel(bool show, qint64 time, double introSeconds, const Callback<>& onStartCDDone);
    RoutineHandle ShowSpecialRaceWaitingPanel(qint64 raceStartTime, double introSeconds);
    void ShowIntro(const Horses& horses);
    void ShowStartRaceInfoPanel(bool visible);
    void ShowHorseDetail(int gateIndex, BaseHorseController& horse, double timeShowEffect,
                         const Callback<>& onChangeEvent);
    void HideHorseDetail();
    void SetEnableJackpotRaceIntroPanel(bool isJackpotRace, const Callback<>& completedCallback);
    void SetEnableJackpotRaceIcon(bool isEnable);
    void setCD(bool show, qint64 milliseconds);

    // The race information.
    void ShowRaceDetail(const RaceDetailData& race);
    void ShowRaceDetail(const RaceProcessData& process);
    void ShowRaceInfo(bool show);
    void ShowButtonSkipIntro(bool show);
    void ShowSetting(bool show);
    void ShowSettingCamAutoOnOff(bool isShow);
    /// Music, graphics and camera can't be changed during the last 300 m, nor the camera before it is first
    /// told.
    void SetHighlightRaceMode(bool isOn);
    void SetRaceStatus(const QString& status);
    void UpdateCamMode(const QString& mode);
    void SetTimeTextVisible(bool visible);
    void UpdateTime(double milliseconds);
    void RaceInfoSetDistance(double leaderZ);  ///< how far the leading horse has come

    // The ranking.
    void ShowMainGamePanel(bool show, const Horses& horses = {});
    void LeaderboardShow();
    void LeaderboardHide();
    void LeaderboardChangeMode(LeaderMode mode);
    void LeaderboardHorseEndRace(BaseHorseController& horse);
    void SetReloadRankSkip300m(bool skip);

    // The result.
    void LoadPrizePanel(const RacePrizeRes& prizes, const RaceDetailData& race,
                        bool hasHorseReachedNewRecord);
    void ShowPrize();
    void ShowWinner(BaseHorseController& horse, bool hasHorseReachedNewRecord);
    void ShowEndPanel();
    void HideAllInGamePanel();

private:
    template <class Panel, class... Arguments>
    Panel* Create(const QString& looks, Arguments&&... arguments);

    Text txtMiniError{this, "txtMiniError"};
    Tween m_ticker;

    Ref<MainGamePanel> _mainGamePanel;
    Ref<RaceInforPanel> _raceInfoPanel;
    Ref<StartRaceInfoPanel> _startRaceInfoPanel;
    Ref<HorseShowUpPanel> _horseShowUpPanel;
    Ref<WeatherPanel> weatherPanel;
    Ref<JackpotRacePanel> jackpotRacePanel;
    Ref<TimeCountDownPanel> _timeCountDownPanel;
    Ref<WinnerPanel> winnerPanel;
    Ref<EndGamePanel> endGamePanel;
    Ref<ErrorLoadingPanel> _loadingPanel;
    Ref<ErrorLoadingPanel> _loadingDataPanel;
    Ref<LoadingMapUI> _loadingMapUI;

    // Made when they are first needed.
    Ref<WaitingPanel> _waitingPanel;
    Ref<SpecialRaceWaitingPanel> _specialRaceWaitingPanel;
    Ref<ErrorLoadingPanel> _errorLoadingPanel;
    Ref<InGameErrorPopup> _inGameErrorPopup;
};

}  // namespace Trovenna
