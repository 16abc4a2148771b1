/*
 * Puts horses of a staged race at chosen places, lets the camera manager pick a camera, and checks
 * where points of the world fall in the lens's picture. The tests share a fixture that owns the
 * game, the race and a projection from world to picture. A typical test sets the stage's distance,
 * gallops the field to a place, chooses a view, runs frames so that the lens takes it up, and only
 * then measures. The last tests build single camera rigs in the active scene instead and read the
 * transform that the rig moves.
 */
#include <gtest/gtest.h>

#include <QLineF>
#include <QtMath>

#include "api/NetworkManager.h"
#include "engine/stage/Stage3D.h"
#include "race/camera/Sight.h"
#include "support/StagedRace.h"

using namespace Trovenna;

namespace {

// GoogleTest builds a new fixture for each test, so the camera in use, the horses' places and the
// count of ends do not carry over from one test to the next.
struct CameraTest : testing::Test {
    QString Drawing() const { return cameras.Drawing()->Owner().Name(); }

    /// Where a point is in a 16:9 picture: from -1 at its left and bottom to 1.
    QPointF OnScreen(QVector3D point) const {
        const QVector3D way = point - lens.GetPosition();
        // Half the picture's height at the depth of the point, since the field of view is taken as
        // the vertical one. With 90 degrees and a point 10 m ahead it is 10 m, so a point 10 m
        // above the axis gives y = 1 and one 17.8 m to the right gives x = 1. A point behind the
        // lens makes this negative and flips both signs, so the result means something only for
        // points in front.
        const double half = QVector3D::dotProduct(way, lens.Forward()) *
                            qTan(qDegreesToRadians(lens.GetOptics().fieldOfView / 2));
        return {QVector3D::dotProduct(way, lens.RightHand()) / half * 9 / 16,
                QVector3D::dotProduct(way, lens.Up()) / half};
    }

    // Puts a rig with its own Transform into the active scene and lets the caller fill in its
    // fields. The fixture's place is moved to the new Transform, so after a second call it no
    // longer tells of the first rig.
    template <class Rig>
    Rig& Add(const std::function<void(Rig&)>& set) {
        return *game.world.scenes.Active()
                    .Add("rig",
                         [&](Object& object) {
                             place = &object.Add<Transform>().place;
                             set(object.Add<Rig>());
                         })
                    .template Get<Rig>();
    }
    Callback<> CountEnds() {
        return {&game.owner, [this] { ++ends; }};
    }

    // Members are initialised in this order: the race needs the game, and the two references after
    // it are bound to parts of the race.
    TestGame game;
    StagedRace race{game};
    CameraManager& cameras = race.cameras;
    const Lens& lens = race.stage.Owner().Get<Stage3D>()->lens;

    // Two legs of 10 m at a right angle, first along z and then along x. The headings of 170 and
    // -170 degrees are 20 degrees apart by way of 180 but 340 by way of 0, which shows which way a
    // rig turns.
    const std::vector<WayPoint> way{{{0, 0, 0}, QQuaternion::fromEulerAngles(0, 170, 0)},
                                    {{0, 0, 10}, QQuaternion::fromEulerAngles(0, -170, 0)},
                                    {{10, 0, 10}}};
    // Null until Add has run.
    Place* place = nullptr;
    int ends = 0;
};

}  // namespace

