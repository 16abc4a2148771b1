/*
 * Plays short effects through the MusicManager, on showing or on a button press. Without a manager
 * nothing is played.
 */
#include "spare/sound/MusicUI.h"

#include "content/sound/MusicManager.h"
#include "engine/controls/Button.h"
#include "spare/sound/MusicDB.h"

namespace Trovenna {

namespace {

void PlayEffect(const QString& clip) {
    if (const MusicManager* manager = MusicManager::Instance()) manager->effectSource->PlayOnce(clip);
}

}  // namespace

void MusicUI::OnCreated() {
    // Read only once, so playType must be set to OnClick before creation.
    if (playType != OnClick) return;
    // Only the first button found is connected. Its type needs the engine prefix because Fx has a
    // Button too.
    for (const Component* component : Owner().Components())
        for (Control* control : component->Controls())
            if (auto* button = qobject_cast<engine::Button*>(control))
                return void(button->clicked.AddListener(this, [this] { Play(); }));
}

void MusicUI::OnEnabled() {
    if (playType == OnEnable) Play();
}

void MusicUI::Play() const {
    PlayEffect(fx == Popup ? MusicDB::Instance().SFX_popup : MusicDB::Instance().SFX_button);
}

void PlayOnAwake::OnEnabled() {
    PlayEffect(audioClip);
}

}  // namespace Trovenna
