/*
 * Loads the preview scenes and works them as a person would, with keys, mouse and buttons. Preview
 * defines the scenes and loads one; Key, Drag and Tap then feed the input and step the game's
 * time, and the tests read horses, camera and log afterwards. The seconds passed to Run and Frame
 * are part of what is expected, so changing them changes the results.
 */
#include <gmock/gmock.h>

#include "devscenes/PreviewScenes.h"
#include "devscenes/PreviewStage.h"
#include "devscenes/movers/Movers.h"
#include "devscenes/trials/TestVFXController.h"
#include "engine/controls/DropDown.h"
#include "race/horse/HorseLookData.h"
#include "race/scene/GameController.h"
#include "race/ui/waiting/InGameErrorPopup.h"
#include "stage/HorseFigure.h"
#include "support/GameTest.h"

using namespace Trovenna;
using testing::ElementsAre;

namespace {

struct PreviewScenesTest : GameTest {
    void Preview(const QString& scene) {
        DefinePreviewScenes(game->world.scenes);
        game->world.scenes.Load(scene);
        Run(0.1);
        ASSERT_EQ(Scene(), scene);
    }

    template <class T>
    T& The() {
        return *game->world.FindActive<T>();
    }
    // Slots count switched-off horses too, so a number means the same horse before and after
    // SetActive.
    BaseHorseController& Horse(int slot = 0) { return *game->world.FindAll<BaseHorseController>().at(slot); }
    Material Coat(int slot = 0) { return Horse(slot).figure._body.GetMaterials().first(); }
    Material Hair() { return Horse().figure._hair.GetMaterials().first(); }
    Place& Eye() { return The<PreviewStage>().camera.place; }

    void Tap(const QString& button) {
        Player::Press(button);
        Run(0.3);
    }
    void Key(Qt::Key key) {
        // Press and release fall into the same frame, so a key that is already up again still has
        // to count.
        input.PressKey(key);
        input.ReleaseKey(key);
        game->Frame();
    }
    void Drag(Qt::MouseButton button, QPointF way) {
        input.PressButton(button);
        input.MovePointer(input.PointerPosition() + way);
        game->Frame();
        // Read while the button is still down, because the lock ends with its release.
        wasLocked = input.IsCursorLocked();
        input.PutPointer(input.PointerPosition());
        input.ReleaseButton(button);
        game->Frame();
    }

    const HorseLookData& looks = HorseLookData::instance();
    Input& input = game->world.input;
    bool wasLocked = false;
};

}  // namespace

TEST_F(PreviewScenesTest, TheArrowsGiveEveryActiveHorseAnotherPattern) {
    Preview("Model");
    ASSERT_EQ(GameController::Instance()->Horses.size(), 12);
    // The arrows must pass over this horse: it keeps pattern 3 while the other eleven go to index
    // 1, which the log calls pattern_2.
    Horse(3).Owner().SetActive(false);

    Key(Qt::Key_Down);
    for (int slot = 0; slot < 12; ++slot)
        EXPECT_EQ(Coat(slot).sprite, looks.BodyTextures[slot == 3 ? 3 : 1]) << slot;
    EXPECT_TRUE(Coat()._EmissionMap);
    EXPECT_FALSE(Coat(3)._EmissionMap);
    EXPECT_EQ(game->log.filter("pattern_2").size(), 11);
    // From index 1, two steps up lead to 0 and then round to the last; the step down leads round
    // to the first.
    Key(Qt::Key_Up);
    Key(Qt::Key_Up);
    EXPECT_EQ(Coat().sprite, looks.BodyTextures.last());
    Key(Qt::Key_Down);
    EXPECT_EQ(Coat().sprite, looks.BodyTextures.first());
}

TEST_F(PreviewScenesTest, TheButtonsChangeCoatAndHair) {
    Preview("Model");
    Tap("btnNextMat");
    EXPECT_EQ(Coat(7).name, looks.Bodies[1].name);
    Tap("btnNextFur");
    EXPECT_EQ(Hair().colour, looks.Hairs[3].colour);
    Tap("btnNextFeetColor");
    EXPECT_FALSE(game->log.filter("#e4007f_color ").isEmpty());

    // Steps of 0, 1, 2 ... from the second coat: one beyond the end leads to the first, however far beyond.
    Player::Press("btnBody");
    // The steps go on as time passes, so the wait must end while the first coat shows. From index
    // 1 they lead to 1, 2, 4 and 7; with ten coats the next, 11, is beyond the end and gives 0,
    // where a remainder would give 1.
    Run(0.64);
    EXPECT_EQ(Coat().name, looks.Bodies[0].name);
}

