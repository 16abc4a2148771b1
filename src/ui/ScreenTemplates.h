#pragma once

#include "engine/View.h"
#include "engine/objects/Template.h"
#include "ui/ScreenIds.h"
#include "ui/frame/APanelController.h"
#include "ui/frame/AWindowController.h"
#include "ui/transitions/PopupScaleTransition.h"
#include "ui/transitions/ScreenFadeTransition.h"

/// How the game's screens are made, for the lists of UISettings:
///
///     Templates::Popup<WarningPopup>(ScreenIds::WarningPopup, "ui/popups/WarningPopup.qml")
///
/// The id knows the screen's record. `setUp` changes what this one has of its own.
namespace Trovenna::Templates {

template <class T>
using IdOf = ScreenId<std::remove_reference_t<decltype(std::declval<T>().Properties())>>;

template <class T>
using SetUp = std::function<void(T&)>;

/// Springs up above the windows and darkens them. Popups stay in sight under one another.
template <std::derived_from<IWindowController> T>
Template Popup(const IdOf<T>& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& popup = object.Add<T>();
                popup.Properties().isPopup = true;
                popup.Properties().hideOnForegroundLost = false;
                popup.animIn = &object.Add<PopupScaleTransition>();
                if (setUp) setUp(popup);
            }};
}

/// A popup whose place no other takes.
template <std::derived_from<IWindowController> T>
Template InsistentPopup(const IdOf<T>& id, const QString& looks) {
    return Popup<T>(id, looks, [](T& popup) { popup.isInsistent = true; });
}

/// Something that comes and goes above the popups without getting in their way.
template <class T>
Template Notice(const IdOf<T>& id, const QString& looks) {
    return {id, [=](Object& object) {
                object.GetPlacement().SetOrder(1);
                object.Add<View>(looks);
                T& notice = object.Add<T>();
                notice.isNotice = true;
                notice.Properties().hideOnForegroundLost = false;
            }};
}

/// Fills the screen. It fades in, and hides while another window is in front.
template <std::derived_from<IWindowController> T>
Template Window(const IdOf<T>& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& window = object.Add<T>();
                window.animIn = &object.Add<ScreenFadeTransition>();
                if (setUp) setUp(window);
            }};
}

/// Is there, or isn't.
template <std::derived_from<IPanelController> T>
Template Panel(const IdOf<T>& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& panel = object.Add<T>();
                if (setUp) setUp(panel);
            }};
}

}  // namespace Trovenna::Templates