TEST_F(CameraTest, TheButtonGoesRoundAndEachViewHoldsTheLeaderInAnyLane) {
    QStringList named;
    bool hasToggle = false;
    cameras.camModeNamed.AddListener(&game.owner, [&](const QString& name) { named << name; });
    cameras.autoToggleShown.AddListener(&game.owner, [&](bool shown) { hasToggle = shown; });
    race.Gallop(500);
    CamMode mode = CamMode::manual;
    // Six presses go through the five modes and back to the first. The mode moves on at the end of
    // each pass, so after the last one it is already a step beyond the view that was loaded.
    for (int press = 0; press < 6; ++press, mode = cameras.ChangeCamModeVer2(mode)) {
        cameras.LoadCamUI(mode);
        EXPECT_EQ(hasToggle, mode == CamMode::AUTO);
        for (const int gate : {1, 12}) {
            BaseHorseController& leader = *race.horses[4];
            // Only the lane changes; the leader keeps its distance along the track.
            leader.SetPosition({BaseHorseController::LaneOf(gate), 0, leader.Position().z()});
            game.Run(3);
            // The automatic view goes on changing, so it is followed for 45 frames of one second,
            // while a fixed view is checked once.
            for (int moment = 0; moment < (mode == CamMode::AUTO ? 45 : 1); ++moment) {
                game.Frame(1);
                const QPointF at = OnScreen(leader.Position() + QVector3D(0, 1.3f, 0));
                // The picture runs from -1 to 1, so 0.9 leaves a margin of a twentieth of its
                // width or height at each edge.
                EXPECT_LT(std::max(std::abs(at.x()), std::abs(at.y())), 0.9)
                    << press << ' ' << gate << ' ' << moment;
            }
        }
    }
    EXPECT_EQ(named, (QStringList{"FRONT", "LEFT", "RIGHT", "TOP", "AUTO", "FRONT"}));
    cameras.ChangeCamManualMode(-1);  // the loop has gone on to "LEFT"
    // From LEFT the first step back gives FRONT and this one gives TOP, so stepping by hand goes
    // round the four fixed views and passes over AUTO.
    cameras.ChangeCamManualMode(-1);
    EXPECT_EQ(Drawing(), "TOP");
}

TEST_F(CameraTest, WhoFightsForTheLeadStaysAboveTheButtonsAndBelowTheClockInTheAutomaticView) {
    // Heights in the picture, on the scale of OnScreen, between which a horse has to stay.
    constexpr double Buttons = -0.78, Clock = 0.8;
    race.Gallop(500);
    cameras.LoadCamUI(CamMode::AUTO);
    for (const int leader : {1, 12}) {
        // Five metres beyond horses[4] brings the pair clear of it, and the extra half metre below
        // decides which of the two leads.
        const float z = race.horses[4]->Position().z() + 5;
        // The rival comes from the opposite outer gate: for leader 1 this is index 11 in lane 12,
        // for leader 12 it is index 0 in lane 1. The two are then as far apart across the track as
        // these gates allow.
        BaseHorseController& second = *race.horses[12 - leader];
        race.horses[leader - 1]->SetPosition({BaseHorseController::LaneOf(leader), 0, z + 0.5f});
        second.SetPosition({BaseHorseController::LaneOf(13 - leader), 0, z});
        game.Run(3);
        // The frame is run after the checks, so the first pass looks at the picture as the three
        // seconds above have left it.
        for (int moment = 0; moment < 45; ++moment, game.Frame(1)) {
            for (const BaseHorseController* horse : {race.horses[leader - 1], &second}) {
                EXPECT_GT(OnScreen(horse->Position()).y(), Buttons) << leader << ' ' << moment;
                EXPECT_LT(OnScreen(horse->Position() + QVector3D(0, 2, 0)).y(), Clock)
                    << leader << ' ' << moment;
            }
        }
    }
}

TEST_F(CameraTest, ThePlayersHorseIsSeenBesideTheFightFromEveryGate) {
    // A horse counts as the player's own when its owner's id equals the id signed in here, so both
    // are set to 7.
    game.Add<NetworkManager>().InitSignInfo({.user_id = 7});
    HorseDetailData detail = StagedHorse(0);
    detail.owner.id = 7;
    race.Gallop(500);
    cameras.LoadCamUI(CamMode::manual);
    const BaseHorseController& second = *race.horses[8];
    for (const char* view : {"FRONT", "LEFT", "RIGHT"}) {
        for (const int gate : {1, 4, 8, 12}) {
            BaseHorseController& own = *race.horses[gate - 1];
            own.LoadData(detail, true);
            game.Run(6);
            std::vector<QVector3D> field;
            // Taken after the run, so that the places used to work out who hides whom belong to
            // the same moment as the lens.
            for (const BaseHorseController* horse : race.horses) field.push_back(horse->Position());
            // as_const gives both pointers the same type; without it the braced list would mix
            // const and non-const pointers and not compile.
            for (const BaseHorseController* horse : {&std::as_const(own), &second}) {
                const QPointF at = OnScreen(horse->Position() + QVector3D(0, 1.3f, 0));
                EXPECT_TRUE(at.x() > -0.5 && at.x() < 1 && std::abs(at.y()) < 1) << view << ' ' << gate;
                // More than three tenths of the horse must be left uncovered by the rest of the
                // field.
                EXPECT_GT(ShareInSight(lens.GetPosition(), horse->Position(), field), 0.3)
                    << view << ' ' << gate;
            }
            EXPECT_TRUE(own.objectArrow.IsActive()) << view << ' ' << gate;
            constexpr double Buttons = -0.85, Clock = 0.85;
            EXPECT_GT(OnScreen(own.Position()).y(), Buttons) << view << ' ' << gate;
            EXPECT_LT(OnScreen(own.Position() + QVector3D(0, 2, 0)).y(), Clock) << view << ' ' << gate;
            // Takes the ownership away again, or the next gate would be tested with two horses
            // belonging to the player.
            own.LoadData(StagedHorse(0), true);
        }
        cameras.ChangeCamManualMode(1);
    }
}

