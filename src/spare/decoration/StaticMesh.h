#pragma once

#include <QVector4D>

#include "engine/stage/MeshRenderer.h"
#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Which picture of baked light lies on a mesh, and which part of it.
class BakedLight : public Control {
    Q_OBJECT
    Q_PROPERTY(QString address READ Address NOTIFY changed)
    Q_PROPERTY(QVector4D scaleOffset MEMBER m_scaleOffset NOTIFY changed)

public:
    using Control::Control;

    QString Address() const { return m_picture.Address(); }
    void Show(const Sprite& picture, QVector4D scaleOffset) {
        m_picture = picture;
        m_scaleOffset = scaleOffset;
        Q_EMIT changed();
    }

Q_SIGNALS:
    void changed();

private:
    Sprite m_picture;
    QVector4D m_scaleOffset;
};

/// A piece of scenery whose shape comes from data. Unlike a Prop, it can be combined and lit by a lightmap.
class StaticMesh : public Transform {
public:
    static StaticMesh& AddTo(Object& parent, const Mesh& mesh, const QList<Material>& materials,
                             QVector3D position = {});
    using Transform::Transform;

    MeshRenderer renderer{this, "renderer", Control::Optional};
    BakedLight bakedLight{this, "bakedLight", Control::Optional};
    int lightmapIndex = -1;  ///< in the scene's Lightmaps
    QVector4D lightmapScaleOffset{1, 1, 0, 0};

    void ShowLightmap();

    void OnStarted() override { ShowLightmap(); }
};

}  // namespace Trovenna
