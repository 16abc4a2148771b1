#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/Button.h"
#include "kit/Countdown.h"

namespace Trovenna {

/// How far a race has come, what the player can do about it now, and the three times that count down.
class RaceStatusBar : public Control {
public:
    using Control::Control;

    Button btnView{this, "btnView"};
    Button btnCancel{this, "btnCancel"};

    Signal<> wentLive;            ///< by the countdown, before the server has said so
    Signal<> registrationClosed;  ///< likewise

    void Show(const RaceDetailData& race);  ///< anew, with all countdowns
    void ShowStatus(const RaceDetailData& race);
    void ShowRegistered(const RaceDetailData& race);  ///< after a gate was taken or left
    void HideEntry();                                 ///< while nobody knows whether the player has entered
    void StopCountdowns();

private:
    void SetButtonCase(const RaceDetailData& race);
    void SetStatusCase(const RaceDetailData& race);
    void CountDownCancel(qint64 milliseconds);
    void CountDownRegistration(const RaceDetailData& race);

    Countdown txtStatus{this, "txtStatus"};
    Countdown txtNote{this, "txtNote"};
    Countdown txtRegistration{this, "txtRegistration"};
};

}  // namespace Trovenna
