#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Who plays and what they can spend, at the top of the home panel.
class MainMenuTopBarHandler : public Component {
public:
    void OnCreated() override;
    void UpdateTopBar();

private:
    Image m_imgUserAvatar{this, "m_imgUserAvatar"};
    Text m_textUserName{this, "m_textUserName"};
    Text m_textCoin{this, "m_textCoin"};
    Text m_textCoin2{this, "m_textCoin2"};
    Button m_btnExchange{this, "m_btnExchange"};
};

}  // namespace Trovenna
