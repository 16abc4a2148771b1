/*
 * Follows asset bundles from a faked server through download, stored copy and parser to models,
 * skins, animators and effects. Pack and Triangle build the bytes, so a test can spoil one field
 * at a known offset. Load serves such a file, asks the manager for it and runs the game; Wait then
 * fetches an asset by name. The download count tells a fresh fetch from a stored copy, while the
 * callback count tells whether the bundle was registered.
 */
#include <gtest/gtest.h>

#include <QtEndian>

#include "api/WebRequestManager.h"
#include "content/AssetBundleManager.h"
#include "content/bundles/DLCManager.h"
#include "content/decoration/VFX_Controller.h"
#include "engine/data/Record.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

// The type of the argument decides the width of the field: quint16(5) gives the two bytes 05 00,
// 5u gives 05 00 00 00. Another cast would shift what follows.
template <class Number>
QByteArray Bytes(Number number) {
    QByteArray bytes(sizeof number, 0);
    qToLittleEndian(number, bytes.data());
    return bytes;
}

using Assets = std::vector<std::pair<QString, QByteArray>>;

/// A bundle as the packer writes it. The assets lie in the folder "Dragon Set".
QByteArray Pack(const QByteArray& record, const Assets& assets = {}) {
    // After the eight signature bytes an asset takes a 2-byte path length, a 4-byte content
    // length, the path and the content. The first content length therefore lies at offset 10 and
    // the first path at 14.
    QByteArray file = "TROVENNA";
    const auto add = [&](const QString& name, const QByteArray& content) {
        const QByteArray path = ("Assets/AssetBundleData/" + name).toUtf8();
        file += Bytes(quint16(path.size())) + Bytes(quint32(content.size())) + path + content;
    };
    add("Data_dragon.json", record);
    for (const auto& [name, content] : assets) add("Dragon Set/" + name, content);
    // Six zero bytes mark the end. Chopping 6 leaves whole assets without the mark; chopping 5
    // leaves one byte of it.
    return file + Bytes(quint16(0)) + Bytes(quint32(0));
}

/// One triangle; `corner` is the number of its last corner.
QByteArray Triangle(quint32 corner = 2) {
    Mesh::Vertex vertices[3] = {{{0, 0, 0}}, {{1, 0, 0}}, {{0, 1, 0}}};
    // The four counts lie at offsets 4, 8, 12 and 16, and the vertices begin at 20. The corner
    // numbers come last; with three vertices the highest valid one is 2.
    return "MESH" + Bytes(3u) + Bytes(1u) + Bytes(1u) + Bytes(1u) +
           QByteArray(reinterpret_cast<const char*>(vertices), sizeof vertices) + Bytes(0u) + Bytes(1u) +
           Bytes(corner);
}

const QByteArray Record = R"({"bundle_name": "Dragon Set",
    "models": {"body": {"name": "DRAGON_BODY", "mesh": "body.mesh", "materials": [
                   {"material": "steel.json", "change_color": "CHARACTERISTIC"}, {"material": "missing.json"},
                   {"material": "steel.json", "shader": "Unlit", "change_color": "RUN_TYPE"}, {}]},
               "leg": {"name": "DRAGON_LEG", "mesh": "missing.mesh"}},
    "animator": "gait.json",
    "skins": [{"name": "DRAGON_SKIN", "materials": [{"material": "steel.json", "shader": "Unlit"},
                                                    {"material": "steel.json", "shader": "Unlit"}, {}]},
              {"name": "DRAGON_BODY", "body_armor_mesh": "body.mesh"}],
    "vfx": [{"level": 1, "prefab": "fire.json"}, {"level": 2, "prefab": "fire.json"}]})";

const Assets All{{"body.mesh", Triangle()},
                 {"steel.json", R"({"shader": "Standard", "color": "#808890", "metalness": 0.9})"},
                 {"gait.json", R"({"bounce": 0.5})"},
                 {"fire.json", R"([{"rate": 20}, {"rate": 1e9, "trail": true}])"}};

struct BundleTest : testing::Test {
    void Load(const QByteArray& file, int version = 7) {
        game.http->Always("/dragon.bundle", 200, file);
        bundles.LoadAssetBundle({"dragon", "http://server/dragon.bundle", version},
                                {&bundles, [this] { ++registered; }});
        game.Run(0.3);
    }
    // The result is read after a fixed 0.3 seconds without asking whether it is done, so a slower
    // lookup would be read too early.
    template <class T>
    T Wait(const Async<T>& result) {
        game.Run(0.3);
        return result.Result();
    }
    int Downloads() { return game.http->Count("/dragon.bundle"); }

    TestGame game;
    AssetBundleManager& bundles = game.Add<AssetBundleManager>();
    int registered = 0;
};

}  // namespace

