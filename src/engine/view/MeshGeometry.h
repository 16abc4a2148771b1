#pragma once

#include <QtQuick3D/QQuick3DGeometry>

#include "engine/stage/Mesh.h"

namespace engine {

/// Gives a mesh to a model of a 3D scene: `Model { geometry: MeshGeometry { mesh: root.control.mesh } }`.
/// Where the model has a skin, add `isSkinned: true`.
class MeshGeometry : public QQuick3DGeometry {
    Q_OBJECT
    Q_PROPERTY(engine::Mesh mesh READ GetMesh WRITE SetMesh NOTIFY meshChanged)
    Q_PROPERTY(bool isSkinned READ IsSkinned WRITE SetSkinned NOTIFY meshChanged)

public:
    const Mesh& GetMesh() const { return m_mesh; }
    void SetMesh(const Mesh& mesh);
    bool IsSkinned() const { return m_isSkinned; }
    void SetSkinned(bool isSkinned);

Q_SIGNALS:
    void meshChanged();

private:
    void Build();

    Mesh m_mesh;
    bool m_isSkinned = false;
};

}  // namespace engine