TEST_F(CameraTest, TheMarkerGoesWhileARivalHidesThePlayersHorseAndIsSmallAmongSilhouettes) {
    game.Add<NetworkManager>().InitSignInfo({.user_id = 7});
    HorseDetailData detail = StagedHorse(0);
    detail.owner.id = 7;
    BaseHorseController &own = *race.horses[0], &rival = *race.horses[1];
    own.LoadData(detail, true);
    race.stage.SetDistance(1600);
    cameras.InitCamera300EndRace(false, 0);  // from so low that a neighbour hides a horse
    // Puts the rival one metre to the side and the given metres ahead, or behind if negative, then
    // tells whether the marker is still shown a tenth of a second later.
    const auto isMarkedBeside = [&](float metres) {
        rival.SetPosition(own.Position() + QVector3D(1, 0, metres));
        game.Run(0.1);
        return own.objectArrow.IsActive();
    };
    // Moves the whole field back, so that after the player's horse goes to 100 only the rival
    // placed by hand can come between it and the camera.
    for (BaseHorseController* horse : race.horses)
        horse->SetPosition(horse->Position() - QVector3D(0, 0, 20));
    own.SetPosition({own.Position().x(), 0, 100});
    EXPECT_TRUE(isMarkedBeside(-4));
    EXPECT_FALSE(isMarkedBeside(0));
    EXPECT_TRUE(isMarkedBeside(-4));

    // From here on a rival alongside no longer removes the marker but halves its size, and full
    // size returns once the rival is 4 m behind.
    own.LoadMaterial(false);
    const Place& marker = own.objectArrow.Get<Transform>()->place;
    EXPECT_TRUE(isMarkedBeside(0));
    EXPECT_EQ(marker.GetScale(), QVector3D(0.5f, 0.5f, 0.5f));
    EXPECT_TRUE(isMarkedBeside(-4));
    EXPECT_EQ(marker.GetScale(), QVector3D(1, 1, 1));
    // A win takes the marker away even with the rival at -4, where it was shown before.
    own.Win();
    EXPECT_FALSE(isMarkedBeside(-4));
}

TEST_F(CameraTest, TheMarkerPointsAtItsOwnHorseFromEveryCamera) {
    BaseHorseController& own = *race.horses[4];
    // Nobody is signed in here, so the marker is switched on by hand.
    own.objectArrow.SetActive(true);
    race.stage.SetDistance(1600);
    race.Gallop(1400);
    // With all horses level, only the lane tells them apart, which makes a marker that leans to
    // one side point at a neighbour.
    for (BaseHorseController* horse : race.horses) horse->SetPosition({horse->Position().x(), 0, 1400});
    const auto pointsAt = [&] {
        game.Run(3);
        // The tip is taken 0.3 m down along the lens's own up direction, so that it lies below the
        // marker in the picture even when the view is from above.
        const QPointF tip = OnScreen(own.objectArrow.Get<Transform>()->WorldPosition() - 0.3f * lens.Up());
        // Finds the horse whose head is nearest to the tip in the picture, not in the world,
        // because that is the one a viewer would take it to mean.
        return *std::ranges::min_element(race.horses, {}, [&](const BaseHorseController* horse) {
            return QLineF(tip, OnScreen(horse->Position() + QVector3D(0, 2, 0.6f))).length();
        });
    };
    for (const char* view : {"FRONT", "LEFT", "RIGHT", "TOP"}) {
        EXPECT_EQ(pointsAt(), &own) << view;
        cameras.ChangeCamManualMode(1);
    }
    cameras.LoadCamUI(CamMode::AUTO);
    EXPECT_EQ(pointsAt(), &own);
}

