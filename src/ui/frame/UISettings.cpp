/*
 * Builds a frame from its template and leaves the filling to a helper component on the same root
 * object. Once created, the helper makes each listed screen under the frame and registers it by
 * its template's name. With deactivateScreenGOs set, a screen is switched off only after it is
 * registered.
 */
#include "ui/frame/UISettings.h"

namespace Trovenna {

namespace {

/// Makes a frame's screens as soon as the frame is created, which inside a build is only at its end.
class ScreenMaker : public Component {
public:
    explicit ScreenMaker(UISettings settings) : m_settings(std::move(settings)) {}

    void OnCreated() override {
        for (const Template& screen : m_settings.screensToRegister)
            if (UIFrame* frame = Owner().Get<UIFrame>()) Make(screen, *frame);
    }

private:
    void Make(const Template& screen, UIFrame& frame) {
        Object& object = screen.Instantiate(&Owner());
        auto* controller = object.Get<IUIScreenController>();
        if (!controller)
            return Log::Error("[UIConfig] Screen doesn't contain a ScreenController! Skipping " +
                              screen.name);
        frame.RegisterScreen(screen.name, *controller);
        if (m_settings.deactivateScreenGOs) object.SetActive(false);
    }

    // A copy, because OnCreated may run after CreateUIInstance has returned, when the caller's
    // settings may be gone.
    UISettings m_settings;
};

}  // namespace

UIFrame& UISettings::CreateUIInstance(Object* parent) const {
    Object& root = templateUI.Instantiate(parent);
    // The template must have its UIFrame on the root object itself.
    UIFrame& frame = *root.Get<UIFrame>();
    root.Add<ScreenMaker>(*this);
    return frame;
}

QStringList UISettings::ScreenIDs() const {
    QStringList ids;
    for (const Template& screen : screensToRegister) ids << screen.name;
    return ids;
}

}  // namespace Trovenna
