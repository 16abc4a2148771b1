/*
 * Merges the shown static meshes below an object into a single mesh in that object's own space.
 * Each piece's vertices are moved and appended to one shared list, while its triangles are sorted
 * into one corner list per distinct material. The pieces are destroyed only once the merged mesh
 * has been made, which then takes their place.
 */
#include "spare/decoration/MeshCombinerOnStart.h"

#include <span>

#include "spare/decoration/StaticMesh.h"

namespace Trovenna {

namespace {

bool LooksAlike(const Material& a, const Material& b) {
    const auto look = [](const Material& m) {
        return std::tie(m.shader, m.colour, m.sprite, m.metalness, m.roughness, m.emission, m._EmissionMap);
    };
    return look(a) == look(b);
}

class MeshCombiner {
public:
    // `corner` runs on through all parts without a reset, so the mesh must store its parts'
    // triangles one after another in the order of Parts(), which holds triangle counts.
    void Add(const MeshRenderer& piece, const QMatrix4x4& move) {
        const Mesh& mesh = piece.GetMesh();
        const auto first = quint32(m_vertices.size());
        for (const Mesh::Vertex& vertex : Items<Mesh::Vertex>(mesh.Vertices()))
            m_vertices << Moved(vertex, move);

        const bool isMirrored = move.determinant() < 0;  // its triangles would face inwards
        const quint32* corner = Items<quint32>(mesh.Corners()).data();
        for (qsizetype part = 0; part < mesh.Parts().size(); ++part) {
            QList<quint32>& corners = CornersOf(piece.GetMaterials().value(part));
            // A mirrored piece has its last two corners swapped: with `first` at 10, the triangle
            // 0, 1, 2 becomes 10, 12, 11 instead of 10, 11, 12.
            for (int triangle = 0; triangle < mesh.Parts()[part]; ++triangle, corner += 3)
                corners << first + corner[0] << first + corner[1 + isMirrored]
                        << first + corner[2 - isMirrored];
        }
    }

    std::optional<Mesh> Result() const {
        QList<quint32> corners;
        QList<int> parts;
        for (const QList<quint32>& part : m_corners) {
            corners << part;
            parts << int(part.size() / 3);
        }
        return Mesh::Make(m_vertices, corners, parts);
    }
    const QList<Material>& Materials() const { return m_materials; }

private:
    template <class T>
    static std::span<const T> Items(const QByteArray& bytes) {
        return {reinterpret_cast<const T*>(bytes.constData()), size_t(bytes.size()) / sizeof(T)};
    }

    static Mesh::Vertex Moved(Mesh::Vertex vertex, const QMatrix4x4& move) {
        const auto vector = [](const float(&v)[3]) { return QVector3D(v[0], v[1], v[2]); };
        const QVector3D position = move.map(vector(vertex.position));
        // The inverse transpose keeps normals upright on their surface when the scale is uneven;
        // the plain matrix would tilt them.
        const QVector3D normal = move.inverted().transposed().mapVector(vector(vertex.normal)).normalized();
        for (int axis = 0; axis < 3; ++axis) {
            vertex.position[axis] = position[axis];
            vertex.normal[axis] = normal[axis];
        }
        return vertex;
    }

    // Both lists grow together, so a material and its corners share an index. The reference holds
    // only until the next call, which may move the lists.
    QList<quint32>& CornersOf(const Material& material) {
        for (qsizetype i = 0; i < m_materials.size(); ++i)
            if (LooksAlike(m_materials[i], material)) return m_corners[i];
        m_materials << material;
        return m_corners.emplace_back();
    }

    QList<Mesh::Vertex> m_vertices;
    QList<Material> m_materials;
    QList<QList<quint32>> m_corners;  ///< of each material
};

}  // namespace

void MeshCombinerOnStart::OnCreated() {
    const QMatrix4x4 fromScene = Transform::ToScene(&Owner()).inverted();
    MeshCombiner combiner;
    std::vector<Object*> combined;
    for (StaticMesh* piece : Owner().GetAllInChildren<StaticMesh>()) {
        Object& object = piece->Owner();
        // The owner is skipped because destroying it would take away this component and the parent
        // of the merged mesh.
        if (&object == &Owner() || !object.IsActiveInScene()) continue;
        combiner.Add(piece->renderer, fromScene * Transform::ToScene(&object));
        combined.push_back(&object);
    }
    const std::optional<Mesh> whole = combiner.Result();
    // Leaves before anything is destroyed, so the pieces stay as they are if no mesh could be
    // made.
    if (combined.empty() || !whole) return;
    for (Object* object : combined) object->Destroy();
    StaticMesh::AddTo(Owner(), *whole, combiner.Materials());
}

}  // namespace Trovenna