TEST_F(CameraTest, ASideViewWidensForAChaserButNotForOneThatIsBeaten) {
    race.Gallop(500);
    cameras.ChangeCamManualMode(1);
    const BaseHorseController &leader = *race.horses[4], &second = *race.horses[0];
    // Sets every horse but the leader the given metres behind it, gives the lens eight seconds to
    // settle and returns the field of view. The lens is left in that state, so checks of the
    // picture have to come before the next call.
    const auto lead = [&](float metres) {
        for (BaseHorseController* horse : race.horses)
            if (horse != &leader)
                horse->SetPosition({horse->Position().x(), 0, leader.Position().z() - metres});
        game.Run(8);
        return lens.GetOptics().fieldOfView;
    };
    const double close = lead(2);
    const auto nose = [&] { return OnScreen(leader.Position() + QVector3D(0, 1.6f, 1.5f)).x(); };
    const double leaderAt = nose();
    EXPECT_GT(lead(14), close * 1.2);
    EXPECT_LT(OnScreen(second.Position()).x(), 0.95);
    // The wider picture has to make its room behind the leader: the nose may shift by no more than
    // a hundredth of the picture's width.
    EXPECT_NEAR(nose(), leaderAt, 0.02);
    // A field 80 m back is out of the fight, so the view returns to about what it was with a gap
    // of 2 m.
    EXPECT_LT(lead(80), close + 0.1);
}

TEST_F(CameraTest, HorsesThatPassThroughEachOtherInTheIntroLeaveTheSideViewsWhereTheyBelong) {
    const QVector3D presented = race.horses[0]->Position();
    // One centimetre apart, the two horses all but coincide. A second is run like this before the
    // horse goes back to its lane, and the side views used later must show no trace of it.
    race.horses[1]->SetPosition(presented + QVector3D(0.01f, 0, 0));
    game.Run(1);
    race.horses[1]->PlaceInLane();
    race.Gallop(500);
    for (const char* view : {"LEFT", "RIGHT"}) {
        cameras.ChangeCamManualMode(1);
        game.Run(3);
        EXPECT_EQ(Drawing(), view);
        EXPECT_LT(std::abs(OnScreen(race.horses[4]->Position()).y()), 0.9) << view;
        EXPECT_LT(lens.GetPosition().y(), 30) << view;
    }
}

TEST_F(CameraTest, FromTheSideTheLeaderLooksAheadInAnyLane) {
    const auto nose = [&](int gate) {
        return OnScreen(race.horses[gate - 1]->Position() + QVector3D(0, 1.6f, 1.5f)).x();
    };
    race.stage.SetDistance(1600);
    race.Gallop(1000);
    cameras.ChangeCamManualMode(1);
    // The second value is the side of the picture towards which the horses run: -1 for left, 1 for
    // right. Multiplying by it makes one check serve all views: noses at -0.10 and -0.05 in LEFT
    // give -0.05 * -1 = 0.05, so the first is ahead.
    for (const auto& [camera, forward] : {std::pair{"LEFT", -1}, {"RIGHT", 1}, {"last 300 m", -1}}) {
        for (const auto& [leader, second] : {std::pair{1, 12}, {12, 1}}) {
            const float z = race.horses[4]->Position().z() + 5;
            // A lead of 3 cm between the outer lanes is small enough for a slanting view to show
            // the wrong horse in front.
            race.horses[leader - 1]->SetPosition({BaseHorseController::LaneOf(leader), 0, z + 0.03f});
            race.horses[second - 1]->SetPosition({BaseHorseController::LaneOf(second), 0, z});
            game.Frame();
            EXPECT_GT((nose(leader) - nose(second)) * forward, 0) << camera << ' ' << leader;
        }
        cameras.ChangeCamManualMode(1);
        // Stepping on from RIGHT gives TOP, so the camera for the last 300 m is brought in over
        // it. Going through QString compares the text; two plain pointers would compare addresses.
        if (camera == QString("RIGHT")) cameras.InitCamera300EndRace(false, 0);
    }
}