TEST_F(PreviewScenesTest, TheColourPickersDyeHiddenHorsesTooAndStopAtTheEnds) {
    Preview("Model");
    // Unlike the arrows, the colour buttons reach a horse that is switched off.
    Horse(3).Owner().SetActive(false);
    Tap("btnOneColor");
    EXPECT_EQ(Coat(3).colour, QColor("#F5BC4B"));
    EXPECT_EQ(Hair().colour, QColor("#F5BC4B"));

    Tap("btnPreColor");
    EXPECT_EQ(Coat().colour, QColor("#F0625D"));
    for (int i = 0; i < 5; ++i) Tap("btnNextColor");
    EXPECT_EQ(Coat().colour, QColor("#B88CF7"));
    // Presses at the end must not be counted, or one step back would still show the last colour.
    Tap("btnPreColor");
    EXPECT_EQ(Coat().colour, QColor("#58B6F5"));
}

TEST_F(PreviewScenesTest, TheMouseTurnsMovesAndZoomsAsItIsSeen) {
    Preview("Model");
    const QVector3D right = Eye().RightHand(), forward = Eye().Forward(), start = Eye().GetPosition();

    Drag(Qt::MiddleButton, {30, 0});
    EXPECT_NEAR((Eye().GetPosition() - start - right).length(), 0, 0.001);
    // Thirty pixels make one unit. The way left undoes the first drag, and the way up moves the
    // eye by the level part of its forward direction, so its height stays; the wheel below follows
    // the full direction.
    Drag(Qt::MiddleButton, {-30, -30});
    EXPECT_NEAR((Eye().GetPosition() - start - forward * QVector3D(1, 0, 1)).length(), 0, 0.001);

    const QVector3D before = Eye().GetPosition();
    input.TurnWheel(1);
    game->Frame();
    EXPECT_NEAR((Eye().GetPosition() - before - forward).length(), 0, 0.001);

    const QVector3D angles = Eye().GetEuler();
    Drag(Qt::LeftButton, {50, -25});
    EXPECT_GT(QVector3D::dotProduct(Eye().Forward(), right), 0);
    EXPECT_GT(Eye().Forward().y(), forward.y());
    // A pixel turns by 0.2 degrees: 25 upwards give -5 around x, 50 to the right give -10 around
    // y.
    EXPECT_NEAR((Eye().GetEuler() - angles - QVector3D(-5, -10, 0)).length(), 0, 0.01);
    EXPECT_TRUE(wasLocked);
    EXPECT_FALSE(input.IsCursorLocked());
}

TEST_F(PreviewScenesTest, NothingMovesOverAControlOrWithTheRightButton) {
    Preview("Model");
    const QVector3D position = Eye().GetPosition(), forward = Eye().Forward();
    for (const bool isOverControl : {true, false}) {
        input.isInterfaceAt = [=](QPointF) { return isOverControl; };
        // Stays down through both drags, which must then do nothing; in the first round the
        // pointer is over a control instead.
        if (!isOverControl) input.PressButton(Qt::RightButton);
        input.TurnWheel(1);
        game->Frame();
        Drag(Qt::LeftButton, {50, 50});
        Drag(Qt::MiddleButton, {50, 50});
    }
    EXPECT_EQ(Eye().GetPosition(), position);
    EXPECT_EQ(Eye().Forward(), forward);
}

TEST_F(PreviewScenesTest, ModelAndTestLeadToEachOtherAndTenPressesShowTenMaterials) {
    Preview("Model");
    Tap("btnTest");
    ASSERT_EQ(Scene(), "Test");
    // Eleven presses go past the wrap: the tenth gives index 0, the eleventh index 1 again.
    for (int press = 1; press <= 11; ++press) {
        Tap("btnMaterial");
        EXPECT_EQ(Coat().name, looks.Bodies[press % 10].name);
    }
    Tap("btnModel");
    EXPECT_EQ(Scene(), "Model");
    // Going there and back must not leave a second GameApp behind.
    EXPECT_EQ(game->world.FindAll<GameApp>().size(), 1);
}

