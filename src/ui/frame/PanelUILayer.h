#pragma once

#include <map>

#include "ui/frame/APanelController.h"
#include "ui/frame/AUILayer.h"

namespace Trovenna {

/// The screens that stand side by side.
class PanelUILayer : public AUILayer<IPanelController> {
public:
    /// Where panels of each priority stand; below this layer itself when theirs has no place.
    std::map<PanelPriority, Ref<Object>> priorityLayers;

    void ShowScreen(IPanelController& panel, const std::shared_ptr<IScreenProperties>& props) override {
        panel.Show(props);
    }
    void HideScreen(IPanelController& panel) override { panel.Hide(); }
    bool IsPanelVisible(const QString& id) const {
        const IPanelController* panel = Find(id);
        return panel && panel->IsVisible();
    }

protected:
    void ProcessScreenRegister(IPanelController& panel) override {
        const auto place = priorityLayers.find(panel.Priority());
        panel.Owner().SetParent(place != priorityLayers.end() ? place->second.Get() : &Owner());
    }
};

}  // namespace Trovenna