TEST_F(BundleTest, AVersionIsDownloadedOnce) {
    Load(Pack(Record));
    // The stored copy spares the download, yet the callback has to run again.
    Load(Pack(Record));
    EXPECT_EQ(registered, 2);
    EXPECT_EQ(Downloads(), 1);
    EXPECT_EQ(game.preferences->GetText("ab_version_dragon"), DLCManager::VersionToHash(7));
    Load(Pack(Record), 8);
    EXPECT_EQ(Downloads(), 2);
    Load(Pack(Record), 8);
    EXPECT_EQ(Downloads(), 2);
}

TEST_F(BundleTest, ACopyThatCantBeTrustedIsFetchedAgain) {
    Load(Pack(Record));
    // Without the remembered version the stored file no longer counts, although it is whole.
    game.preferences->values.clear();
    Load(Pack(Record));
    EXPECT_EQ(Downloads(), 2);
    // Now the version matches, but the end mark is cut, so the copy can't be opened.
    for (QByteArray& file : game.files->files) file.chop(5);
    Load(Pack(Record));
    EXPECT_EQ(Downloads(), 3);
    Load(Pack(Record));
    EXPECT_EQ(Downloads(), 3);
    EXPECT_EQ(registered, 4);
}

TEST_F(BundleTest, ANewVersionTakesThePlaceOfTheOldOneOnceItIsWhole) {
    Load(Pack(Record, All));
    const QStringList old = game.files->files.keys();
    Load(Pack(Record, All).chopped(6), 8);  // it ended between two assets
    // A broken download of version 8 must leave version 7 in place, or the device would hold
    // neither.
    EXPECT_EQ(game.files->files.keys(), old);
    Load(Pack(Record, All), 8);
    EXPECT_EQ(game.files->files.size(), 1);
    EXPECT_NE(game.files->files.keys(), old);
}

TEST_F(BundleTest, ABundleThatFailedIsFetchedOnceTheServerAnswers) {
    auto& server = game.Add<WebRequestManager>();
    game.http->offline = true;
    Load(Pack(Record));
    game.Run(60);
    EXPECT_EQ(Downloads(), 10);
    game.http->offline = false;
    game.http->Always("/anything", 200, "{}");
    // The ten tries are used up by now. The answer to this unrelated request shows that the server
    // is back, and the bundle is fetched again.
    server.Send(METHODE::GET, "http://server/anything", {}, {}, {});
    game.Run(1);
    EXPECT_EQ(registered, 1);
}

TEST_F(BundleTest, ABrokenBundleIsFetchedTenTimesUntilTheNextStart) {
    auto& server = game.Add<WebRequestManager>();
    game.http->Always("/anything", 200, "{}");
    Load("<html>not a bundle</html>");
    // Here the server answers all the time and only the bundle is bad. Its answers must not renew
    // the tries as they do after a lost connection.
    for (int minute = 0; minute < 60; ++minute) {
        server.Send(METHODE::GET, "http://server/anything", {}, {}, {});
        game.Run(60);
    }
    EXPECT_EQ(Downloads(), 10);
    EXPECT_EQ(registered, 0);
    // Neither version nor bytes of a bad file may be kept, or a later load could take them for a
    // good copy.
    EXPECT_FALSE(game.preferences->Has("ab_version_dragon"));
    EXPECT_TRUE(game.files->files.isEmpty());
    EXPECT_EQ(game.http->Find("/dragon.bundle")->longestSilence, 30);
    EXPECT_EQ(game.http->Find("/dragon.bundle")->timeout, 0);
    Load(Pack(Record));
    EXPECT_EQ(registered, 1);
}

TEST_F(BundleTest, ModelsComeWithTheirMaterials) {
    Load(Pack(Record, All));
    const auto skinArmour = Wait(bundles.GetModelAssetAsync("DRAGON_BODY"));
    ASSERT_TRUE(skinArmour);  // a skin of that name goes first
    EXPECT_TRUE(skinArmour->Materials.isEmpty());

    // Renaming the field takes the armour mesh from the skin, so the lookup goes on to the model
    // of the same name. This happens before packing, which keeps the content length right.
    const auto content = BundleContent::Open(
        *AssetBundle::Open(Pack(QByteArray(Record).replace("body_armor_mesh", "no_armour"), All)), "dragon");
    const auto model = content->Model("DRAGON_BODY");
    ASSERT_TRUE(model);
    EXPECT_EQ(model->Mesh.Parts(), QList<int>{1});
    // Of the four listed materials the empty one is dropped, while the missing file keeps its
    // place as null. Index 2 is thus still the third entry.
    ASSERT_EQ(model->Materials.size(), 3);
    EXPECT_EQ(model->Materials[0]->metalness, 0.9);
    EXPECT_EQ(model->Materials[1], nullptr);
    EXPECT_EQ(model->Materials[2]->shader, "Unlit");
    EXPECT_EQ(model->MaterialChangeColorByCharacterictis, QList<MaterialRef>{model->Materials[0]});
    EXPECT_EQ(model->MaterialChangeColorByRunType, QList<MaterialRef>{model->Materials[2]});
}

