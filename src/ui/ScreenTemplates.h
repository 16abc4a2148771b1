#pragma once

#include "engine/View.h"
#include "engine/objects/Template.h"
#include "ui/frame/APanelController.h"
#include "ui/frame/AWindowController.h"
#include "ui/transitions/PopupScaleTransition.h"
#include "ui/transitions/ScreenFadeTransition.h"

/// How the game's screens are made, for the lists of UISettings:
///
///     Templates::Popup<WarningPopup>("ui/popups/WarningPopup.qml")
///
/// Its id is the file's name, unless it is given one. `setUp` changes what this one has of its own.
namespace Trovenna::Templates {

inline QString IdOf(const QString& looks) {
    return looks.section('/', -1).section('.', 0, 0);
}

template <class T>
using SetUp = std::function<void(T&)>;

/// Springs up above the windows and darkens them. Popups stay in sight under one another.
template <std::derived_from<IWindowController> T>
Template Popup(const QString& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& popup = object.Add<T>();
                popup.Properties().isPopup = true;
                popup.Properties().hideOnForegroundLost = false;
                popup.animIn = &object.Add<PopupScaleTransition>();
                if (setUp) setUp(popup);
            }};
}
template <std::derived_from<IWindowController> T>
Template Popup(const QString& looks, SetUp<T> setUp = {}) {
    return Popup<T>(IdOf(looks), looks, std::move(setUp));
}

/// A popup whose place no other takes.
template <std::derived_from<IWindowController> T>
Template InsistentPopup(const QString& id, const QString& looks) {
    return Popup<T>(id, looks, [](T& popup) { popup.isInsistent = true; });
}
template <std::derived_from<IWindowController> T>
Template InsistentPopup(const QString& looks) {
    return InsistentPopup<T>(IdOf(looks), looks);
}

/// Something that comes and goes above the popups without getting in their way.
template <class T>
Template Notice(const QString& id, const QString& looks) {
    return {id, [=](Object& object) {
                object.GetPlacement().SetOrder(1);
                object.Add<View>(looks);
                T& notice = object.Add<T>();
                notice.isNotice = true;
                notice.Properties().hideOnForegroundLost = false;
            }};
}
template <class T>
Template Notice(const QString& looks) {
    return Notice<T>(IdOf(looks), looks);
}

/// Fills the screen. It fades in, and hides while another window is in front.
template <std::derived_from<IWindowController> T>
Template Window(const QString& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& window = object.Add<T>();
                window.animIn = &object.Add<ScreenFadeTransition>();
                if (setUp) setUp(window);
            }};
}
template <std::derived_from<IWindowController> T>
Template Window(const QString& looks, SetUp<T> setUp = {}) {
    return Window<T>(IdOf(looks), looks, std::move(setUp));
}

/// Is there, or isn't.
template <std::derived_from<IPanelController> T>
Template Panel(const QString& id, const QString& looks, SetUp<T> setUp = {}) {
    return {id, [=](Object& object) {
                object.Add<View>(looks);
                T& panel = object.Add<T>();
                if (setUp) setUp(panel);
            }};
}
template <std::derived_from<IPanelController> T>
Template Panel(const QString& looks, SetUp<T> setUp = {}) {
    return Panel<T>(IdOf(looks), looks, std::move(setUp));
}

}  // namespace Trovenna::Templates
