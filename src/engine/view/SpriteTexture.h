#pragma once

#include <QtQuick3D/QQuick3DTextureData>

namespace engine {

/// A sprite as a texture of a 3D scene: `Texture { textureData: SpriteTexture { source: look.picture } }`.
class SpriteTexture : public QQuick3DTextureData {
    Q_OBJECT
    Q_PROPERTY(QString source READ Source WRITE SetSource NOTIFY sourceChanged)

public:
    const QString& Source() const { return m_source; }
    void SetSource(const QString& address);

Q_SIGNALS:
    void sourceChanged();

private:
    QString m_source;
};

}  // namespace engine
