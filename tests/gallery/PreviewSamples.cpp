/*
 * Supplies gallery samples that go straight to their scene without signing in. One builds a stage
 * by hand, with tiles that check mesh combining and lightmaps; the others come from
 * PreviewSceneNames, one sample to a name. PreviewSamples joins both kinds in one list, and the
 * Room constant at the end hands that function to the gallery.
 */
#include "devscenes/PreviewScenes.h"
#include "devscenes/PreviewStage.h"
#include "gallery/Gallery.h"
#include "spare/decoration/Lightmaps.h"
#include "spare/decoration/MeshCombinerOnStart.h"
#include "support/SampleTile.h"

using namespace Trovenna;

namespace {

/// Above, three tiles as one mesh; below, the halves of a lightmap, red and green, and a tile without any.
void ShowPreparedTiles(Object& root) {
    Object& stage = PreviewStage::Build(root, {0, 1.5f, 5}, {0, 1.3f, 0}).Owner();
    Object& combined = stage.AddChild("Combined");
    combined.Add<MeshCombinerOnStart>();
    AddTile(combined, Qt::yellow, {-1.7f, 1.4f, 0});
    AddTile(combined, Qt::blue, {-0.5f, 1.4f, 0});
    // The negative x scale mirrors this tile, so the combined mesh also has to cope with a part
    // whose triangles are turned inside out.
    AddTile(combined, Qt::yellow, {1.7f, 1.4f, 0}).place.SetScale({-1, 1, 1});

    QImage light(64, 64, QImage::Format_RGBA8888);
    // Both halves brighten with y, from 0 in the first row to 4 * 63 = 252 in the last, which
    // shows whether a tile has its light upside down.
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 64; ++x)
            light.setPixelColor(x, y, x < 32 ? QColor(4 * y, 0, 0) : QColor(0, 4 * y, 0));
    Object& baked = stage.AddChild("Baked");
    baked.Add<TemplateLightmapData>()._lightmapsColor = {Sprite::FromImage(light)};
    for (const float half : {0.f, 1.f}) {
        StaticMesh& tile = AddTile(baked, Qt::white, {-1.7f + 1.2f * half, 0.2f, 0});
        tile.lightmapIndex = 0;
        // With a width of 0.4, the offsets 0.05 and 0.55 cover 0.05 to 0.45 and 0.55 to 0.95, so
        // the first tile stays within the red half and the second within the green one, clear of
        // the border at 0.5.
        tile.lightmapScaleOffset = {0.4f, 0.9f, 0.05f + half / 2, 0.05f};
    }
    AddTile(baked, Qt::white, {0.7f, 0.2f, 0});
}

Samples PreviewSamples() {
    Samples samples{{"preview-tiles",
                     [](TestGame& game) { game.world.scenes.Active().Add("Tiles", ShowPreparedTiles); }}};
    for (const QString& scene : PreviewSceneNames())
        samples.push_back({"preview-" + scene.toLower(), [scene](TestGame& game) {
                               // The scene has to be defined in this game's world before Load can
                               // find it by name.
                               DefinePreviewScenes(game.world.scenes);
                               game.world.scenes.Load(scene);
                           }});
    return samples;
}

const Gallery::Room previewRoom(PreviewSamples);

}  // namespace
