#pragma once

#include "engine/controls/Text.h"
#include "ui/frame/APanelController.h"

namespace Trovenna {
using namespace engine;

/// The first screen. Behind it the whole client starts: it asks whether this version may still be used, and
/// goes on to the main menu with a saved sign-in, or to the login screen.
class SplashUIPanel : public APanelController<PanelProperties> {
protected:
    void AddListeners() override;
    void OnDestroyed() override;
    void OnPropertiesSet() override;

private:
    void CheckVersion();
    void OfferWayOn();
    Routine CheckVersionWhenTold();
    void OnCheckVersion(bool success, int code, const QByteArray& body);
    Routine GoOn();
    static bool RestoreLoginInfo();
    static void CheckToSkipLogin(bool hasLoginInfo);

    Text m_textVersion{this, "m_textVersion"};
    TimerHandle m_patience;     ///< with the version check
    int m_check = 0;            ///< number of the latest: earlier ones count no more
    bool m_isOffering = false;  ///< to check once more or to sign in
    bool m_isVersionChecked = false;
};

}  // namespace Trovenna
