/*
 * Declares the window around the 3D horse of the "Profile" scene. It is opened with a horse's id,
 * and `horse` holds the detail that CurrentHorse hands out. Frame time and the return from a pause
 * are passed on to `horse`, while the equipment slots and the item window deal with what the horse
 * wears and could wear.
 */
#pragma once

#include "engine/controls/Draggable.h"
#include "profile/horse/HorseProfile.h"
#include "profile/items/HorseItemWindow.h"
#include "profile/items/ProfileEquipmentSlots.h"
#include "routes/ShowSignal.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct UserProfileProperties : WindowProperties {
    // Zero stands for no horse: ProfileController answers an id of 0 or less by going to the main
    // menu.
    int HorseId = 0;
};
struct OnShowUserProfileWindow : ShowSignal<UserProfileProperties> {};

/// What lies over the 3D horse in the "Profile" scene. ProfileController opens it, not a frame.
class MainMenuUserProfileWindow : public AWindowController<UserProfileProperties> {
public:
    HorseProfile horse{this, "horse", HorseProfile::WholeName};
    // ProfileController listens to its drags and turns the 3D model by them.
    Draggable turntable{this, "turntable"};  ///< the room that is left for the horse

    void Open(int horseId);
    // Gives a reference, so whoever keeps the detail should copy the shared pointer.
    const std::shared_ptr<HorseDetailData>& CurrentHorse() const { return horse.CurrentHorse(); }
    void OnSetActiveLoadingPanel(bool active) { tfmLoadingPanel.SetShown(active); }
    void OnGoBack();

    void OnUpdate() override { horse.Pass(Clock().Delta()); }
    void OnApplicationPause(bool paused) override {
        if (!paused) horse.ReloadEnergy();
    }

private:
    void AddListeners() override;
    void InitHorseData(const HorseDetailData& detail);
    void OnReset();
    void OnOpenRaceHistory();
    void OnShowNewRecordDetails();

    Button m_btnBack{this, "m_btnBack"};
    Button m_btnQuit{this, "m_btnQuit"};
    Button m_btnRefresh{this, "m_btnRefresh"};
    Button m_btnRaceHistory{this, "m_btnRaceHistory"};
    Button m_btnShowNewRecordDetails{this, "m_btnShowNewRecordDetails"};
    Button m_btnItems{this, "m_btnItems"};
    Control m_imgHorseInactive{this, "m_imgHorseInactive"};
    Control m_borrowIcon{this, "m_borrowIcon"};
    Control objIconVipPass{this, "objIconVipPass"};
    Control objIconNewRecord{this, "objIconNewRecord"};
    Control tfmLoadingPanel{this, "tfmLoadingPanel"};
    ProfileEquipmentSlots m_equipmentSlots{this, "m_equipmentSlots"};
    // Hides itself in its constructor until Init is called.
    HorseItemWindow itemWindow{this, "itemWindow"};
};

}  // namespace Trovenna
