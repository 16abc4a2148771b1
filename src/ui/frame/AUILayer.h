#pragma once

#include <vector>

#include "engine/Log.h"
#include "engine/objects/Object.h"
#include "ui/frame/IUIScreenController.h"

namespace Trovenna {

/// The screens of one kind in a frame, by id.
template <std::derived_from<IUIScreenController> TScreen>
class AUILayer : public Component {
public:
    virtual void ShowScreen(TScreen& screen, const std::shared_ptr<IScreenProperties>& props) = 0;
    virtual void HideScreen(TScreen& screen) = 0;

    /// Hides every screen but one.
    virtual void HideAll(bool animate, const QString& exceptedId = {}) {
        const auto screens = registeredScreens;  // hiding one may close or open others
        for (const Ref<TScreen>& screen : screens)
            if (screen && (exceptedId.isEmpty() || screen->ScreenId() != exceptedId)) screen->Hide(animate);
    }

    void RegisterScreen(const QString& id, TScreen& screen) {
        if (IsScreenRegistered(id))
            return Log::Error("[AUILayerController] Screen controller already registered for id: " + id);
        screen.SetScreenId(id);
        registeredScreens.push_back(&screen);
        screen.ScreenDestroyed.AddListener(this, [this](IUIScreenController* gone) {
            ProcessScreenUnregister(static_cast<TScreen&>(*gone));
        });
        ProcessScreenRegister(screen);
    }

    /// It lives on, but can't be asked for by its id any more.
    void UnregisterScreen(const QString& id, TScreen& screen) {
        if (IsScreenRegistered(id)) return ProcessScreenUnregister(screen);
        Log::Error("[AUILayerController] Screen controller not registered for id: " + id);
    }

    void ShowScreenById(const QString& id, const std::shared_ptr<IScreenProperties>& props = {}) {
        if (TScreen* screen = Find(id)) return ShowScreen(*screen, props);
        Log::Error("[AUILayerController] Screen ID " + id + " not registered!");
    }
    void HideScreenById(const QString& id) {
        if (TScreen* screen = Find(id)) return HideScreen(*screen);
        Log::Error("[AUILayerController] Could not hide Screen ID " + id +
                   " as it is not registered to this layer!");
    }

    bool IsScreenRegistered(const QString& id) const { return Find(id) != nullptr; }
    TScreen* Find(const QString& id) const {
        for (const Ref<TScreen>& screen : registeredScreens)
            if (screen && screen->ScreenId() == id) return screen.Get();
        return nullptr;
    }

protected:
    /// Takes over a new screen: below this layer's object, unless the layer knows a better place.
    virtual void ProcessScreenRegister(TScreen& screen) { screen.Owner().SetParent(&Owner()); }
    virtual void ProcessScreenUnregister(TScreen& screen) {
        std::erase_if(registeredScreens,
                      [&](const Ref<TScreen>& other) { return !other || other == &screen; });
    }

private:
    std::vector<Ref<TScreen>> registeredScreens;
};

}  // namespace Trovenna
