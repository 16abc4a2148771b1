#pragma once

#include <stdexcept>

#include "engine/World.h"
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "ui/UIFrameManager.h"
#include "ui/frame/UIFrame.h"

namespace Trovenna {

/// What players can do with the running game: read what it shows, type, and press.
struct Player {
    /// The broadcast on the home panel is a scene too, but the player stays in the menu.
    static QString Scene() {
        const Scenes& scenes = World::Current().scenes;
        return scenes.IsLoaded("MainMenu") ? "MainMenu" : scenes.Active().Name();
    }

    /// A control on a screen that is shown. A part stands behind its whole and a point: "races.btnSearch".
    template <class T>
    static T& On(const QString& name) {
        for (Component* component : World::Current().FindAll<Component>()) {
            if (!component->IsActive()) continue;
            for (Control* control : component->Controls())
                if (auto* found = dynamic_cast<T*>(Within(*control, name))) return *found;
        }
        throw std::runtime_error("There is no " + name.toStdString() + " on the screen");
    }
    static void Press(const QString& button) { On<Button>(button).Press(); }
    static void Type(const QString& field, const QString& text) { On<InputField>(field).Type(text); }
    static QString Read(const QString& label) { return On<Text>(label).GetText(); }

    /// Id of the popup in front; of the toast or bubble only where there is no other.
    static QString Popup() {
        const IWindowController* window = FrontWindow();
        return window ? window->ScreenId() : QString();
    }
    /// "Title: Message" of the popup in front.
    static QString Message() {
        const IWindowController* window = FrontWindow();
        if (!window) return {};
        QStringList texts;
        for (Control* control : window->Controls())
            if (control->Name() == "m_txtTitle" || control->Name() == "m_txtContent")
                texts << static_cast<Text*>(control)->GetText();
        return texts.join(": ");
    }

    /// The text of the toast, while it is shown.
    static QString Toast() {
        const UIFrameManager* windows = UIFrameManager::Instance();
        if (!windows || !windows->IsOpen(ScreenIds::MiniPopup)) return {};
        return static_cast<Text*>(windows->FindWindow(ScreenIds::MiniPopup)->Controls().front())->GetText();
    }

private:
    static Control* Within(Control& whole, const QString& name) {
        if (whole.Name() == name) return &whole;
        if (!name.startsWith(whole.Name() + u'.')) return nullptr;
        for (const QVariant& part : whole.Parts())
            if (Control* found = Within(*static_cast<Control*>(part.value<QObject*>()), name)) return found;
        return nullptr;
    }

    static const IWindowController* FrontWindow() {
        const UIFrameManager* windows = UIFrameManager::Instance();
        if (!windows) return nullptr;
        const IWindowController* front = nullptr;
        for (const IWindowController* window : windows->Owner().GetAllInChildren<IWindowController>())
            if (window->IsOpen()) front = window;
        return front;
    }
};

}  // namespace Trovenna
