/*
 * Dresses a single horse from its records and checks the materials, armour and effects that
 * result. Sample bundles stand in for downloaded content, and since looks arrive asynchronously,
 * most tests let 0.2 seconds pass before they compare. Changes come in three ways: through
 * LoadData, through the weapon signals and through direct calls for silhouette and speed level.
 * Much of it concerns order: what arrives while the horse is hidden, dark or already dressed as
 * another one.
 */
#include <gmock/gmock.h>

#include "content/effects/ParticleSystem.h"
#include "race/horse/HorseDresser.h"
#include "race/horse/HorseLookData.h"
#include "routes/ItemSignals.h"
#include "support/SampleBundles.h"

using namespace Trovenna;

namespace {

struct HorseLookTest : testing::Test {
    // The bundles have to be in place before a test asks for any look.
    HorseLookTest() {
        LoadSampleBundles(game);
        game.Frame();
    }
    // The wait lets the parts loaded from bundles arrive; straight after LoadData they may still
    // be missing.
    void Dress(const HorseDetailData& detail) {
        horse.LoadData(detail, true);
        game.Run(0.2);
    }
    // A part without materials yields the colour of a default material, as value(0) doesn't fail
    // on an empty list.
    static QString ColourOf(const MeshRenderer& part) { return part.GetMaterials().value(0).colour.name(); }
    // The default id 1 is that of StagedHorse(0), so an item reaches a horse dressed from that
    // record unless another id is given.
    static ItemData Item(const QString& part, const QString& model, int horseId = 1) {
        const WeaponData item = StagedItem(part, model);
        return {item, ItemType::ARMOR, item.BodyPart(), horseId};
    }
    /// The levels whose effects are on.
    QList<int> Lit() const {
        QList<int> levels;
        // Each of the three levels must have an effect object, as it is dereferenced unchecked.
        for (const int level : {0, 1, 2})
            if (fx.EffectOf(VFXLevel(level))->IsActive()) levels << level;
        return levels;
    }

    TestGame game;
    BaseHorseController& horse = BaseHorseController::AddTo(game.world.scenes.Active().Add("Profile"));
    HorseFigure& figure = horse.figure;
    BaseHorseFXController& fx = horse.fxController;
    const HorseLookData& looks = HorseLookData::instance();
};

}  // namespace

// Patterns count from 1, so BODY_3 is the texture at index 2. The glows are brighter than a plain
// colour: a red of 0xbb is 0.733 and times 2.5 gives 1.83, and a green of 0xcc is 0.8 and times 3
// gives 2.4.
TEST_F(HorseLookTest, ItsRecordGivesItCoatPatternHairAndGlow) {
    EXPECT_FALSE(horse.HorseView().IsActive());
    HorseDetailData detail = StagedHorse(0);
    detail.bloodline.color_code = "#d2a45a";
    detail.body_pattern = "BODY_3";
    detail.characteristic = "char_07";
    detail.run_type_code = "rt_04";
    Dress(detail);
    EXPECT_TRUE(horse.HorseView().IsActive());
    EXPECT_EQ(ColourOf(figure._body), "#d2a45a");
    EXPECT_EQ(ColourOf(figure._hair), "#f1e6cb");
    EXPECT_EQ(figure._body.GetMaterials()[0].sprite, looks.BodyTextures[2]);
    EXPECT_NEAR(figure._glass.GetMaterials()[0].emission.redF(), 0xbb / 255.0 * 2.5, 0.01);
    EXPECT_NEAR(figure._shoes.GetMaterials()[0].emission.greenF(), 0xcc / 255.0 * 3, 0.01);

    detail.hair_color = "BLACK";
    // None of these names a texture. Each must leave the coat bare although BODY_3 was worn
    // before, which fails if a pattern is written into a material that horses share.
    for (const QString pattern : {"BODY_0", "BODY_5", "spots"}) {
        detail.body_pattern = pattern;
        Dress(detail);
        EXPECT_FALSE(figure._body.GetMaterials()[0].sprite) << "the pattern got onto the shared coat";
    }
    EXPECT_EQ(ColourOf(figure._hair), looks.HairBlack.colour.name());
}

