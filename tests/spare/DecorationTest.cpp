/*
 * Builds small pieces of scenery in a test game and checks three decorating components: one that
 * limits how far shadows are seen, one that merges meshes, and one that brings lightmaps into the
 * scene. Each needs its objects put together inside the build callback, and the results are read
 * from the renderers or controls afterwards.
 */
#include <gmock/gmock.h>

#include "spare/decoration/Lightmaps.h"
#include "spare/decoration/MeshCombinerOnStart.h"
#include "spare/decoration/ShadowDistance.h"
#include "stage/HorseFigure.h"
#include "support/SampleTile.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct DecorationTest : testing::Test {
    // The distance is a static setting that outlives the game, so it is put back for the tests
    // that follow.
    ~DecorationTest() override { QualitySettings::shadowDistance = usualShadows; }

    Object& Put(const std::function<void(Object&)>& build) {
        return game.world.scenes.Active().Add("scenery", build);
    }

    const float usualShadows = QualitySettings::shadowDistance;
    TestGame game;
};

}  // namespace

TEST_F(DecorationTest, HorsesBeyondTheShadowDistanceCastNone) {
    Object& stage = Put([](Object& object) {
        object.Add<Stage3D>();
        object.Add<ShadowDistance>().shadowDistance = 50;
        object.Add<HorseFigure>();
    });
    const auto hasShadowFrom = [&](float metres) {
        // Only the camera moves: with a limit of 50, the shadow is gone at 51 and back at 49.
        stage.Get<Stage3D>()->lens.SetPosition({0, 0, metres});
        game.Frame();
        return stage.ControlsByName()["shadow"].value<QObject*>()->property("shown").toBool();
    };
    EXPECT_FALSE(hasShadowFrom(51));
    EXPECT_TRUE(hasShadowFrom(49));
}

TEST_F(DecorationTest, ShownMeshesBecomeOneWithAPartForEachMaterial) {
    Ref<StaticMesh> hidden;
    Object& wall = Put([&](Object& object) {
        // The wall stands at x = 100, yet the merged bounds below run from -4 to 3, so the corners
        // are kept relative to the wall.
        object.Add<Transform>(QVector3D(100, 0, 0));
        object.Add<MeshCombinerOnStart>();
        StaticMesh& red = AddTile(object, Qt::red, {2, 0, 0});
        AddTile(red.Owner(), Qt::blue, {0, 3, 0});
        AddTile(object, Qt::red).place.SetScale({-4, 1, 1});
        hidden = &AddTile(object, Qt::green);
        hidden->Owner().SetActive(false);
    });

    const auto left = wall.GetAllInChildren<StaticMesh>();
    ASSERT_THAT(left, testing::ElementsAre(hidden.Get(), testing::_));
    const MeshRenderer& whole = left.back()->renderer;
    // The two red tiles have 2 triangles each and share the first part, which makes 4, and the
    // blue one makes 2.
    ASSERT_EQ(whole.GetMesh().Parts(), QList({4, 2}));
    EXPECT_EQ(whole.GetMaterials()[1].colour, QColor(Qt::blue));
    EXPECT_EQ(whole.GetMesh().Lowest(), QVector3D(-4, 0, 0));
    EXPECT_EQ(whole.GetMesh().Highest(), QVector3D(3, 4, 0));
    // Corners 6 to 8 are the red part's third triangle, the first one of the mirrored tile.
    const auto* corners = reinterpret_cast<const quint32*>(whole.GetMesh().Corners().constData());
    EXPECT_THAT(std::vector(corners + 6, corners + 9),
                testing::ElementsAre(8, 10, 9));  // mirrored, so turned over
}

TEST_F(DecorationTest, ATemplateReplacesTheScenesLightmapsIfItHasAny) {
    const Sprite day = Sprite::FromAsset("pictures/coats/pattern_1.png");
    const Sprite night = Sprite::FromAsset("pictures/coats/pattern_2.png");
    const auto put = [&](const QList<Sprite>& lightmaps) -> TemplateLightmapData& {
        return *Put([&](Object& object) {
                    auto& data = object.Add<TemplateLightmapData>();
                    data._lightmapsColor = lightmaps;
                    data._lightmapsDir = {night};
                    // Only index 1 points to a lightmap, so the other two tiles must get no entry.
                    for (int index : {1, -1, 65535}) AddTile(object, Qt::white).lightmapIndex = index;
                    // Hides the tile with index 1, which must be lit all the same.
                    object.Child(0)->SetActive(false);
                }).Get<TemplateLightmapData>();
    };

    const auto lit = put({night, day}).mRendererInfos;
    ASSERT_EQ(lit.size(), 1);
    const BakedLight& light = lit[0].renderer->bakedLight;
    EXPECT_EQ(light.Address(), day.Address());
    const auto entries = Lightmaps::Of(game.world.scenes.Active()).Entries();
    // There are two colour maps but one direction map, so the second entry goes without.
    EXPECT_TRUE(entries[0].direction && !entries[1].direction);

    // A template without lightmaps leaves the scene's list as it was.
    put({});
    EXPECT_EQ(light.Address(), day.Address());
    put({day, night});
    // The first template's tile still has index 1, which now means night, so its light follows the
    // scene's list.
    EXPECT_EQ(light.Address(), night.Address());
}
