#include "race/ui/waiting/InGameErrorPopup.h"

#include "engine/objects/Object.h"

namespace Trovenna {

void InGameErrorPopup::OnCreated() {
    Owner().GetPlacement().SetOrder(1);  // also over a busy panel that comes later
    btnBack.clicked.AddListener(this, [this] { m_onBack ? m_onBack() : m_tells.homePressed.Dispatch(); });
    btnQuit.clicked.AddListener(this, [this] { m_tells.homePressed.Dispatch(); });
    btnReload.clicked.AddListener(this, [this] { m_tells.restartPressed.Dispatch(); });
}

void InGameErrorPopup::ShowPopupMess(bool isShow, bool showBack, const QString& text,
                                     const Callback<>& onBack) {
    Owner().SetActive(isShow);
    if (!isShow) return;
    txtContent.SetText(text.isEmpty() ? "Disconnect, please try again!" : text);
    btnBack.SetShown(showBack);
    objGroupButton.SetShown(!showBack);
    Owner().GetPlacement().SetBlocking(showBack);  // a race that only waits can still be left or looked at
    m_onBack = onBack;
}

}  // namespace Trovenna