TEST_F(CameraTest, TheLineComesInTimeAndTheLastHorseIsFollowedAcross) {
    // The distance of 1600 plus the 1.5 m by which a nose is ahead of its horse's position in
    // these tests.
    const QVector3D line(0, 0, 1601.5f);
    const auto leader = [&] { return race.horses[4]->Position(); };
    race.stage.SetDistance(1600);
    race.Gallop(1400);
    cameras.InitCamera300EndRace(false, 0);
    while (leader().z() < 1592) game.Frame();
    EXPECT_GT(OnScreen(line).x(), -0.5);
    EXPECT_LT(OnScreen(leader()).x(), 0.9);
    // Stops just short of 1600, so that the change to the finish camera below happens with the
    // leader at the line.
    while (leader().z() < 1599.9f) {
        game.Frame();
        const QVector3D head(0, 2.15f, 0);
        // The picture is 2 high on this scale, so 0.33 from hoof to head is about a sixth of it.
        EXPECT_GT(OnScreen(leader() + head).y() - OnScreen(leader()).y(), 0.33) << "a sixth of the picture";
    }
    // Read before the change of camera, to measure how far the line jumps in the picture from one
    // camera to the next.
    const QPointF before = OnScreen(line);
    cameras.LoadCamFinish();
    game.Frame();
    EXPECT_LT(QLineF(before, OnScreen(line)).length(), 0.05) << "the two cameras match";
    const BaseHorseController& last = *race.horses[7];
    while (last.Position().z() < 1630) {
        game.Frame();
        // Until the last horse reaches 1600 the picture may leave it out; from there to 1630 it
        // has to be held.
        if (last.Position().z() < 1600) continue;
        const double nose = OnScreen(last.Position() + QVector3D(0, 1, 1.5f)).x();
        ASSERT_TRUE(nose > -0.5 && nose < 0.9) << "the ranking would hide it at " << last.Position().z();
    }
}

TEST_F(CameraTest, WhoChasesTheLeaderStaysWholeInTheLast300mAndToThePost) {
    constexpr float Nose = 1.5f, Tail = -1.1f;
    BaseHorseController &leader = *race.horses[0], &second = *race.horses[11];  // in the outermost lanes
    race.stage.SetDistance(1600);
    cameras.InitCamera300EndRace(false, 0);
    // Metres the leader still has to go, and metres the second is behind it. For 40 and 12 the
    // leader stands at 1560, the second at 1548 and the others at 1530.
    for (const auto& [left, behind] : {std::pair{250.f, 12.f}, {40, 12}, {8, 5}, {1, 6}}) {
        // Moves the leader and the second too, so their own places have to be set after this loop.
        for (BaseHorseController* horse : race.horses)
            horse->SetPosition({horse->Position().x(), 0, 1600 - left - 30});
        leader.SetPosition({leader.Position().x(), 0, 1600 - left});
        second.SetPosition({second.Position().x(), 0, 1600 - left - behind});
        game.Run(3);
        EXPECT_GT(OnScreen(leader.Position() + QVector3D(0, 1, Nose)).x(), -0.5) << left;
        EXPECT_LT(OnScreen(second.Position() + QVector3D(0, 1, Tail)).x(), 1) << left;
        // Close to the end the line itself has to be in the picture along with both horses.
        if (left <= 8) {
            EXPECT_GT(OnScreen({0, 0, 1600 + Nose}).x(), -0.5) << left;
        }
    }
}

TEST_F(CameraTest, WhoComesFarBehindDoesNotMakeTheHorsesAtTheLineSmall) {
    race.stage.SetDistance(1600);
    race.Gallop(1590);
    BaseHorseController& leader = *race.horses[4];
    // Leaves the others about 85 m behind, a gap too long to be shown without making everything at
    // the line small.
    for (BaseHorseController* horse : race.horses)
        if (horse != &leader) horse->SetPosition({horse->Position().x(), 0, 1505});
    cameras.InitCamera300EndRace(false, 0);
    while (leader.Position().z() < 1600) game.Frame();
    cameras.LoadCamFinish();
    const QVector3D line(MiddleLane, 0, 1600), head(0, 2.15f, 0);
    while (race.horses[0]->Position().z() < 1600) {
        game.Frame();
        // Halved because the picture is 2 high, which turns the height of a horse at the line into
        // a share of the picture.
        ASSERT_GT((OnScreen(line + head).y() - OnScreen(line).y()) / 2, 0.1) << "a tenth of the picture";
        ASSERT_LT(std::abs(OnScreen(line).x()), 0.9);
    }
}

