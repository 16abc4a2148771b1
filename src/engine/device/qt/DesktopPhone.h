#pragma once

#include "engine/device/Phone.h"

namespace engine {

struct PhoneOptions {
    QString platform = "ANDROID";  ///< what the server is told, see Phone::Platform
    bool serverIsHere = false;     ///< a server on this machine is in reach without any network

    /// Shows an address inside the game; false when it isn't one for the game's own windows.
    std::function<bool(const QString& address)> openInside;

    /// Tells the player of an address that nothing on this machine opens.
    std::function<void(const QString& address)> tellUnopened;

    /// Shows the dialog in which the player chooses a picture.
    std::function<void(std::function<void(const QString& path)> chosen)> pickPicture;
};

/// A desktop that plays the phone.
class DesktopPhone : public Phone {
public:
    explicit DesktopPhone(const PhoneOptions& options) : m_options(options) {}

    void SetClipboard(const QString& text) override;
    QString Clipboard() const override;
    void OpenAddress(const QString& address) override;
    void Quit() override;
    QString Platform() const override { return m_options.platform; }
    bool IsOnline() const override;
    void KeepScreenOn(bool on) override;
    void PickPicture(std::function<void(const QString& path)> chosen) override;

private:
    PhoneOptions m_options;
};

}  // namespace engine
