/*
 * Declares the panel that shows a race's details and progress and reports its buttons through
 * PanelSignals. The constructor sets the starting state, OnCreated connects the buttons, and
 * OnStarted reads the music volume. After that the owner pushes values in: UpdateRaceDetail for
 * the race itself, then UpdateTime and SetDistance as it runs. Most of the small setters just pass
 * a value or a visibility on to one control.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/objects/Component.h"
#include "kit/horse/ClassElement.h"
#include "kit/race/RaceFactorConditions.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

struct RaceDetailData;
struct RaceProcessData;

/// What stays on the screen throughout a race: which race it is, its clock, how far there is to go, and the
/// player's buttons.
class RaceInforPanel : public Component {
public:
    // `tells` is kept by reference, so it has to outlive the panel.
    explicit RaceInforPanel(PanelSignals& tells);

    // Besides the header this fills the prize pool and sets the length that SetDistance measures
    // against; the overload below does neither.
    void UpdateRaceDetail(const RaceDetailData& race);
    void UpdateRaceDetail(const RaceProcessData& process);
    void UpdateTime(double milliseconds);
    // Does nothing while the remaining distance is 0, or when `leaderZ` isn't finite.
    void SetDistance(double leaderZ);
    // Any value but 0 lets SetDistance through, and its next update then overwrites the value.
    void SetLastDistance(double metres) { _lastDistance = metres; }  ///< 0 freezes the distance
    void SetRaceStatus(const QString& status) { txtRaceStatus.SetText(status); }
    void UpdateCameMode(const QString& mode) { txtCamMode.SetText(mode); }
    void SetHighlightRaceMode(bool isOn);

    void SetTimeTextVisible(bool visible) { txtTime.SetShown(visible); }
    void ShowButtonSkipIntro(bool show) { btnSkipIntro.SetShown(show); }
    void ShowCamAutoOnOff(bool show) { btnCamModeAutoOnOff.SetShown(show); }
    void ShowSetting(bool show) { settingPanel.SetShown(show); }
    void SetEnablePanelPrizePool(bool show) { panelPrizePool.SetShown(show); }
    void ShowFooter(bool show) { footerObjects.SetShown(show); }
    // Shows header and footer together, and so undoes ShowFooter(false).
    void ShowFull();
    void ShowRaceInfo(bool show) { objHidesOnWin.SetShown(show); }

    void OnCreated() override;
    void OnStarted() override;

private:
    // Defined in the source file, which is enough because the UpdateRaceDetail overloads that use
    // it are defined there too.
    template <class Race>
    void ShowRace(const Race& race, int distance, const QString& fieldType, const QString& className);
    void ShowPrizePool(const RaceDetailData& race);
    void OnMusicButtonPressEvent();
    void ShowMusicIcon();

    Control headerObjects{this, "headerObjects"};
    Text txtRaceTitle{this, "txtRaceTitle"};
    Text txtRaceDistanceTitle{this, "txtRaceDistanceTitle"};
    Text txtRaceType{this, "txtRaceType"};
    Text txtRegion{this, "txtRegion"};
    Image m_imgBackgroundRegion{this, "m_imgBackgroundRegion"};
    ClassElement objClass{this, "objClass"};
    Control m_objIconRaceCreatedByUser{this, "m_objIconRaceCreatedByUser"};
    Control m_objIconRaceCreatedByGuild{this, "m_objIconRaceCreatedByGuild"};

    Control footerObjects{this, "footerObjects"};
    Control panelPrizePool{this, "panelPrizePool"};
    Image _imgPrizePool{this, "_imgPrizePool"};
    Text txtPrizePool{this, "txtPrizePool"};
    RaceFactorConditions m_raceFactorConditions{this, "m_raceFactorConditions"};

    Control objHidesOnWin{this, "objHidesOnWin"};
    Text txtRaceStatus{this, "txtRaceStatus"};
    Text txtTime{this, "txtTime"};
    Text txtRaceDistance{this, "txtRaceDistance"};
    Image imgDistanceRun{this, "imgDistanceRun"};
    Button btnExit{this, "btnExit"};
    Button btnSkipIntro{this, "btnSkipIntro"};

    Control settingPanel{this, "settingPanel"};
    Button btnMusic{this, "btnMusic"};
    Image imgMusic{this, "imgMusic"};
    Button btnSetting{this, "btnSetting"};
    Text txtGraphic{this, "txtGraphic"};
    Button btnCam{this, "btnCam"};
    Text txtCamMode{this, "txtCamMode"};
    Toggle btnCamModeAutoOnOff{this, "btnCamModeAutoOnOff"};

    PanelSignals& m_tells;
    // The race's length in metres, taken from RaceDetailData.
    double _distanceMax = 0;
    // Metres still to go. It starts at 1 rather than 0 so that the first SetDistance isn't taken
    // for a frozen one.
    double _lastDistance = 1;
    // Muting leaves it untouched, as it is the level that the music button restores.
    double _volume = 0;  ///< of the music, when the race began
};

}  // namespace Trovenna