// LoadMaterial(false) turns the horse dark and LoadMaterial(true) restores it. The first round
// does so with the default look, the second with a skin that is still loading.
TEST_F(HorseLookTest, ASilhouetteGivesEverythingBack) {
    horse.ShowDefaultLook();
    const QString plain = ColourOf(figure._body);
    horse.LoadMaterial(false);
    horse.LoadMaterial(true);
    EXPECT_EQ(ColourOf(figure._body), plain);

    horse.LoadData(Wearing(0, {"JAPAN_FLAG_RED"}), false);
    horse.LoadMaterial(false);
    game.Run(0.2);  // the skin comes meanwhile
    EXPECT_EQ(ColourOf(figure._body), "#030304");
    EXPECT_EQ(ColourOf(figure._hair), "#030304");
    // The skin's mesh is taken over but kept out of sight. Shown now, it would break the
    // silhouette; dropped, it would be missing when the look is restored below.
    EXPECT_FALSE(figure._armorBodySubMesh.IsShown());

    horse.LoadMaterial(true);
    EXPECT_EQ(ColourOf(figure._body), "#f2efe8");
    EXPECT_TRUE(figure._armorBodySubMesh.IsShown());
    EXPECT_FALSE(figure._armorBodySubMesh.GetMesh().IsEmpty());
}

TEST_F(HorseLookTest, ArmourArrivesAlsoWhileTheHorseIsHidden) {
    horse.LoadData(Wearing(1, {"STORM_GUARD_HEAD", "STORM_GUARD_LEG", "UNKNOWN_BODY"}), false);
    // Hidden straight after the request, so the armour has to arrive without the horse being
    // active.
    horse.Owner().SetActive(false);
    game.Run(0.2);
    EXPECT_FALSE(figure._glass.IsShown());
    EXPECT_TRUE(figure._shoes.IsShown());
    // An assertion, because the next lines index the second material. That one glows by the
    // characteristic on the head and by the run type on the legs.
    ASSERT_EQ(figure.armorHead.GetMaterials().size(), 2);
    EXPECT_EQ(figure.armorHead.GetMaterials()[1].emission,
              HorseLookData::GetColorByCharacteristic("char_02"));
    EXPECT_EQ(figure.armorLeg.GetMaterials()[1].emission, HorseLookData::GetColorByRunType("rt_02"));
    // An unknown item leaves its part without a mesh and doesn't keep the others from arriving.
    EXPECT_TRUE(figure.armorBody.GetMesh().IsEmpty());

    // A record without armour clears the old pieces and brings back the glass that the head armour
    // covered.
    Dress(StagedHorse(1));
    EXPECT_FALSE(figure.armorHead.IsShown());
    EXPECT_TRUE(figure._glass.IsShown());
}

// Items are matched by horse id, so the helmet for horse 2 must change nothing. Putting on is
// given time to load; taking off is checked at once, with no game time in between.
TEST_F(HorseLookTest, ItFollowsWhatThePlayerPutsOnAndTakesOff) {
    Dress(StagedHorse(0));
    const QString coat = ColourOf(figure._body);
    auto& use = Signals::Get<OnUseWeaponSignal>();
    auto& remove = Signals::Get<OnRemoveWeaponSignal>();

    use.Dispatch(Item("LEG", "CS_ARMOR_LEG"), true);
    use.Dispatch(Item("SKIN", "EMBER_DRAGON_SKIN"), true);
    use.Dispatch(Item("HEAD", "STORM_GUARD_HEAD", 2), true);
    game.Run(0.2);
    EXPECT_FALSE(figure._shoes.IsShown());
    EXPECT_EQ(ColourOf(figure._body), "#2a1512");
    EXPECT_FALSE(figure._armorBodySubMesh.IsShown());
    EXPECT_FALSE(figure.armorHead.IsShown()) << "that was for another horse";

    remove.Dispatch(Item("LEG", "CS_ARMOR_LEG"));
    remove.Dispatch(Item("SKIN", "EMBER_DRAGON_SKIN"));
    EXPECT_TRUE(figure._shoes.IsShown());
    EXPECT_FALSE(figure.armorLeg.IsShown());
    EXPECT_EQ(ColourOf(figure._body), coat);
}

