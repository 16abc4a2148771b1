#pragma once

#include "kit/horse/ArmorSkinUI.h"
#include "kit/horse/HorseAvatarUIController.h"
#include "profile/horse/HorseProfile.h"
#include "routes/ProfileRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The profile of a horse in the guild's farm: a window of the main menu, with a portrait for a picture.
class MyHorseInfoWindow : public AWindowController<MyHorseInfoWindowProperties> {
public:
    void OnUpdate() override { horse.Pass(Clock().Delta()); }
    void OnApplicationPause(bool paused) override {
        if (!paused) horse.ReloadEnergy();
    }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnGoBack();

    Button _btnBack{this, "_btnBack"};
    HorseProfile horse{this, "horse", HorseProfile::ShortName};
    HorseAvatarUIController _horseAvatarUIController{this, "_horseAvatarUIController"};
    DictionaryArmorSkinUI _dicArmorSkinUIs{this, "_dicArmorSkinUIs"};
};

}  // namespace Trovenna