TEST_F(PreviewScenesTest, EachMoverWorksAloneFromTheStart) {
    Preview("Test");
    const auto choose = [&](int index) { On<DropDown>("mover").SetValue(index); };
    const QVector3D eye = Eye().GetPosition();
    const Place& middle = Horse().Owner().Parent()->Get<Transform>()->place;

    Drag(Qt::LeftButton, {0, 100});  // testCamera
    EXPECT_GT(Eye().GetPosition().y(), eye.y() + 1);
    EXPECT_NEAR(Eye().GetPosition().z(), eye.z(), 0.001);

    choose(1);  // MouseCam2 turns, and is drawn back to its place
    const float yaw = Eye().GetEuler().y();
    // 100 pixels at 0.1 degrees make 10; the second that follows lets the eye return.
    Drag(Qt::LeftButton, {100, 0});
    Run(1);
    EXPECT_NEAR(Eye().GetEuler().y(), yaw + 10, 0.01);
    EXPECT_NEAR((Eye().GetPosition() - eye).length(), 0, 0.001);

    choose(2);  // rotateobject, too near to the side for a yaw
    input.PutPointer({960, 540});
    // A drag of no length: holding the button is enough, and the pointer's place chooses the turn.
    // At 960 the object only tilts; at 1900 it turns sideways too.
    Drag(Qt::LeftButton, {});
    EXPECT_GT(std::abs(middle.Forward().y()), 0.01);
    EXPECT_NEAR(middle.Forward().x(), 0, 0.001);
    input.PutPointer({1900, 540});
    Drag(Qt::LeftButton, {});
    EXPECT_GT(std::abs(middle.RightHand().z()), 0.01);

    choose(3);  // Example, a quarter of its round
    // A round takes 18 seconds, so 4.5 are 90 degrees, where the object is level with the middle.
    game->Frame(4.5);
    EXPECT_NEAR(The<Example>().Owner().Get<Transform>()->WorldPosition().y(), middle.GetPosition().y(),
                0.001);

    choose(4);  // horse
    // At 10 units a second this gives 20, and 30 after the second that follows; the camera has to
    // keep up within 1.
    game->Frame(2);
    EXPECT_NEAR(middle.GetPosition().z(), 20, 0.001);
    Run(1);
    EXPECT_NEAR(Eye().GetPosition().z(), eye.z() + 30, 1);
}

TEST_F(PreviewScenesTest, TheShowcaseGallopsAtAFifthAndLeadsToARaceWithoutARace) {
    Preview("Showcase");
    EXPECT_EQ(Message(), "TEST: OK");
    Run(2);
    Tap("m_btnOk");
    const Animator& anim = Horse().figure.anim;
    const double played = anim.Time();
    game->Frame(1);
    EXPECT_TRUE(Horse().HorseView().IsActiveInScene());
    EXPECT_EQ(anim.GetNumber(BaseHorseController::SPEED), 2);
    EXPECT_NEAR(anim.Time() - played, 0.2, 0.001);

    Tap("btnNext");
    EXPECT_EQ(Scene(), "Loading");
    Run(3);
    EXPECT_EQ(Scene(), "Game");
    ASSERT_TRUE(game->world.FindActive<InGameErrorPopup>());
    EXPECT_TRUE(On<Button>("btnBack").IsShown());
}

TEST_F(PreviewScenesTest, TheTrialHorseSetsOffAfterThreeSecondsWithTheCamera) {
    Preview("Trials");
    EXPECT_EQ(Horse().HorseDetail()->name, "Blue Comet");
    // With the 0.1 seconds from Preview this makes 2.9, just before the start. The next 1.1 end at
    // 4.0, which leaves one second of running at about 6 units a second.
    Run(2.8);
    EXPECT_EQ(Horse().Position().z(), 0);
    Run(1.1);
    EXPECT_NEAR(Horse().Position().z(), 6, 0.5);
    EXPECT_EQ(Horse().figure.anim.GetNumber(BaseHorseController::SPEED), 2);
    EXPECT_NEAR(The<PreviewStage>().lens.GetPosition().z(), Horse().Position().z(), 2);
}

TEST_F(PreviewScenesTest, AAndDChangeTheEffectAndItsName) {
    Preview("Trials");
    QStringList names;
    // The way back isn't the way forth: D leads from MaxSpeed to Confetti, but A leads from there
    // to Spurt.
    for (const Qt::Key key : {Qt::Key_A, Qt::Key_D, Qt::Key_A, Qt::Key_D, Qt::Key_D}) {
        Key(key);
        names << Read("txtCurrentEffect");
        for (const Object* effect : The<TestVFXController>().vfxTarget->Children())
            EXPECT_EQ(effect->IsActive(), effect->Name() == names.last());
    }
    EXPECT_THAT(names, ElementsAre("MaxSpeed", "Confetti", "Spurt", "Confetti", "NormalRun"));
}