TEST_F(BundleTest, WhatIsntThereComesAsNone) {
    Load(Pack(Record, All));
    // The leg is in the record, but its mesh isn't in the bundle; that leaves it without an
    // animator, too.
    EXPECT_FALSE(Wait(bundles.GetModelAssetAsync("DRAGON_LEG")));
    EXPECT_FALSE(Wait(bundles.GetModelAssetAsync("UNICORN_BODY")));
    EXPECT_FALSE(Wait(bundles.GetRuntimeAnimatorAsync("DRAGON_LEG")));
    EXPECT_FALSE(Wait(bundles.GetSkinAsync("OTHER")));
    // Effects are found under the set's name in small letters without spaces: dragonset.
    EXPECT_FALSE(Wait(bundles.GetVFXAsync("Dragon Set")));  // not as it is written
    EXPECT_EQ(Wait(bundles.GetRuntimeAnimatorAsync("DRAGON_BODY"))->Values["bounce"], 0.5);
}

TEST_F(BundleTest, OnlyTheFirstMaterialOfASkinChangesItsShader) {
    Load(Pack(Record, All));
    const auto skin = Wait(bundles.GetSkinAsync("DRAGON_SKIN"));
    ASSERT_TRUE(skin && skin->size() == 3);
    EXPECT_EQ((*skin)[0]->shader, "Unlit");
    // The record asks for Unlit here as well, but the shader from steel.json stays.
    EXPECT_EQ((*skin)[1]->shader, "Standard");
    // Unlike in a model, an empty entry keeps its place in a skin.
    EXPECT_EQ((*skin)[2], nullptr);
}

TEST_F(BundleTest, ASetMayUseTheEffectsOfAnother) {
    Load(Pack(Record, All));
    // Both names have six letters, so the path length written by Pack stays right; phoenix would
    // break it. The search heeds capitals and leaves "Dragon Set" alone.
    game.http->Always("/phoenix.bundle", 200,
                      Pack(R"({"bundle_name": "Phoenix", "bundle_name_same_vfx": "Dragon Set"})")
                          .replace("dragon", "phoenx"));
    bundles.LoadAssetBundle({"phoenx", "http://server/phoenix.bundle", 1});
    game.Run(0.3);
    const auto effects = Wait(bundles.GetVFXAsync("phoenix"));
    ASSERT_TRUE(effects);
    EXPECT_EQ(effects->size(), 2);
}

TEST_F(BundleTest, EffectsGoOnAndOffButForTheirTrails) {
    Load(Pack(Record, All));
    const Object& fire = Wait(bundles.GetVFXAsync("dragonset"))->front().Instantiate();
    const auto states = [&] { return std::pair(fire.Child(0)->IsActive(), fire.Child(1)->IsActive()); };
    Signals::Get<VFXControlSignal>().Dispatch(false);
    EXPECT_EQ(states(), std::pair(false, false));
    // The second record in fire.json has a trail, and its child stays off.
    Signals::Get<VFXControlSignal>().Dispatch(true);
    EXPECT_EQ(states(), std::pair(true, false));
}

TEST(AssetBundle, ADamagedFileIsNone) {
    const QByteArray whole = Pack(Record, All);
    EXPECT_TRUE(AssetBundle::Open(whole));
    // The cuts give an empty file, half a signature, an end right after the first path length, one
    // inside the first path and one inside the end mark.
    for (int size : {0, 4, 10, 20, int(whole.size()) - 1})
        EXPECT_FALSE(AssetBundle::Open(whole.left(size))) << size;
    QByteArray huge = whole;
    // This is the content length of the first asset. Added to a position in 32 bits, it could wrap
    // round and seem to fit.
    huge.replace(10, 4, Bytes(0xFFFFFFFFu));
    EXPECT_FALSE(AssetBundle::Open(huge));
}

TEST(AssetBundle, AnAnimationRecordNamesItsClip) {
    EXPECT_EQ(ReadRecord<AnimationRecord>(R"({"clip": "Gallop.anim", "loop": true})").clip, "Gallop.anim");
}

TEST(Mesh, AnUnsoundShapeIsNone) {
    EXPECT_TRUE(Mesh::Read(Triangle()));
    EXPECT_FALSE(Mesh::Read(Triangle(3)));  // a corner that isn't there
    EXPECT_FALSE(Mesh::Read(Triangle().chopped(1)));
    EXPECT_FALSE(Mesh::Read(Triangle().replace(16, 4, Bytes(2u))));  // more triangles in the part than in all
    EXPECT_FALSE(Mesh::Read(Triangle().replace(8, 4, Bytes(0xFFFFFFFFu))));
    EXPECT_FALSE(Mesh::Read(Triangle().replace(20, 4, Bytes(0x7FC00000u))));  // not a number
    EXPECT_FALSE(Mesh::Read(""));
}
