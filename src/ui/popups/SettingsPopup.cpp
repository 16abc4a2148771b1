/*
 * Shows the stored volumes and the push choice, and stores what the player changes. A volume
 * counts at once, but the push switch is a request: it stays locked until the answer or a time
 * limit arrives. Both ways end in SettleNotifications, which stops the timer, stores the outcome
 * and unlocks the switch.
 */
#include "ui/popups/SettingsPopup.h"

#include "api/ServerSettings.h"
#include "base/StringUtils.h"
#include "content/UISoundManager.h"
#include "engine/World.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MiniPopupProperties.h"

namespace Trovenna {

namespace {

const QString SoundVolume = "Sound";
const QString MusicVolume = "KeyMusic";
const QString Notifications = "PushNotification";
constexpr double LongestAnswer = 10;  // the server says nothing when it refuses

// The volume is stored before the sound manager is told, because that call carries no value.
void StoreVolume(const QString& key, double volume) {
    Device().preferences->SetOften(key, volume);
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->OnChangeVolume();
}

}  // namespace

void SettingsPopup::AddListeners() {
    m_btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    m_sliderSound.changed.AddListener(this, [](double volume) { StoreVolume(SoundVolume, volume); });
    m_sliderMusic.changed.AddListener(this, [](double volume) { StoreVolume(MusicVolume, volume); });
    m_btnNotification.changed.AddListener(this, &SettingsPopup::AskForNotifications);
    m_btnTerm.clicked.AddListener(this, [] {
        const ServerSettings settings = ServerSettings::For(GameBuildConfig::instance().serverMode);
        Device().phone->OpenAddress(settings.privacyPolicy);
    });
}

void SettingsPopup::OnPropertiesSet() {
    m_sliderSound.SetValueSilently(Device().preferences->GetNumber(SoundVolume));
    m_sliderMusic.SetValueSilently(Device().preferences->GetNumber(MusicVolume));
    // Without a stored choice, notifications count as on.
    m_btnNotification.SetOnSilently(Device().preferences->GetInt(Notifications, 1) == 1);
    m_textVersion.SetText(StringUtils::GetVersionCodeString(true));
}

void SettingsPopup::AskForNotifications(bool allow) {
    auto& request = Signals::Get<OnSwitchNotifications>();
    // Without a listener no answer could come, so the choice is settled at once.
    if (!request.HasListeners()) return SettleNotifications(allow);
    m_btnNotification.SetInteractable(false);
    Device().preferences->Set(Notifications, int(allow));
    // The limit starts before the request goes out. A listener may answer within Dispatch, and
    // SettleNotifications must then find the timer to stop; started afterwards, it would undo an
    // agreed choice.
    m_answerLimit = After(LongestAnswer, [=, this] { OnNoAnswer(allow); }, TimeKind::Real);
    request.Dispatch(allow, {this, [=, this] { SettleNotifications(allow); }});
}

/// A toast, because the player may have gone on.
void SettingsPopup::OnNoAnswer(bool wanted) {
    // The switch has two states, so the opposite of the wish is what held before. This also
    // overwrites the wish that AskForNotifications has stored already.
    SettleNotifications(!wanted);
    auto failure = std::make_shared<MiniPopupProperties>();
    failure->Content =
        QString("Notifications could not be switched %1.\nPlease try again.").arg(wanted ? "on" : "off");
    UIFrameManager::Instance()->OpenWindow(ScreenIds::MiniPopup, failure, true);
}

void SettingsPopup::SettleNotifications(bool allowed) {
    m_answerLimit.Stop();
    Device().preferences->Set(Notifications, int(allowed));
    // Set silently, or the change would start another request.
    m_btnNotification.SetOnSilently(allowed);
    m_btnNotification.SetInteractable(true);
}

}  // namespace Trovenna
