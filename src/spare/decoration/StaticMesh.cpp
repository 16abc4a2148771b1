/*
 * Builds scenery pieces from mesh data as child objects with their own view, and looks up the
 * baked picture that belongs to each.
 */
#include "spare/decoration/StaticMesh.h"

#include "engine/View.h"
#include "spare/decoration/Lightmaps.h"

namespace Trovenna {

StaticMesh& StaticMesh::AddTo(Object& parent, const Mesh& mesh, const QList<Material>& materials,
                              QVector3D position) {
    const auto build = [&](Object& object) {
        object.Add<View>("spare/decoration/StaticMesh.qml");
        object.Add<StaticMesh>(position).renderer.Show(mesh, materials);
    };
    return *parent.AddChild("Mesh", build).Get<StaticMesh>();
}

void StaticMesh::ShowLightmap() {
    // An index of -1 or past the end yields a default entry, so the mesh gets an empty picture.
    bakedLight.Show(Lightmaps::Of(GetScene()).Entries().value(lightmapIndex).color, lightmapScaleOffset);
}

}  // namespace Trovenna
