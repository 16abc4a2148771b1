#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Draggable.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct PushNotificationPopupProperties : WindowProperties {
    PushNotificationPopupProperties(const QString& title = {}, const QString& content = {})
        : Title(title), Content(content) {}

    QString Title;
    QString Content;
};

/// A push message at the top of the screen. It leaves by itself or by a swipe; a tap makes it stay and show
/// its whole text.
class PushNotificationPopup : public AWindowController<PushNotificationPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnClickExpand();
    void OnClose();

    Draggable _rectPanel{this, "_rectPanel"};
    Text txtTitle{this, "txtTitle"};
    Text txtContent{this, "txtContent"};
    Button btnClick{this, "btnClick"};  ///< locked once the toast is opened
    Button btnClose{this, "btnClose"};

    TimerHandle m_dismissal;
    Tween m_slide;
    double _startPosX = 0;
};

}  // namespace Trovenna
