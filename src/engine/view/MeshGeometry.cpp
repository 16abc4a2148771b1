#include "engine/view/MeshGeometry.h"

namespace engine {

void MeshGeometry::SetMesh(const Mesh& mesh) {
    m_mesh = mesh;
    clear();
    setPrimitiveType(PrimitiveType::Triangles);
    setStride(sizeof(Mesh::Vertex));
    setBounds(mesh.Lowest(), mesh.Highest());
    addAttribute(Attribute::PositionSemantic, offsetof(Mesh::Vertex, position), Attribute::F32Type);
    addAttribute(Attribute::NormalSemantic, offsetof(Mesh::Vertex, normal), Attribute::F32Type);
    addAttribute(Attribute::TexCoord0Semantic, offsetof(Mesh::Vertex, uv), Attribute::F32Type);
    addAttribute(Attribute::ColorSemantic, offsetof(Mesh::Vertex, colour), Attribute::F32Type);
    addAttribute(Attribute::JointSemantic, offsetof(Mesh::Vertex, joints), Attribute::I32Type);
    addAttribute(Attribute::WeightSemantic, offsetof(Mesh::Vertex, weights), Attribute::F32Type);
    addAttribute(Attribute::IndexSemantic, 0, Attribute::U32Type);
    setVertexData(mesh.Vertices());
    setIndexData(mesh.Corners());
    int start = 0;
    for (int triangles : mesh.Parts()) {
        addSubset(3 * start, 3 * triangles, mesh.Lowest(), mesh.Highest());
        start += triangles;
    }
    update();
    Q_EMIT meshChanged();
}

}  // namespace engine
