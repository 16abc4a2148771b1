/*
 * Declares the settings popup, in which the notification switch is the one control that waits for
 * an answer.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/SettingsPopUpProperties.h"

namespace Trovenna {

/// Volumes, push messages, the version and the privacy policy.
class SettingsPopup : public AWindowController<SettingsPopUpProperties> {
public:
    Button m_btnClose{this, "m_btnClose"};
    Slider m_sliderSound{this, "m_sliderSound"};
    Slider m_sliderMusic{this, "m_sliderMusic"};
    Toggle m_btnNotification{this, "m_btnNotification"};
    Text m_textVersion{this, "m_textVersion"};
    Button m_btnTerm{this, "m_btnTerm"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    // Locks the switch and starts the time limit along with the request.
    void AskForNotifications(bool allow);
    void OnNoAnswer(bool wanted);
    // The common end of an answer, a timeout and a request that nobody listens to.
    void SettleNotifications(bool allowed);

    // Runs while a request is open; SettleNotifications stops it.
    TimerHandle m_answerLimit;
};

}  // namespace Trovenna
