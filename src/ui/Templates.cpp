/*
 * Assembles the window manager's object tree: a frame with layers for panels, windows and popups,
 * and the lists of screens that go with it. Popups joins the shared screens with the caller's own,
 * and WindowManager puts that list and a second one, holding a single message popup, into
 * _layerSettings. The templates are recipes: their lambdas do the building later, so they capture
 * by value what they need from the arguments.
 */
#include "ui/Templates.h"

#include "engine/data/EnumNames.h"
#include "ui/FadeAnimation.h"
#include "ui/ScreenTemplates.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/DateTimePickerPopup.h"
#include "ui/popups/InfoPanel.h"
#include "ui/popups/InputPopup.h"
#include "ui/popups/LoadingPopup.h"
#include "ui/popups/MessegerPopupUI.h"
#include "ui/popups/MiniPopupUI.h"
#include "ui/popups/SearchPopup.h"
#include "ui/popups/SettingsPopup.h"
#include "ui/popups/UserInfoPopup.h"
#include "ui/popups/WarningPopup.h"

namespace Trovenna::Templates {
namespace {

Template Message(const ScreenId<MessegerPopupProperties>& id, bool closesTheOneUnder) {
    return Popup<MessegerPopupUI>(id, "ui/popups/MessegerPopup.qml",
                                  [=](MessegerPopupUI& popup) { popup.useType1 = closesTheOneUnder; });
}

UISettings Popups(const std::vector<Template>& further) {
    // LoadingPopup is built like the other popups, yet flagged as a notice:
    // UIFrameManager::TakesPlace then returns false for it, so opening it closes nothing.
    UISettings settings{
        Frame(),
        {
            Message(ScreenIds::MessegerPopup, true),
            Message(ScreenIds::MessegerPopup2, true),
            Notice<MiniPopupUI>(ScreenIds::MiniPopup, "ui/popups/MiniPopup.qml"),
            Popup<LoadingPopup>(ScreenIds::LoadingPopup, "ui/popups/LoadingPopup.qml",
                                [](LoadingPopup& popup) { popup.isNotice = true; }),
            Popup<WarningPopup>(ScreenIds::WarningPopup, "ui/popups/WarningPopup.qml"),
            Popup<InputPopup>(ScreenIds::InputPopup, "ui/popups/InputPopup.qml"),
            Popup<SearchPopup>(ScreenIds::SearchPopup, "ui/popups/SearchPopup.qml"),
            Popup<SettingsPopup>(ScreenIds::SettingsPopup, "ui/popups/SettingsPopup.qml"),
            Popup<UserInfoPopup>(ScreenIds::UserInfoPopup, "ui/popups/UserInfoPopup.qml"),
            Notice<InfoPanel>(ScreenIds::InfoPanel, "ui/popups/InfoPanel.qml"),
            Popup<DateTimePickerPopup>(ScreenIds::DateTimePickerPopup, "ui/popups/DateTimePickerPopup.qml",
                                       [](DateTimePickerPopup& popup) {
                                           // Popup calls this after it has added the popup
                                           // component, so both pickers land on the popup's own
                                           // object, beside its View.
                                           popup.Owner().Add<DateTimePicker>();
                                           popup.Owner().Add<TimePicker>();
                                       }),
        }};
    settings.screensToRegister.insert(settings.screensToRegister.end(), further.begin(), further.end());
    return settings;
}

}  // namespace

Template Frame() {
    return {"UIFrame", [](Object& frame) {
                frame.Add<View>("ui/frame/UIFrame.qml");
                frame.Add<UIFrame>().allowRaycasterToggle = true;

                Object& panels = frame.AddChild("Panels");
                auto& panelLayer = panels.Add<PanelUILayer>();
                // One child is made per priority, from None up to Blocker, and entered in
                // priorityLayers under it. A priority left out of this list gets no entry here.
                for (const PanelPriority priority : {PanelPriority::None, PanelPriority::Prioritary,
                                                     PanelPriority::Tutorial, PanelPriority::Blocker})
                    panelLayer.priorityLayers[priority] = &panels.AddChild(EnumName(priority));

                auto& windowLayer = frame.AddChild("Windows").Add<WindowUILayer>();
                Object& popups = frame.AddChild("Popups");
                auto& popupLayer = popups.Add<WindowParaLayer>();
                // The window layer needs the popup layer's address, so this link waits until both
                // siblings exist.
                windowLayer.priorityParaLayer = &popupLayer;

                Object& backdrop = popups.AddChild("Backdrop");
                backdrop.Add<View>("ui/frame/Backdrop.qml");
                backdrop.GetPlacement().SetBlocking(true);
                backdrop.SetActive(false);
                popupLayer.darkenBgObject = &backdrop;
            }};
}

Template WindowManager(const std::vector<Template>& furtherPopups) {
    return {"UIFrameManager", [=](Object& object) {
                // The order matters twice: UIFrameManager gives the second entry the higher
                // drawing order, and its CloseAllWindow touches only the first. With the topmost
                // scene frame at 5, the two get 6 and 7.
                object.Add<UIFrameManager>()._layerSettings = {
                    Popups(furtherPopups),
                    {Frame(), {Message(ScreenIds::MessegerPopupM, false)}},
                };
            }};
}

Template LoadingOverlay() {
    return {"FadeAnimation", [](Object& object) {
                // Above OtherLoginOrder at 10000, and above the manager's layers as long as the
                // scene frames they are stacked on stay well below 20000.
                object.GetPlacement().SetOrder(LoadingOrder);
                object.Add<View>("ui/FadeAnimation.qml");
                object.Add<FadeAnimation>();
            }};
}

}  // namespace Trovenna::Templates
