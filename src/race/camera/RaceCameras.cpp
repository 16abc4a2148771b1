#include "race/camera/RaceCameras.h"

#include "engine/stage/PlaceMotion.h"
#include "race/camera/FightFraming.h"
#include "race/camera/FinishFraming.h"
#include "race/camera/SideFraming.h"

namespace Trovenna {

namespace {

constexpr float NoseAhead = 1.5f;  // of the point of a horse that the race measures

struct Shot {
    QVector3D from, at;
    operator WayPoint() const { return WayPoint::Looking(from, at); }
};

// From the leader, who runs in the front third of each picture with those who chase him behind. Where a
// framing says so, it finds the way along the track by itself.
const Shot Front{{5, 3.2f, 30}, {MiddleLane, 2, 0}};
const Shot Left{{24, 5.6f, 0}, {MiddleLane, 2, 0}};
const Shot Right{{-24, 6.4f, 0}, {MiddleLane, 2, 0}};
const Shot Top{{12, 27, -3}, {MiddleLane - 0.3f, 0, -3}};
// So low that the horses stand against the sky, and from so far that all lanes look equally close.
const Shot Last300m{{95, 0.4f, 0}, {MiddleLane, 2.7f, 0}};

// The automatic camera swings before the leader like one that hangs from cables, and so has the field behind
// it.
const std::vector<QVector3D> AutoPath{{12, 5.5f, 21}, {20, 7, 13},  {19, 9, 12},     {11, 10, 20},
                                      {-8, 10, 22},   {-19, 9, 14}, {-16, 7.5f, 18}, {-2, 5, 24}};
constexpr double AutoRound = 40;  // seconds

// From the finish marker, which hangs 4.8 m over the line.
const Shot Finish{{95, -4.4f, 0}, {MiddleLane, -2.1f, 0}};
const Shot ReplayFrom{{22, -4.25f, NoseAhead}, {MiddleLane, -2.9f, NoseAhead - 1.5f}};
const Shot ReplayTo{{19, -4.25f, NoseAhead}, {MiddleLane, -2.9f, NoseAhead - 1}};

// From the hooves of the winner, who leaves the left half to the prizes, and of the horse that is presented.
const Shot WinnerFrom{{12, 2.6f, 7.5f}, {-2.2f, 1.2f, 3.5f}};
const Shot WinnerTo{{8.2f, 1.3f, 6.2f}, {-1.8f, 1.05f, 2.45f}};
const Shot ShowUpFrom{{4.4f, 1.3f, 6.8f}, {0, 0.85f, 0.3f}};
const Shot ShowUpTo{{7.2f, 1.6f, 3}, {0, 0.85f, 0.3f}};

const Shot Overview{{22, 13, 42}, {MiddleLane - 3, 5, 0}};

constexpr double IntroFieldOfView = 38, GatesFieldOfView = 12;

/// The gates are seen from afar: so each horse stands under its own sign, also at the picture's sides.
Shot ShotOfGates(float aside, float height, float away, float aim = 2.6f) {
    return {{MiddleLane + aside, height, away}, {MiddleLane + 0.4f * aside, aim, 0}};
}

std::vector<CamWayData> IntroWays() {
    const QEasingCurve soft = QEasingCurve::InOutSine;
    std::vector<CamWayData> ways(UnderTheSky + 1);
    ways[FromAbove] = {{Overview, Shot{{5, 2.4f, 14}, {MiddleLane, 1.9f, 0}}}, 9, soft};
    ways[AlongTheGates] = {{Shot{{3, 1.9f, 24}, {3, 2, 0}}, Shot{{-4, 1.9f, 24}, {-4, 2, 0}}}, 8, soft};
    // Whoever comes early waits here: it never stands still.
    ways[BeforeTheStart] = {{ShotOfGates(0, 1.6f, 44), ShotOfGates(2, 2.3f, 47), ShotOfGates(0, 3, 50),
                             ShotOfGates(-2, 2.3f, 47)},
                            5,
                            soft,
                            true};
    // Whoever comes late has no other before the start.
    constexpr float Clouds = 10;
    ways[UnderTheSky] = {{ShotOfGates(2, 2, 44, Clouds), ShotOfGates(1, 1.6f, 44), ShotOfGates(-1, 2.3f, 47),
                          ShotOfGates(-2, 3, 50), ShotOfGates(0, 2.3f, 47)},
                         5,
                         soft};
    return ways;
}

Camera& AddCamera(Object& parent, const QString& name, const WayPoint& point, double fieldOfView) {
    Object& object = parent.AddChild(name);
    object.SetActive(false);
    Camera& camera = object.Add<Camera>(fieldOfView);
    point.Put(camera.place);
    return camera;
}

Follow& AddFollowRig(Object& parent) {
    Object& rig = parent.AddChild("camFollow");
    rig.Add<Transform>();
    return rig.Add<Follow>();
}

/// Lets a camera move on from where it stands, when it is first switched on.
CamWayController& AddWay(Camera& camera, const WayPoint& to, double seconds, QEasingCurve::Type ease) {
    CamWayController& way = camera.Owner().Add<CamWayController>();
    way.points = {{camera.place.GetPosition(), camera.place.GetRotation()}, to};
    way.time = seconds;
    way.ease = ease;
    return way;
}

}  // namespace

RaceCameras::RaceCameras(Object& parent, Object& finishMarker, Object& winnerSpot)
    : camDefault(AddCamera(parent, "camDefault", Overview, 38)),
      camIntro(AddCamera(parent, "camIntro", Overview, IntroFieldOfView)),
      camShowUp(AddCamera(parent, "camShowUp", ShowUpFrom, 30)),
      camOrbit(AddCamera(parent, "camOrbit", Shot{{3, 0.6f, 0}, {}}, 60)),
      camFollow(AddFollowRig(parent)),
      camManuals{&AddCamera(camFollow.Owner(), "FRONT", Front, 21.5),
                 &AddCamera(camFollow.Owner(), "LEFT", Left, 23),
                 &AddCamera(camFollow.Owner(), "RIGHT", Right, 25),
                 &AddCamera(camFollow.Owner(), "TOP", Top, 32)},
      camAutos(AddCamera(camFollow.Owner(), "camAutos", Shot{AutoPath.front(), {MiddleLane, 2, 0}}, 28)),
      camera300mEndRace(AddCamera(camFollow.Owner(), "camera300mEndRace", Last300m, 10)),
      camFinish(AddCamera(finishMarker, "camFinish", Finish, 10)),
      camReplay(AddCamera(finishMarker, "camReplay", ReplayFrom, 22)),
      camWinSolo(AddCamera(winnerSpot, "camWinSolo", WinnerFrom, 34)),
      introWays(camIntro.Owner().Add<CamMultiWayController>()),
      camShowUpController(AddWay(camShowUp, ShowUpTo, 3.5, QEasingCurve::Linear)),
      moveCam(camOrbit.Owner().Add<MoveAroundObject>()) {
    camDefault.Owner().SetActive(true);
    introWays.Datas = IntroWays();
    for (int path = 0; path < std::ssize(introWays.Datas); ++path)
        introWays.Datas[path].StartMoveEvent = {&camIntro, [&optics = camIntro.optics, path] {
                                                    optics.fieldOfView = path == FromAbove ? IntroFieldOfView
                                                                                           : GatesFieldOfView;
                                                }};
    camShowUpController.ManualMove = true;
    moveCam.aimAbove = {0, 1.4f, 0};
    // The ranking takes the left quarter of the screen.
    using Layout = SideFraming::Layout;
    const Transform& finish = *finishMarker.Get<Transform>();
    framings = {&camManuals[0]->Owner().Add<FightFraming>(Front.from.z()),
                &camAutos.Owner().Add<FightFraming>(),
                &camManuals[1]->Owner().Add<SideFraming>(
                    Layout{.leader = -0.25f, .last = 0.9f, .ground = -0.4f, .height = Left.from.y()}),
                &camManuals[2]->Owner().Add<SideFraming>(
                    Layout{.leader = 0.74f, .last = -0.45f, .ground = -0.36f, .height = Right.from.y()}),
                &camera300mEndRace.Owner().Add<FinishFraming>(finish),
                &camFinish.Owner().Add<FinishFraming>(finish)};
    AddWay(camReplay, ReplayTo, 1, QEasingCurve::Linear);
    AddWay(camWinSolo, WinnerTo, 6, QEasingCurve::OutCubic);
}

Tween RaceCameras::StartAutoPath() const {
    const auto swing = [&place = camAutos.place](QVector3D to) { place.SetPosition(to); };
    return Tween::Path(PlaceMotion::RoundThrough(AutoPath), AutoRound, swing)
        .For(camAutos.place)
        .Ease(QEasingCurve::Linear)
        .Loops(-1);
}

std::vector<Camera*> RaceCameras::ByRank() const {
    return {&camWinSolo,   &camReplay,    &camFinish,    &camOrbit,     &camera300mEndRace,
            camManuals[0], camManuals[1], camManuals[2], camManuals[3], &camAutos,
            &camIntro,     &camShowUp,    &camDefault};
}

}  // namespace Trovenna
