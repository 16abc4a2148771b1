#pragma once

#include <QQmlParserStatus>

#include "engine/view/ControlLink.h"

namespace engine {

class LinkArea;

/// The ControlLink of a label, which also gives it its control's text, colour and alignment. A screen has
/// hundreds of labels, and as bindings in QML these would cost more than the labels themselves.
///
/// It stands inside a Text that has the properties `control`, `baseColour` and `baseAlignment`.
class TextLink : public ControlLink, public QQmlParserStatus {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)

public:
    void classBegin() override {}
    void componentComplete() override;

private Q_SLOTS:
    void TakeControl();
    void Show();

private:
    void TakeTaps(QQuickItem& item);

    LinkArea* m_links = nullptr;  ///< where the text has some
};

}  // namespace engine
