#include "ui/frame/UISettings.h"

namespace Trovenna {

UIFrame& UISettings::CreateUIInstance(Object* parent) const {
    Object& root = templateUI.Instantiate(parent);
    UIFrame& frame = *root.Get<UIFrame>();
    for (const Template& screen : screensToRegister) {
        Object& object = screen.Instantiate(&root);
        if (auto* controller = object.Get<IUIScreenController>()) {
            frame.RegisterScreen(screen.name, *controller);
            if (deactivateScreenGOs) object.SetActive(false);
        } else {
            Log::Error("[UIConfig] Screen doesn't contain a ScreenController! Skipping " + screen.name);
        }
    }
    return frame;
}

QStringList UISettings::ScreenIDs() const {
    QStringList ids;
    for (const Template& screen : screensToRegister) ids << screen.name;
    return ids;
}

}  // namespace Trovenna
