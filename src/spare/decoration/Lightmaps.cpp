/*
 * Keeps a scene's list of baked light pictures and swaps it for a template's own. On creation the
 * template notes which meshes below it have a baked index, then turns its lists into entries and
 * hands them to the scene's one holder, which has the meshes under every root look up their
 * picture again.
 */
#include "spare/decoration/Lightmaps.h"

#include "engine/objects/Scene.h"

namespace Trovenna {

Lightmaps& Lightmaps::Of(Scene& scene) {
    for (const Object* root : scene.Roots())
        if (auto* found = root->Get<Lightmaps>()) return *found;
    return scene.Add("Lightmaps").Add<Lightmaps>();
}

void Lightmaps::Replace(const QList<Entry>& entries, Mode mode) {
    m_entries = entries;
    m_mode = mode;
    for (const Object* root : GetScene().Roots())
        for (StaticMesh* mesh : root->GetAllInChildren<StaticMesh>()) mesh->ShowLightmap();
}

void TemplateLightmapData::OnCreated() {
    Collect();
    if (!_lightmapsColor.isEmpty()) Apply();
}

void TemplateLightmapData::Collect() {
    constexpr int NotBaked = 65535;
    mRendererInfos.clear();
    for (StaticMesh* mesh : Owner().GetAllInChildren<StaticMesh>())
        if (mesh->lightmapIndex >= 0 && mesh->lightmapIndex != NotBaked)
            mRendererInfos.append({mesh, mesh->lightmapIndex, mesh->lightmapScaleOffset});
}

// The meshes keep their indexes and areas when the list changes, so nothing has to be given back to them.
void TemplateLightmapData::Apply() {
    QList<Lightmaps::Entry> entries;
    // The colours set the length; value() fills gaps in the other two lists with an empty sprite.
    // With three colours and one direction, entries 1 and 2 have no direction.
    for (qsizetype i = 0; i < _lightmapsColor.size(); ++i)
        entries.append({_lightmapsColor[i], _lightmapsDir.value(i), _lightmapsShadowMask.value(i)});
    Lightmaps::Of(GetScene()).Replace(entries, _lightmapsMode);
}

}  // namespace Trovenna
