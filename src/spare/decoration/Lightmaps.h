#pragma once

#include "spare/decoration/StaticMesh.h"

namespace Trovenna {

/// The baked light of one scene. Only the colours are drawn: directions and shadow masks would blend it with
/// live lights, which no scenery has.
class Lightmaps : public Component {
public:
    enum class Mode { NonDirectional, Directional };
    struct Entry {
        Sprite color, direction, shadowMask;
    };

    static Lightmaps& Of(Scene& scene);  ///< empty at first

    const QList<Entry>& Entries() const { return m_entries; }
    Mode GetMode() const { return m_mode; }
    void Replace(const QList<Entry>& entries, Mode mode);

private:
    QList<Entry> m_entries;
    Mode m_mode = Mode::NonDirectional;
};

struct RendererLightmapInfo {
    Ref<StaticMesh> renderer;
    int lightmapIndex = 0;
    QVector4D lightmapScaleOffset;
};

/// Brings a template's baked light into the scene that it is placed in, in place of the scene's own.
class TemplateLightmapData : public Component {
public:
    QList<Sprite> _lightmapsColor, _lightmapsDir, _lightmapsShadowMask;
    Lightmaps::Mode _lightmapsMode = Lightmaps::Mode::NonDirectional;
    QList<RendererLightmapInfo> mRendererInfos;

    void OnCreated() override;

private:
    void Collect();
    void Apply();
};

}  // namespace Trovenna
