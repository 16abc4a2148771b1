#pragma once

#include <QString>
#include <functional>

namespace engine {

/// What the game asks of the phone (or the desktop) around it.
class Phone {
public:
    virtual ~Phone() = default;

    virtual void SetClipboard(const QString& text) = 0;
    virtual QString Clipboard() const = 0;

    /// Opens a web page, a store page or a wallet link outside the game, without a shell.
    virtual void OpenAddress(const QString& address) = 0;

    virtual void Quit() = 0;
    virtual QString Platform() const = 0;  ///< "ANDROID" or "IOS", as the server knows it
    virtual bool IsOnline() const = 0;
    virtual void KeepScreenOn(bool on) = 0;

    /// Lets the player choose one picture; an empty path when none was chosen.
    virtual void PickPicture(std::function<void(const QString& path)> chosen) = 0;
};

}  // namespace engine
