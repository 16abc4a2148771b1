/*
 * Dresses an input field with an icon and a line that have an active and an inactive look, and
 * adds a switch that uncovers a password. Start connects these to the focus and to the end of
 * editing.
 */
#include "ui/widgets/InputFieldSprite.h"

namespace Trovenna {

void InputFieldSprite::Start() {
    if (m_iconType == SpriteIcon::Email) SetContent(Address);
    // Comes after the email case, so the password setting wins where both apply.
    if (enableOptionShowPassword) SetContent(Password);
    SetMasked(enableOptionShowPassword);
    tgShowHidePassword.SetShown(enableOptionShowPassword);
    tgShowHidePassword.changed.AddListener(this, [this](bool on) { SetMasked(!on); });
    focused.AddListener(this, [this] { ShowActive(); });
    ended.AddListener(this, [this](const QString&) { ShowDeactive(); });
    ShowSprites(false);
}

void InputFieldSprite::ShowDeactive() {
    ShowSprites(false);
    // Leaving the field covers the password again. The switch is reset silently, so the mask is
    // set separately.
    tgShowHidePassword.SetOnSilently(false);
    SetMasked(enableOptionShowPassword);
}

void InputFieldSprite::ShowSprites(bool active) {
    const SpriteManager* sprites = SpriteManager::Instance();
    if (!sprites) return;
    m_icon.SetSprite(sprites->GetSprite(m_iconType, active));
    m_lineDeco.SetSprite(sprites->GetSprite(SpriteIcon::InputLine, active));
}

}  // namespace Trovenna
