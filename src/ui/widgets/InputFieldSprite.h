#pragma once

#include "content/SpriteManager.h"
#include "engine/controls/Image.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"

namespace Trovenna {
using namespace engine;

/// A text field of a sign-in form: its icon and underline light up while the player types, and a password can
/// be read on a tap.
class InputFieldSprite : public InputField {
public:
    template <class Parent>
    InputFieldSprite(Parent* parent, const QString& name, SpriteIcon icon, bool isPassword = false)
        : InputField(parent, name), m_iconType(icon), enableOptionShowPassword(isPassword) {
        Start();
    }

    Toggle tgShowHidePassword{this, "tgShowHidePassword"};

    void ShowActive() { ShowSprites(true); }
    void ShowDeactive();
    void SetIsOn(bool on) { tgShowHidePassword.SetOn(on); }

private:
    void Start();
    void ShowSprites(bool active);

    Image m_icon{this, "m_icon"};
    Image m_lineDeco{this, "m_lineDeco"};
    SpriteIcon m_iconType;
    bool enableOptionShowPassword;
};

}  // namespace Trovenna
