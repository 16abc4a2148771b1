#pragma once

#include <QtQuick3D/QQuick3DGeometry>

#include "engine/stage/Mesh.h"

namespace engine {

/// Gives a mesh to a model of a 3D scene: `Model { geometry: MeshGeometry { mesh: root.control.mesh } }`.
class MeshGeometry : public QQuick3DGeometry {
    Q_OBJECT
    Q_PROPERTY(engine::Mesh mesh READ GetMesh WRITE SetMesh NOTIFY meshChanged)

public:
    const Mesh& GetMesh() const { return m_mesh; }
    void SetMesh(const Mesh& mesh);

Q_SIGNALS:
    void meshChanged();

private:
    Mesh m_mesh;
};

}  // namespace engine
