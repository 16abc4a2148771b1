#pragma once

#include "api/records/MailRecords.h"
#include "hub/lists/RaceListKind.h"
#include "menu/NextRaceStrip.h"
#include "routes/MenuRoutes.h"
#include "ui/frame/APanelController.h"
#include "ui/frame/UIFrame.h"
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

/// The home panel: the broadcast, the next races, and a button for every feature. When the menu is entered it
/// leads on to where the player came from.
class MainMenuStreamPanel : public APanelController<StreamPanelProperties> {
public:
    /// The broadcast is loaded only while the panel is shown.
    void SetActive(bool active);

    void OnClickSchedule() { OpenRaceList(RaceListKind::Next); }
    void OnClickResultRace() { OpenRaceList(RaceListKind::Results); }
    void GetAllUnread();
    void ShowAllUnread(const MailBoxUnread& unread);

    void OnStarted() override;
    void OnUpdate() override;
    void OnApplicationPause(bool paused) override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void BindButtons();
    UIFrame& Frame() const { return *Owner().GetInParents<UIFrame>(); }
    void RestUnderWindows();
    void MakeWay(const QString& music = {});
    std::function<bool()> Presence() const;

    void OpenRaceList(RaceListKind kind);
    void OnClickOpenRace() { OpenRaceList(RaceListKind::Open); }
    void OnClickYourRace() { OpenRaceList(RaceListKind::Mine); }
    void OnShowCreateRaceUI();
    void OnClickLeaderBoard();
    void OnShowListHorseNewRecord();
    void OnClickProfile();
    void OnClickSetting();
    void OnClickBalance();
    void OnClickShopAP();
    void OnClickLending();
    void OnClickSpecialRace();
    void OnClickGuild();
    void OnClickMailBox();
    void OnShowWatchAndEarn();

    void FollowHomeAction();
    void ReturnToSpecialRace();
    void GetRace(const QString& title);

    void ShowWeather(const WeatherRecord& weather);

    Button m_btnOpenRace{this, "m_btnOpenRace"};
    Button m_btnScheduleRace{this, "m_btnScheduleRace"};
    Button m_btnResultRace{this, "m_btnResultRace"};
    Button m_btnYourRace{this, "m_btnYourRace"};
    Button m_btnShowCreateRaceUI{this, "m_btnShowCreateRaceUI"};
    Button m_btnLeaderBoard{this, "m_btnLeaderBoard"};
    Button m_btnShowListHorseNewRecord{this, "m_btnShowListHorseNewRecord"};
    Button m_btnUserProfile{this, "m_btnUserProfile"};
    Button m_btnSetting{this, "m_btnSetting"};
    Button m_btnBalance{this, "m_btnBalance"};
    Button m_btnShopAP{this, "m_btnShopAP"};
    Button m_btnLending{this, "m_btnLending"};
    Button m_btnSpecialRace{this, "m_btnSpecialRace"};
    Button btnGuild{this, "btnGuild"};
    Button m_btnEmail{this, "m_btnEmail"};
    Button m_btnWatchAndEarn{this, "m_btnWatchAndEarn"};

    Control uncovered{this, "uncovered"};  ///< all of it: under a window nothing may keep the screen drawing
    NextRaceStrip strip{this, "strip"};
    Text allUnread{this, "allUnread"};
    AnimatedIcon weatherIcon{this, "weatherIcon"};
    Control m_objDisabledWeatherIcon{this, "m_objDisabledWeatherIcon"};

    Reading m_opening{this, Reading::Here};  ///< what the window that was asked for last needs
    Reading m_unread{this};
    double _currentPassedTime = 0;  ///< since the mail was counted
};

}  // namespace Trovenna