TEST_F(CameraTest, TheNextHorseComesIntoThePictureOfTheLineBeforeTheLastHasLeftIt) {
    race.stage.SetDistance(1600);
    race.Gallop(1500);
    for (std::size_t place = 0; place < race.horses.size(); ++place) {
        BaseHorseController& horse = *race.horses[place];
        // Leaves two gaps: one horse at 1500, ten at 1482 and the last at 1455. The finish camera
        // has to bridge 18 m and then 27 m without an empty frame.
        const float behind = place == 0 ? 0 : place < 11 ? 18 : 45;
        horse.SetPosition({horse.Position().x(), 0, 1500 - behind});
    }
    cameras.InitCamera300EndRace(false, 0);
    while (race.horses[0]->Position().z() < 1600) game.Frame();
    cameras.LoadCamFinish();
    while (race.horses[11]->Position().z() < 1600) {
        game.Frame();
        ASSERT_TRUE(std::ranges::any_of(race.horses, [&](const BaseHorseController* horse) {
            return std::abs(OnScreen(horse->Position()).x()) < 1;
        })) << race.horses[0]->Position().z();
    }
}

TEST_F(CameraTest, GateOneIsOnTheLeftFromTheFrontAndFarthestFromTheLeft) {
    const QVector3D first = race.horses.front()->Position(), last = race.horses.back()->Position();
    cameras.LoadCamUI(CamMode::manual);
    game.Frame();
    EXPECT_LT(OnScreen(first).x(), OnScreen(last).x());
    cameras.ChangeCamManualMode(1);
    game.Frame();
    EXPECT_GT(first.distanceToPoint(lens.GetPosition()), last.distanceToPoint(lens.GetPosition()));
    // Five metres further along the track lies further left, so in this view the horses run to the
    // left.
    EXPECT_LT(OnScreen(first + QVector3D(0, 0, 5)).x(), OnScreen(first).x());
}

TEST_F(CameraTest, ThePictureFollowsInTheSameFrameAndTheAutomaticOneCanBeHeld) {
    race.Gallop(100);
    cameras.LoadCamUI(CamMode::AUTO);
    // The same call with true holds the picture here and lets it go again further down, so it
    // works as a switch and the argument does not say which state results.
    cameras.CamAutoOnOff(true);
    const auto offset = [&](double frame) {
        // The comma makes the frame run first, so the lens and the horse are both read after it.
        return game.Frame(frame), lens.GetPosition() - race.horses[4]->Position();
    };
    const QVector3D held = offset(0.01);
    // The frames differ in length, so the leader moves a different way in each. A camera that was
    // a frame late would show it as a changing offset.
    for (const double frame : {0.1, 0.016, 0.05}) EXPECT_LT(offset(frame).distanceToPoint(held), 1e-3);
    cameras.CamAutoOnOff(true);
    EXPECT_GT(offset(1).distanceToPoint(held), 1);
}

TEST_F(CameraTest, TheCamerasOfARaceTakeTurns) {
    EXPECT_EQ(Drawing(), "camDefault");
    cameras.EnableCameraIntro(true);
    EXPECT_EQ(Drawing(), "camIntro");
    // Ending the intro leads on to camShowUp, not back to the camera from before it.
    cameras.EnableCameraIntro(false);
    EXPECT_EQ(Drawing(), "camShowUp");
    cameras.LoadCamUI(CamMode::AUTO);
    EXPECT_EQ(Drawing(), "camAutos");
    EXPECT_FALSE(cameras.Drawing()->optics.isBacklit);
    cameras.InitCamera300EndRace(false, 0);
    EXPECT_EQ(Drawing(), "camera300mEndRace");
    EXPECT_TRUE(cameras.Drawing()->optics.isBacklit && cameras.Drawing()->optics.showsSky);
    cameras.LoadCamFinish();
    EXPECT_EQ(Drawing(), "camFinish");
    EXPECT_TRUE(cameras.Drawing()->optics.isBacklit && cameras.Drawing()->optics.showsSky);
    // Once the finish camera draws, a further call for the last 300 m does not take the picture
    // back.
    cameras.InitCamera300EndRace(false, 1);
    EXPECT_EQ(Drawing(), "camFinish");
    cameras.LoadCamReplay();
    EXPECT_EQ(Drawing(), "camReplay");
    EXPECT_FALSE(cameras.Drawing()->optics.showsSky);
    cameras.ShowCameraWin();
    cameras.InitCamera300EndRace(true, 12);
    EXPECT_EQ(Drawing(), "camWinSolo");
    EXPECT_TRUE(cameras.Drawing()->optics.showsSky);
    EXPECT_FALSE(cameras.Drawing()->optics.isBacklit);
}

