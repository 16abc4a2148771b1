/*
 * Draws the logo centred on the screen item with a plain scene graph node, and centres it again
 * when that item's size changes.
 */
#include "desktop/LaunchPicture.h"

#include <QQuickWindow>
#include <QSGImageNode>

namespace desktop {

LaunchPicture::LaunchPicture(QQuickItem& screen) {
    constexpr double Width = 1034;
    // Without this flag Qt doesn't call updatePaintNode.
    setFlag(ItemHasContents);
    setParentItem(&screen);
    setSize({Width, Width * m_logo.height() / m_logo.width()});
    connect(&screen, &QQuickItem::widthChanged, this, &LaunchPicture::Centre);
    connect(&screen, &QQuickItem::heightChanged, this, &LaunchPicture::Centre);
    Centre();
}

void LaunchPicture::Centre() {
    setPosition(parentItem()->boundingRect().center() - boundingRect().center());
}

QSGNode* LaunchPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
    if (old) return old;
    // Scales the image to physical pixels once: at a view scale of 0.5 and a pixel ratio of 2,
    // 1034 units need 1034 pixels.
    const int pixels = qRound(mapRectToScene(boundingRect()).width() * window()->devicePixelRatio());
    QSGImageNode* node = window()->createImageNode();
    node->setTexture(
        window()->createTextureFromImage(m_logo.scaledToWidth(pixels, Qt::SmoothTransformation)));
    node->setOwnsTexture(true);
    node->setFiltering(QSGTexture::Linear);
    node->setRect(boundingRect());
    return node;
}

}  // namespace desktop
