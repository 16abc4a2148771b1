#pragma once

#include "hub/detail/GateHorseElement.h"
#include "hub/detail/GateJoin.h"
#include "hub/detail/GateResultHorseElement.h"
#include "hub/detail/RaceBanner.h"
#include "hub/detail/RaceFeed.h"
#include "hub/detail/RaceStatusBar.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// A race has changed, and its window must fetch it again; -1 stands for whichever race is shown.
struct OnUpdateRaceDetail : Signal<int> {};

/// A horse has been picked for a gate, counted from 0.
struct OnLoadSelectHorse : Signal<const HorseDetailData&, int> {};

/// One race with its gates or its result. From here the player enters it, leaves it and watches it. The main
/// menu has one such window, and the window manager another, which lies over the race scene.
class MainMenuRaceDetailWindow : public AWindowController<MainMenuRaceDetailProperties> {
public:
    // What OnLoadSelectHorse told last, until the player withdraws or goes back.
    HorseDetailData HorseSelected;
    int GateIndex = 0;

    void OnView();
    void OnCancelRace();
    void OnDeleteRaceCreatedByUser();
    void OnGoBackMenu();

    /// The player has created it, or leads the guild that did.
    static bool IsOwn(const RaceDetailData& race);

    void OnDisabled() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void ListenToRace();
    RaceDetailData& Race() const { return *m_data; }

    void InitData();
    void OnUnreadable();
    bool IsBeingDeleted() const;  ///< by the player, as far as the game knows
    void ShowGates();
    void ShowProgress();

    void GetSelectHorse(const HorseDetailData& horse, int gateIndex);
    void OnGateTapped(int gateIndex);
    void OnRegistrationClosed();
    void TellTooFewHorses();
    void TellCancellation(const QString& title, const QString& message, const Callback<>& onOK);
    void OpenResultPage(QString RaceResultContractData::* link, const QString& site);

    Text txtTitle{this, "txtTitle"};
    RaceBanner banner{this, "banner"};
    RaceStatusBar bar{this, "bar"};
    List<GateHorseElement> gates{this, "gates", {.cellSize = 98, .spacing = 8, .columns = 2}};
    List<GateResultHorseElement> results{this, "results", {.cellSize = 92, .spacing = 6}};
    Button btnBack{this, "btnBack"};
    Button btnDelete{this, "btnDelete"};
    Button btnRetry{this, "btnRetry"};  ///< in the place of gates that may be out of date
    Button m_raceResult{this, "m_raceResult"};
    Button btnResultDetail{this, "btnResultDetail"};

    std::shared_ptr<RaceDetailData> m_data;
    bool m_isRegistrationClosed = false;
    bool _isShownMessageRaceHasBeenCanceled = false;

    RaceFeed m_feed{*this};
    GateJoin m_join;
    Reading m_resultPage{this, Reading::Here};
    Reading m_wayBack{this, Reading::Here};
    Action m_withdraw{this};
    Action m_delete{this};
};

}  // namespace Trovenna
