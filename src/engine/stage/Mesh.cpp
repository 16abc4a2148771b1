/*
 * Turns a file or lists into a mesh, and hands one out just when its numbers fit together. Read
 * and Make both fill the arrays, then ask IsSound, and leave the bounds to FindBounds last.
 * Vertices and corners stay raw bytes, which As views as typed numbers without copying, so a view
 * lasts no longer than its array.
 */
#include "engine/stage/Mesh.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <span>

namespace engine {

namespace {

constexpr quint32 MostParts = 32;
constexpr quint32 MostTriangles = 500'000;
constexpr int MostJoints = 100;
constexpr float LargestNumber = 10'000;

template <class T>
std::span<const T> As(const QByteArray& bytes) {
    return {reinterpret_cast<const T*>(bytes.constData()), size_t(bytes.size()) / sizeof(T)};
}

bool IsSoundVertex(const Mesh::Vertex& vertex) {
    const std::span<const float> place(vertex.position, 12);  // with normal, uv and colour
    // NaN fails this comparison too, so neither it nor infinity gets through.
    const auto isNumber = [](float number) { return std::abs(number) <= LargestNumber; };
    return std::all_of(place.begin(), place.end(), isNumber) &&
           std::all_of(std::begin(vertex.weights), std::end(vertex.weights), isNumber) &&
           std::all_of(std::begin(vertex.joints), std::end(vertex.joints),
                       [](qint32 joint) { return joint >= 0 && joint < MostJoints; });
}

}  // namespace

std::optional<Mesh> Mesh::Read(const QByteArray& file) {
    constexpr int HeaderSize = 16;
    if (file.size() < HeaderSize || !file.startsWith("MESH")) return {};
    const auto header = As<quint32>(file);
    const quint64 vertices = header[1], triangles = header[2], parts = header[3];
    // These limits come before the sizes are worked out, which keeps the sums below small.
    if (parts > MostParts || triangles > MostTriangles || vertices > 3 * triangles) return {};

    const quint64 partsEnd = HeaderSize + parts * sizeof(quint32);
    const quint64 verticesEnd = partsEnd + vertices * sizeof(Vertex);
    // The size must match exactly. One part with one triangle and three vertices of 80 bytes ends
    // its parts at 20, its vertices at 260 and its corners at 272. This also proves that the part
    // sizes read next are there.
    if (quint64(file.size()) != verticesEnd + triangles * 3 * sizeof(quint32)) return {};

    Mesh mesh;
    // A huge size would turn negative as an int. Cut to 500,001 it stays positive and still fails
    // IsSound, as the corners are those of at most 500,000 triangles.
    for (quint32 size : header.subspan(4, parts)) mesh.m_parts << int(std::min(size, MostTriangles + 1));
    mesh.m_vertices = file.mid(partsEnd, verticesEnd - partsEnd);
    mesh.m_corners = file.mid(verticesEnd);
    if (!mesh.IsSound()) return {};
    mesh.FindBounds();
    return mesh;
}

std::optional<Mesh> Mesh::Make(const QList<Vertex>& vertices, const QList<quint32>& corners,
                               const QList<int>& parts) {
    Mesh mesh;
    mesh.m_vertices = {reinterpret_cast<const char*>(vertices.data()),
                       qsizetype(vertices.size() * sizeof(Vertex))};
    mesh.m_corners = {reinterpret_cast<const char*>(corners.data()),
                      qsizetype(corners.size() * sizeof(quint32))};
    mesh.m_parts = parts;
    if (!mesh.IsSound()) return {};
    mesh.FindBounds();
    return mesh;
}

bool Mesh::IsSound() const {
    const auto vertices = As<Vertex>(m_vertices);
    const auto corners = As<quint32>(m_corners);
    // Parts count triangles, so parts of 2 and 3 need 15 corners. The sum is 64 bits wide to hold
    // many large parts.
    return std::accumulate(m_parts.begin(), m_parts.end(), quint64(0)) * 3 == corners.size() &&
           std::all_of(vertices.begin(), vertices.end(), IsSoundVertex) &&
           std::all_of(corners.begin(), corners.end(),
                       [&](quint32 corner) { return corner < vertices.size(); });
}

void Mesh::FindBounds() {
    for (const Vertex& vertex : As<Vertex>(m_vertices)) {
        for (int axis = 0; axis < 3; ++axis) {
            m_lowest[axis] = std::min(m_lowest[axis], vertex.position[axis]);
            m_highest[axis] = std::max(m_highest[axis], vertex.position[axis]);
        }
    }
}

}  // namespace engine
