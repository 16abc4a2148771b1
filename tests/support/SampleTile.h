#pragma once

#include "spare/decoration/StaticMesh.h"

namespace Trovenna {

/// An upright square of one metre that faces +z, with its lower corner at `position`.
inline StaticMesh& AddTile(Object& parent, const QColor& colour, QVector3D position = {}) {
    const auto corner = [](float x, float y) {
        return Mesh::Vertex{{x, y, 0}, {0, 0, 1}, {x, y}, {1, 1, 1, 1}};
    };
    const auto tile =
        Mesh::Make({corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)}, {0, 1, 2, 0, 2, 3}, {2});
    return StaticMesh::AddTo(parent, *tile, {Material{.colour = colour}}, position);
}

}  // namespace Trovenna