// The skin is asked for first but answered only after the horse has been dressed from another
// record. The late answer has to be dropped, or horse 1 would wear the skin meant for its
// predecessor.
TEST_F(HorseLookTest, WhatComesLateChangesNothing) {
    // A bundle that has to be downloaded again.
    game.http->Never("ember_dragon.bundle");
    // With the stored files gone the bundle has to be requested again, and that request stays open
    // until the test answers it.
    game.files->files.clear();
    horse.LoadData(Wearing(0, {"EMBER_DRAGON_SKIN"}), false);
    Dress(StagedHorse(1));
    const auto late = game.http->Last();
    // Makes sure that the last request is the one for the skin; answering another would let the
    // test pass without proving anything.
    ASSERT_TRUE(late->Path().endsWith("ember_dragon.bundle"));
    QFile file(TROVENNA_ASSETS "/bundles/ember_dragon.bundle");
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    late->Answer(200, file.readAll());
    game.Run(0.2);
    EXPECT_EQ(ColourOf(figure._body), "#e9e5dc");
}

TEST_F(HorseLookTest, OneLevelIsLitAtATimeAlsoAfterNewOnesCame) {
    Dress(StagedHorse(0));
    EXPECT_THAT(Lit(), testing::IsEmpty());
    // Goes down as well as up, so that a level which only adds to the ones below it would be
    // caught.
    for (const int level : {2, 0, 1}) {
        horse.SwitchLevelVFX(VFXLevel(level));
        EXPECT_EQ(Lit(), QList{level});
    }
    Dress(StagedHorse(0));
    EXPECT_EQ(Lit(), QList{1}) << "its record came late, in the middle of the race";
    // The reference becomes empty when its object is destroyed, which shows that the old effect is
    // replaced and not just hidden.
    const Ref<Object> old = fx.EffectOf(VFXLevel::MAX_SPEED);
    const Async<bool> own = fx.TryToInitItemVFX("stormguard", "bl_01");
    game.Run(0.2);
    EXPECT_TRUE(own.Result());
    EXPECT_FALSE(old);
    horse.SwitchLevelVFX(VFXLevel::MAX_SPEED);
    EXPECT_EQ(fx.EffectOf(VFXLevel::MAX_SPEED)->Name(), "gale.json");
    EXPECT_FALSE(fx.EffectOf(VFXLevel::MAX_SPEED)->IsActiveInScene()) << "it stands still";

    // There are no such effects for this pair. The result is false, and the horse falls back on
    // the standard ones instead of keeping those of the item.
    const Async<bool> none = fx.TryToInitItemVFX("champion", "bl_01");
    game.Run(0.2);
    EXPECT_FALSE(none.Result());
    EXPECT_EQ(fx.EffectOf(VFXLevel::SPURT)->Name(), "Spurt");
}

TEST_F(HorseLookTest, TheMarkerFacesTheCameraUntilTheHorseHasWon) {
    StagedRace race(game);
    BaseHorseController& own = *race.horses[0];
    own.objectArrow.SetActive(true);
    race.cameras.ChangeCamManualMode(2);
    game.Run(0.25);
    // The marker's forward axis in the world. It is compared with the direction in which the
    // camera looks, so the two are parallel.
    const QVector3D facing = own.objectArrow.Get<Transform>()->WorldRotation().rotatedVector({0, 0, 1});
    EXPECT_LT(facing.distanceToPoint(race.cameras.Drawing()->place.Forward()), 0.02);
    own.Win();
    EXPECT_FALSE(own.objectArrow.IsActive());
}

// No look is loaded here; the race record alone must be enough for the effects to work.
TEST_F(HorseLookTest, AnUndressedRunnerTakesTheEffectsOfItsRaceRecord) {
    horse.Init(0, std::make_shared<HorseData>(HorseData{.RaceData = std::make_shared<RaceHorseData>()}));
    horse.SwitchLevelVFX(VFXLevel::NORMAL_RUN);
    EXPECT_EQ(Lit(), QList{0});

    horse.ActiveMaxSpeedBuff(true);
    fx.ChangeFXColor(Qt::red);
    EXPECT_TRUE(horse.IsActiveMaxSpeedBuff());
    // Red is taken over, but not its full opacity: the alpha is 77 of 255, about 0.3.
    EXPECT_EQ(fx.Effect_Max_Speed.GetInChildren<ParticleSystem>()->cloud.Look().color.rgba(),
              qRgba(255, 0, 0, 77));
}
