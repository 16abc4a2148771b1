#pragma once

#include <QByteArray>
#include <QList>
#include <QObject>
#include <QVector3D>
#include <optional>

namespace engine {

/// The shape of a model, in parts that each have a material of their own. Copies share it.
///
/// As a file: "MESH", the numbers of vertices, triangles and parts, the number of triangles of each part, the
/// vertices and the triangles' corners; all numbers little-endian and four bytes long. Whatever the file
/// says, the renderer gets a sound shape or none.
class Mesh {
    Q_GADGET

public:
    struct Vertex {
        float position[3];  ///< metres
        float normal[3];
        float uv[2];
        float colour[4];
        qint32 joints[4];  ///< of the skeleton, by number
        float weights[4];
    };

    Mesh() = default;
    static std::optional<Mesh> Read(const QByteArray& file);
    static std::optional<Mesh> Make(const QList<Vertex>& vertices, const QList<quint32>& corners,
                                    const QList<int>& parts);

    bool IsEmpty() const { return m_vertices.isEmpty(); }
    const QByteArray& Vertices() const { return m_vertices; }
    const QByteArray& Corners() const { return m_corners; }  ///< three for each triangle
    const QList<int>& Parts() const { return m_parts; }      ///< how many triangles each has
    QVector3D Lowest() const { return m_lowest; }
    QVector3D Highest() const { return m_highest; }
    friend bool operator==(const Mesh& a, const Mesh& b) {
        return a.m_vertices.constData() == b.m_vertices.constData();
    }

private:
    bool IsSound() const;
    void FindBounds();

    QByteArray m_vertices;
    QByteArray m_corners;
    QList<int> m_parts;
    QVector3D m_lowest;
    QVector3D m_highest;
};

}  // namespace engine
