/*
 * Writes the version text when listeners are added, and changes the background when the properties
 * carry a sprite.
 */
#include "core/login/BGPanel.h"

#include "base/StringUtils.h"

namespace Trovenna {

void BGPanel::AddListeners() {
    m_textVersion.SetText(StringUtils::GetVersionCodeString(true));
}

void BGPanel::OnPropertiesSet() {
    if (Properties().BGSprite) m_imgBG.SetSprite(Properties().BGSprite);
}

}  // namespace Trovenna
