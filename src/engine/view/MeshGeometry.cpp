/*
 * Turns a Mesh into the vertex and index buffers that Qt Quick 3D draws. Both setters store their
 * value and rebuild everything through Build, so the order in which the properties are set doesn't
 * matter. Vertices go over in the layout of Mesh::Vertex, except that a skin may need its joints
 * rewritten first.
 */
#include "engine/view/MeshGeometry.h"

#include <bit>
#include <span>

namespace engine {

namespace {

/// Qt 6.8 crashes over joints that are whole numbers. With 6.4 the skin would burst by any others.
constexpr bool HasFloatJoints = QT_VERSION >= QT_VERSION_CHECK(6, 8, 0);

// Works on its own copy: data() detaches the array, so the caller's bytes stay as they are. A
// joint keeps its four bytes, hence stride and offsets still hold: 1 becomes the bits of 1.0f,
// 0x3F800000.
QByteArray WithFloatJoints(QByteArray vertices) {
    const std::span points(reinterpret_cast<Mesh::Vertex*>(vertices.data()),
                           size_t(vertices.size()) / sizeof(Mesh::Vertex));
    for (Mesh::Vertex& point : points)
        for (qint32& joint : point.joints) joint = std::bit_cast<qint32>(float(joint));
    return vertices;
}

}  // namespace

void MeshGeometry::SetMesh(const Mesh& mesh) {
    m_mesh = mesh;
    Build();
}

void MeshGeometry::SetSkinned(bool isSkinned) {
    m_isSkinned = isSkinned;
    Build();
}

void MeshGeometry::Build() {
    clear();
    setPrimitiveType(PrimitiveType::Triangles);
    setStride(sizeof(Mesh::Vertex));
    setBounds(m_mesh.Lowest(), m_mesh.Highest());
    addAttribute(Attribute::PositionSemantic, offsetof(Mesh::Vertex, position), Attribute::F32Type);
    addAttribute(Attribute::NormalSemantic, offsetof(Mesh::Vertex, normal), Attribute::F32Type);
    addAttribute(Attribute::TexCoord0Semantic, offsetof(Mesh::Vertex, uv), Attribute::F32Type);
    addAttribute(Attribute::ColorSemantic, offsetof(Mesh::Vertex, colour), Attribute::F32Type);
    if (m_isSkinned) {  // without a skin, Qt 6.8 reads past its list of them
        addAttribute(Attribute::JointSemantic, offsetof(Mesh::Vertex, joints),
                     HasFloatJoints ? Attribute::F32Type : Attribute::I32Type);
        addAttribute(Attribute::WeightSemantic, offsetof(Mesh::Vertex, weights), Attribute::F32Type);
    }
    addAttribute(Attribute::IndexSemantic, 0, Attribute::U32Type);
    setVertexData(HasFloatJoints && m_isSkinned ? WithFloatJoints(m_mesh.Vertices()) : m_mesh.Vertices());
    setIndexData(m_mesh.Corners());
    int start = 0;
    for (int triangles : m_mesh.Parts()) {
        // Parts are counted in triangles, subsets in corners: parts of 2 and 4 triangles give 6
        // corners from 0 and 12 from 6.
        addSubset(3 * start, 3 * triangles, m_mesh.Lowest(), m_mesh.Highest());
        start += triangles;
    }
    update();
    Q_EMIT meshChanged();
}

}  // namespace engine