TEST_F(CameraTest, EveryCameraSeesMoreOfACitysSky) {
    cameras.SetDOF("LIGHT CITY");
    EXPECT_EQ(cameras.Drawing()->optics.skyFieldOfView, 69.2);
    cameras.SetDOF("SEOUL");
    // The camera is changed after the city is set, so the value has to reach cameras that were not
    // drawing at that time.
    cameras.LoadCamFinish();
    EXPECT_EQ(cameras.Drawing()->optics.skyFieldOfView, 50);
}

TEST_F(CameraTest, OnlyIntroPathsThatRunToTheirEndTellOfIt) {
    QList<int> ended;
    cameras.introPathEnded.AddListener(&game.owner, [&](int path) { ended << path; });
    cameras.EnableCameraIntro(true);
    for (const auto& [path, seconds] : {std::pair{FromAbove, 9.0}, {AlongTheGates, 8.0}}) {
        cameras.PlayIntroCamera(path);
        // Stops a tenth of a second before the end, and the run below goes a tenth beyond it,
        // which pins the length of each path to within 0.2 s.
        game.Run(seconds - 0.1);
        EXPECT_FALSE(ended.contains(path));
        game.Run(0.2);
    }
    // Replaced at once by the next path, and further down by a race view. The ten seconds that
    // follow would be enough for it to end, yet neither start may be reported.
    cameras.PlayIntroCamera(FromAbove);
    for (const int path : {3, 4, 2, 9}) cameras.PlayIntroCamera(path), game.Run(10);
    cameras.PlayIntroCamera(FromAbove);
    cameras.LoadCamUI(CamMode::manual);
    game.Run(10);
    EXPECT_EQ(ended, (QList<int>{FromAbove, AlongTheGates}));
}

TEST_F(CameraTest, AtTheGatesEachHorseStandsUnderItsOwnNumberWhileTheCameraMoves) {
    constexpr float SignHeight = 3.3f, SignBefore = 1.8f;  // from the horse's place
    const auto placeOf = [&](int horse, QVector3D part) {
        return OnScreen(race.horses[horse]->Position() + part).x();
    };
    cameras.EnableCameraIntro(true);
    // The second value is the second from which the numbers are checked; the path under the sky
    // has five seconds to arrive.
    for (const auto& [path, arrives] : {std::pair{BeforeTheStart, 0}, {UnderTheSky, 5}}) {
        cameras.PlayIntroCamera(path);
        game.Run(arrives);
        for (int second = arrives; second < 20; ++second) {
            const QVector3D eye = lens.GetPosition();
            game.Run(1);
            // Makes sure that the numbers are compared from a moving camera and not from one that
            // has stopped.
            EXPECT_GT(eye.distanceToPoint(lens.GetPosition()), 0.01) << path << ' ' << second;
            for (const int horse : {0, 5, 11}) {
                const double sign = placeOf(horse, {0, SignHeight, SignBefore});
                // The width of one gate in the picture, taken between two neighbours in the
                // middle. Keeping a sign within 0.4 of it, less than half, leaves it nearer to its
                // own horse than to the next: with gates 0.15 apart it may be off by 0.06.
                const double gate = std::abs(placeOf(5, {}) - placeOf(6, {}));
                EXPECT_LT(std::abs(sign), 0.95) << path << ' ' << second;
                EXPECT_LT(std::abs(sign - placeOf(horse, {0, 1.5f, 0})), 0.4 * gate)
                    << path << ' ' << second << ' ' << horse;
            }
        }
    }
}

TEST_F(CameraTest, AWayIsGoneLegByLegAndTurnsTheShortWay) {
    auto& rig = Add<CamMultiWayController>([&](auto& rig) {
        rig.Datas = {{.points = way, .time = 2, .EndMoveEvent = CountEnds()},
                     {.points = way, .time = 2, .Loop = true},
                     {.points = {way[2]}, .EndMoveEvent = CountEnds()}};
    });
    rig.Run(0);
    game.Frame(1);
    // Half of the first leg after one second, so the time of 2 is for each leg; spread over the
    // whole way it would have brought the rig to z = 10.
    EXPECT_NEAR(place->GetPosition().z(), 5, 1e-3);
    // Halfway between 170 and -170 the rig looks along -z; turning the long way round it would
    // look along +z.
    EXPECT_NEAR(place->Forward().z(), -1, 1e-3);
    game.Run(5);
    EXPECT_EQ(place->GetPosition(), way[2].position);
    EXPECT_EQ(ends, 1);

    rig.Run(1);
    game.Run(7);
    // Two legs take four seconds. A jump back to the start would put the rig on the second leg
    // after seven, at (5, 0, 10); being on the first leg shows that the way back takes time as
    // well.
    EXPECT_LT(place->GetPosition().distanceToPoint({0, 0, 5}), 0.3);
    rig.Run(2);
    // A way of a single point ends within the call, without a frame.
    EXPECT_EQ(ends, 2);
}

