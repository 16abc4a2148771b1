/*
 * Runs one message at a time across the banner. The running scroll is what makes CanShow refuse
 * another, and the time of the last close starts a cooldown. Apart from that, screens push the
 * banner aside and let it back by signal.
 */
#include "realtime/MessageNotificationPanel.h"

#include "content/UISoundManager.h"
#include "engine/objects/Object.h"

namespace Trovenna {

void MessageNotificationPanel::OnCreated() {
    Owner().GetPlacement().SetOrder(Order);
    _btnClose.clicked.AddListener(this, &MessageNotificationPanel::OnClose);
    Signals::Get<SetAnchorPositionForBgPanelAsignal>().AddListener(
        this, &MessageNotificationPanel::OnSetAnchorPositionForBgPanel);
    SetEnablePanel(false);
}

void MessageNotificationPanel::Setup(const QString& message, bool isStreammingMode, bool isPlaySound,
                                     double widthOfTextNof) {
    if (!CanShow()) return;
    // Closed at second 100, the banner hides itself for messages before second 1000 and takes them
    // again from then on.
    if (m_closedAt && Clock().Now() - *m_closedAt < Cooldown) return SetEnablePanel(false);

    if (UISoundManager* sounds = UISoundManager::Instance(); sounds && isPlaySound)
        sounds->SoundClick("noti");
    _textNotification.SetText(message);
    _textNotification.SetSize({widthOfTextNof, -1});
    _btnClose.SetShown(!isStreammingMode);

    const auto place = [this](double x) { _textNotification.SetPosition({x, 0}); };
    // Placed at the start before the tween runs. A width of 1610 goes from 1610 to -1610, which is
    // 644 a second at the default 5 seconds.
    place(widthOfTextNof);
    m_scroll = Tween::Number(widthOfTextNof, -widthOfTextNof, _animDurations, place)
                   .For(this)
                   .Ease(QEasingCurve::Linear)
                   .RealTime();
}

void MessageNotificationPanel::OnClose() {
    // The scroll isn't stopped here, so CanShow stays false until it has run out.
    m_closedAt = Clock().Now();
    SetEnablePanel(false);
}

void MessageNotificationPanel::OnSetAnchorPositionForBgPanel(bool isPush) {
    // Counted, because several screens may push at once: after two pushes and one release the
    // count is 1 and the banner stays aside.
    _countPushUpAnchorPos += isPush ? 1 : -1;
    const bool isPushed = _countPushUpAnchorPos > 0;
    _rtfmBgPanel.SetPosition(isPushed ? InARace : QPointF());
    _rtfmBgPanel.SetSize({isPushed ? WidthInARace : -1, -1});
}

}  // namespace Trovenna
