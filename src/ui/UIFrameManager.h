#pragma once

#include <QStringList>
#include <memory>
#include <vector>

#include "base/DSingleton.h"
#include "ui/ScreenIds.h"
#include "ui/frame/UISettings.h"

namespace Trovenna {
using namespace engine;

/// Closes a window as UIFrameManager::CloseWindow does, for those who don't know the manager.
struct FrameManagerCloseWindowSignal : Signal<QString> {};

/// One frame of the window manager, with the ids of its windows.
struct UILayer {
    Ref<Trovenna::UIFrame> UIFrame;
    QStringList ScreenIds;
};

/// Opens and closes the popups that every part of the game uses, by id, above the screens of the current
/// scene.
///
///     auto message = std::make_shared<MessegerPopupProperties>();
///     message->Message = "The race is full.";
///     UIFrameManager::Instance()->OpenWindow(ScreenIds::MessegerPopup, message, true);
class UIFrameManager : public DSingleton<UIFrameManager> {
public:
    /// Set by the scene; a later layer is drawn above an earlier one.
    std::vector<UISettings> _layerSettings;

    /// With `closePreviousWindow` the window takes the place of its layer's current one; without, it opens
    /// above it. A toast, a bubble and the busy sign neither take a place nor lose theirs.
    template <class Record>
    void OpenWindow(const ScreenId<Record>& windowId,
                    std::type_identity_t<std::shared_ptr<Record>> properties, bool closePreviousWindow) {
        Open(windowId, std::move(properties), closePreviousWindow);
    }

    /// Closes that window wherever it stands, and no other. Nothing happens when it isn't open.
    void CloseWindow(const QString& windowId);

    IWindowController* FindWindow(const QString& windowId) const;
    bool IsOpen(const QString& windowId) const;

    /// Hides all popups but one. What stands on the layers above the first one stays.
    void CloseAllWindow(const QString& exceptedWindowId = {});

    /// A popup has just closed by itself: a tap that was meant for it answers none that it has uncovered.
    void DropTouch();

    void OpenPanel(const QString& panelId);

    const std::vector<UILayer>& Layers() const { return uiLayers; }

    void OnCreated() override;

private:
    void Open(const QString& windowId, std::shared_ptr<WindowProperties> properties,
              bool closePreviousWindow);
    UILayer* FindLayer(const QString& screenId);
    static bool TakesPlace(const UILayer& layer, const QString& windowId);

    std::vector<UILayer> uiLayers;
};

}  // namespace Trovenna
