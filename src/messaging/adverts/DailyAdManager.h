#pragma once

#include <QDate>

#include "base/DSingleton.h"
#include "kit/Reading.h"

namespace Trovenna {

/// Has the player watch one advert a UTC day in the main menu, where the server wants that. When in doubt it
/// counts the day as watched: the server asks for the advert again if it must.
class DailyAdManager : public DSingleton<DailyAdManager> {
public:
    bool HasWatchedDailyAd() const { return _lastCheckedDate.isValid(); }
    bool IsChecking() const { return m_check.IsRunning(); }

    void CheckAndShowDailyAd();
    /// Without asking the server, which has refused to answer before. On the way to the main menu that
    /// happens once: who is refused again after the advert must sign in anew.
    void ForceShowDailyAd();
    void ResetOnLogout();

    void OnCreated() override;
    void OnApplicationFocus() override;

private:
    void ShowMandatoryAdPopup();
    void OpenAdPopup();
    void OnAdCompleted(bool bypassed);
    void MarkAsWatched();
    void ForgetTheDay();

    Routine WaitForNetwork();
    Routine WaitForOverlay();

    QDate _lastCheckedDate;  ///< the day that counts as watched, if any
    QString _lastCheckedGameToken;
    bool _bypassedThisSession = false;
    bool m_hasHeldUpEntry = false;  ///< the server wanted an advert before it let the player in
    Reading m_check{this};
    RoutineHandle m_networkWait;
    RoutineHandle m_fadeWait;
};

}  // namespace Trovenna
