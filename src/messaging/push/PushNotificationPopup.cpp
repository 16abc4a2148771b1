/*
 * Slides the toast in from the left, holds it for five seconds and slides it out again. The close
 * button, a swipe and the timer all end in OnClose, which closes the window only when the slide is
 * over.
 */
#include "messaging/push/PushNotificationPopup.h"

#include "engine/controls/Motion.h"

namespace Trovenna {

namespace {
constexpr double SecondsShown = 5;
constexpr double SecondsOfSlide = 0.25;
constexpr double ShortestSwipe = 50;
constexpr QPointF OutOfSight(-1200, 0);
}  // namespace

void PushNotificationPopup::AddListeners() {
    btnClick.clicked.AddListener(this, &PushNotificationPopup::OnClickExpand);
    btnClose.clicked.AddListener(this, &PushNotificationPopup::OnClose);
    _rectPanel.began.AddListener(this, [this](QPointF point) { _startPosX = point.x(); });
    _rectPanel.ended.AddListener(this, [this](QPointF point) {
        // Either direction counts: from 300 to 240 is 60 and closes, to 260 is 40 and does not.
        if (IsOpen() && std::abs(point.x() - _startPosX) >= ShortestSwipe) OnClose();
    });
}

void PushNotificationPopup::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    txtContent.SetText(Properties().Content);
    btnClick.SetInteractable(true);
    // A timer left from an earlier message would close this one too soon.
    m_dismissal.Stop();
    m_dismissal = After(SecondsShown, [this] { OnClose(); }, TimeKind::Real);
    m_slide.Kill();
    _rectPanel.SetPosition(OutOfSight);
    m_slide = Motion::Move(_rectPanel, {}, SecondsOfSlide).RealTime();
}

void PushNotificationPopup::OnClickExpand() {
    btnClick.SetInteractable(false);
    m_dismissal.Stop();
}

void PushNotificationPopup::OnClose() {
    m_dismissal.Stop();
    m_slide.Kill();
    m_slide =
        Motion::Move(_rectPanel, OutOfSight, SecondsOfSlide).RealTime().OnComplete([this] { UI_Close(); });
}

}  // namespace Trovenna
