/*
 * Hands a sprite's pixels to Qt Quick 3D as RGBA bytes.
 */
#include "engine/view/SpriteTexture.h"

#include "engine/controls/Sprite.h"

namespace engine {

void SpriteTexture::SetSource(const QString& address) {
    if (m_source == address) return;
    m_source = address;
    const QImage picture = Sprite::PictureAt(address).convertToFormat(QImage::Format_RGBA8888);
    setSize(picture.size());
    setFormat(RGBA8);
    setHasTransparency(true);
    // Copies the bytes, as picture ends with this method; four bytes a pixel leave no gaps between
    // rows.
    setTextureData(QByteArray(reinterpret_cast<const char*>(picture.constBits()), picture.sizeInBytes()));
    Q_EMIT sourceChanged();
}

}  // namespace engine