TEST_F(CameraTest, ASingleWayGoesByTimeBySpeedOrInSteps) {
    // The settings are chosen so that each kind has gone 15 of the 20 m after three seconds: 2 s
    // for each leg, 4 s for the whole path, or 5 m a second. All of them therefore have to be near
    // (5, 0, 10) at that time.
    const std::function<void(CamWayController&)> kinds[] = {
        [](auto& rig) { rig.time = 2; },
        [](auto& rig) { rig.time = 4, rig.UsePath = true; },
        [](auto& rig) { rig.time = 5, rig.speedBase = true; },
        [](auto& rig) { rig.time = 5, rig.speedBase = rig.UsePath = true; },
        [](auto& rig) { rig.time = 5, rig.StepMove = true; },
    };
    for (const auto& kind : kinds) {
        Add<CamWayController>(
            [&](auto& rig) { rig.points = way, rig.EndMoveEvent = CountEnds(), kind(rig); });
        game.Run(3);
        EXPECT_LT(place->GetPosition().distanceToPoint({5, 0, 10}), 0.8) << &kind - kinds;
        game.Run(2);
    }
    EXPECT_EQ(ends, 3) << "a path in one go has no end event";

    // Without points the rig stays where it is and only turns towards the target.
    Add<CamWayController>(
        [&](auto& rig) { rig.lookAtTarget = &race.horses[0]->transform, rig.lookAtSpeed = 5; });
    game.Run(2);
    EXPECT_NEAR(place->Forward().x(), -1, 1e-3);
}

TEST_F(CameraTest, TheFollowRigStaysInTheMiddleAndMayLag) {
    race.horses[0]->SetPosition({-6, 0, 104});
    // The offset is taken from the target's place: height 0 + 2 and distance 104 - 4 give (2,
    // 100), while the sideways part is ignored and x stays 0. The first call goes half of the way
    // there, to (1, 50).
    auto& rig = Add<Follow>([&](auto& rig) {
        rig.target = &race.horses[0]->transform, rig._pos = {9, -2, 4}, rig.useLerp = true;
    });
    rig.KeepUp();
    EXPECT_EQ(place->GetPosition(), QVector3D(0, 1, 50));
    // A factor above 1 brings the rig exactly to its goal and not beyond it.
    rig.lefpValue = 3;
    rig.KeepUp();
    EXPECT_EQ(place->GetPosition(), QVector3D(0, 2, 100));
}

TEST_F(CameraTest, ADragSwingsTheOrbitButNotOverTheInterface) {
    Add<MoveAroundObject>([&](auto& rig) { rig._target = &race.horses[0]->transform; });
    const auto drag = [&](QPointF by) {
        game.world.input.Touch(Input::Began, {900, 500});
        game.Run(0.1);
        // The finger moves in one step and then rests for two seconds, which gives the orbit time
        // to come to a stop before it is measured.
        game.world.input.Touch(Input::Moved, QPointF(900, 500) + by);
        game.Run(2);
        game.world.input.Touch(Input::Ended, QPointF(900, 500) + by);
        game.Run(0.1);
    };
    drag({100, -400});
    EXPECT_LT(place->GetEuler().distanceToPoint({40, -30, 0}), 0.1);
    // The target has to lie 3 m straight ahead, so the rig turns about the horse and keeps it in
    // the middle.
    EXPECT_LT((place->GetPosition() + place->Forward() * 3).distanceToPoint(race.horses[0]->Position()),
              1e-3);

    // Makes every point count as covered by the interface, so the next drag has to leave the
    // heading where the first one put it.
    game.world.input.isInterfaceAt = [](QPointF) { return true; };
    drag({100, 0});
    EXPECT_NEAR(place->GetEuler().y(), -30, 0.1);
}
