#pragma once

#include <QQuickItem>

namespace desktop {

/// What the window opens on while the first scene is being made: the logo, where that scene has it too. It
/// needs no QML, which would keep the window waiting.
class LaunchPicture : public QQuickItem {
public:
    explicit LaunchPicture(QQuickItem& screen);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void Centre();

    QImage m_logo{":/assets/pictures/logo.png"};
};

}  // namespace desktop
