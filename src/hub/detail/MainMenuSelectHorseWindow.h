#pragma once

#include "core/PatientRetry.h"
#include "kit/Action.h"
#include "kit/PagedList.h"
#include "kit/horse/HorseSheet.h"
#include "kit/horse/SubAvatar.h"
#include "kit/race/GateElement.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// For "MainMenuSelectHorseWindow".
struct SelectHorseWindowProperties : WindowProperties {
    QList<HorseDetailData> HorseData;       ///< what is offered of the first page
    HorseDetailListData HorseListResponse;  ///< that page
    std::shared_ptr<RaceDetailData> RaceData;
    int GateId = 0;  ///< from 0
    bool IsLock = false;
    QString Password;
};
struct OnShowSelectHorseWindow : ShowSignal<SelectHorseWindowProperties> {};

/// Where the player picks one of their horses and enters it into a gate.
class MainMenuSelectHorseWindow : public AWindowController<SelectHorseWindowProperties> {
public:
    /// Asks for the first page of the horses that may run in a race.
    static ParameterTable FirstQuery(int raceId) { return {{"raceId", raceId}, {"limit", 10}, {"page", 1}}; }

    MainMenuSelectHorseWindow();

    void OnSelectHorse();
    void OnGoBackMenu();

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

private:
    struct Offer {
        std::shared_ptr<HorseDetailData> horse;
        qint64 nextEnergyAt = 0;  ///< by the device's clock
    };

    std::shared_ptr<HorseAvatarItemData> Keep(const HorseDetailData& horse);
    PagedList<SubAvatar>::ItemMaker<HorseDetailData> Keeper();
    const Offer& Current() const { return m_offers.at(m_currentHorseId); }
    int CurrentIndex() const;

    void OnPageLoaded();
    QString Demands() const;
    void Step(int by);
    void ShowHorse(int horseId);
    void ShowPlaceInStrip();
    void ShowEnergy();
    void Update(const HorseDetailData& horse);
    void UpdateHorseDetailData(int horseId, Reading::Manner manner = Reading::Told);
    QString JoinQuestion() const;

    HorseSheet sheet{this, "sheet"};
    PagedList<SubAvatar> strip{
        this, "strip", {.cellSize = 176, .spacing = 8, .horizontal = true}, Paging::Scroll};
    GateElement gateElement{this, "gateElement"};
    RegionChoice dropDownRegion{this, "dropDownRegion"};
    Text txtIndex{this, "txtIndex"};
    Control m_panelNotThing{this, "m_panelNotThing"};
    Button btnPrevious{this, "btnPrevious"};
    Button btnNext{this, "btnNext"};
    Button btnSelect{this, "btnSelect"};
    Button btnBack{this, "btnBack"};
    Button btnRaceList{this, "btnRaceList"};

    std::map<int, Offer> m_offers;  ///< by the horses' ids
    int m_currentHorseId = 0;       ///< 0 while there is none
    bool m_isAway = false;          ///< a page of horses may still come after the player has left
    Reading m_horseReading{this};
    PatientRetry m_horseRetry{*this};
    Reading m_wayBack{this, Reading::Here};
    Action m_join{this};
};

}  // namespace Trovenna
