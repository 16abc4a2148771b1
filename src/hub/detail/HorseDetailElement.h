#pragma once

#include "api/records/RaceRecords.h"
#include "kit/Reading.h"
#include "kit/horse/HorseSheet.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// For "HorseViewPopUp".
struct HorsePopupProperties : WindowProperties {
    HorsePopupProperties(int horseId = 0, std::shared_ptr<RaceDetailData> race = {},
                         bool isRecordHolder = false)
        : HorseId(horseId), RaceData(std::move(race)), IsCurrentRecordHolder(isRecordHolder) {}

    int HorseId;
    std::shared_ptr<RaceDetailData> RaceData;
    bool IsCurrentRecordHolder;  ///< it needn't run in the race, and is shown as it is today
};

/// The popup with one horse of a race. Nothing can be changed in it.
class HorseDetailElement : public AWindowController<HorsePopupProperties> {
public:
    static void Open(const HorsePopupProperties& horse);

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { m_reading.Drop(); }

private:
    void Load();
    void Init(const HorseDetailData& horse);

    HorseSheet m_dataContainer{this, "m_dataContainer"};
    Control m_panelLoading{this, "m_panelLoading"};
    Button m_btnRetry{this, "m_btnRetry"};  ///< after a failure
    Button m_btnClose{this, "m_btnClose"};

    Reading m_reading{this};
};

}  // namespace Trovenna
