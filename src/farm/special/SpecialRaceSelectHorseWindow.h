#pragma once

#include "core/GameApp.h"
#include "farm/special/SpecialRaceTransfer.h"
#include "kit/PagedList.h"
#include "kit/horse/HorseSheet.h"
#include "kit/horse/SubAvatar.h"
#include "routes/ShowSignal.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct SpecialRaceSelectHorseProperties : WindowProperties {
    HorseDetailListData ListHorse;                       ///< the first page
    bool IsAddHorse = true;                              ///< off: to withdraw
    SpecialRaceScreen Screen = SpecialRaceScreen::NONE;  ///< where it was opened from
};
struct OnShowSpecialRaceSelectHorseWindow : ShowSignal<SpecialRaceSelectHorseProperties> {};

/// Where the player picks one of their horses, to register it for the tournament or to take it out of a farm.
class SpecialRaceSelectHorseWindow : public AWindowController<SpecialRaceSelectHorseProperties> {
public:
    // They fetch the first page by the opener's reading, and open the window with it.
    static void OpenToAdd(Reading& reading);
    static void OpenToWithdraw(Reading& reading) { Open(false, reading); }

    SpecialRaceSelectHorseWindow();

private:
    static void Open(bool isAddHorse, Reading& reading);
    static ParameterTable FirstQuery() { return {{"limit", 10}, {"page", 1}}; }
    static void Send(bool isAddHorse, const ParameterTable& query,
                     const CallbackFor<HorseDetailListDataResponse>& answer);

    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDisabled() override { strip.Clear(); }

    PagedList<SubAvatar>::ItemMaker<HorseDetailData> Keeper();
    int HorseIdAt(int index) const { return strip.rows.GetItems().at(index)->Data->id; }
    void OnPageLoaded();
    void OnStripChanged();
    void LoadMoreHorse();

    void Browse(int index);
    void OnClickSubAvatar(int horseId);
    void InitHorseDataUI(int index);
    void OnValueChanged(bool isOn);
    void ShowButtons();
    void OnClickBack();

    Text txtTitle{this, "txtTitle"};
    Text txtTotalHorse{this, "txtTotalHorse"};
    HorseSheet sheet{this, "sheet"};
    Text txtTokenId{this, "txtTokenId"};
    Toggle selectBox{this, "selectBox"};
    PagedList<SubAvatar> strip{
        this, "strip", {.cellSize = 176, .spacing = 8, .horizontal = true}, Paging::Scroll};
    RegionChoice dropDownRegion{this, "dropDownRegion"};
    Button btnBack{this, "btnBack"};
    Button btnSelect{this, "btnSelect"};
    Text txtSelect{this, "txtSelect"};  ///< it takes this horse alone, whatever is marked
    Button btnWithdraw{this, "btnWithdraw"};
    Button btnPrevious{this, "btnPrevious"};
    Button btnNext{this, "btnNext"};

    QHash<int, HorseDetailData> _horseDetails;  ///< by their ids
    int _currentIndex = 0;                      ///< in the strip
    QSet<int> _horseSelected;
    TimerHandle m_nextTry;
    SpecialRaceTransfer m_transfer;
};

}  // namespace Trovenna
