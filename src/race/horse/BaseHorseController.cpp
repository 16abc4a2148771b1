/*
 * Moves one horse along z and keeps its gallop in line with that movement. The steps of a race
 * come in through ManualMove, which turns the distance ahead into RunSpeed and a glide; OnUpdate
 * then spends that glide frame by frame, or advances by RunSpeed while AutoPlay is on. PlayRun
 * waits for the first such movement before it sets canRun, whereas RunOnItsOwn needs no steps and
 * times the race itself. Both ways end in Finish, after which the horse runs on under AutoPlay
 * until StopAll takes its speed.
 */
#include "race/horse/BaseHorseController.h"

#include <QRandomGenerator>

#include "base/FunctionUtils.h"
#include "engine/Log.h"
#include "engine/View.h"
#include "kit/GameConstant.h"
#include "kit/race/GateElement.h"
#include "race/horse/HorseDresser.h"
#include "race/horse/HorseHUB.h"
#include "stage/Prop.h"

namespace Trovenna {

namespace {

// In seconds. It also turns the gap of a step into a speed, so at FastestRun a horse covers 24 *
// 0.1 = 2.4 m in one step.
constexpr double PhysicsStep = 0.1;
constexpr float FastestRun = 24;     // m/s
constexpr float BeyondTheLine = 25;  // m/s, of a horse that had finished before the viewer came

double Between(double low, double high) {
    return low + QRandomGenerator::global()->bounded(high - low);
}

HorseFigure& AddFigure(Object& horse) {
    Object& view = horse.AddChild("horseView");
    view.SetActive(false);
    view.Add<View>("stage/HorseModel.qml");
    return view.Add<HorseFigure>();
}

Object& AddArrow(Object& horse) {
    Object& arrow = Prop::AddTo(horse, "marker", {0, 2.75f, 0.3f}).Owner();
    arrow.SetActive(false);
    arrow.Add<HorseHUB>();
    return arrow;
}

// The order decides: acceleration comes before the spurt, and the spurt before the speed. With a =
// 0.5, no spurt, v = 15 and mv = 16 the result is HORSE_SPEED_ANIM. A NaN speed fails both last
// tests and leaves the rate as it was.
std::optional<float> RateOf(const HorseStep& step) {
    using namespace GameConstant;
    if (step.a > 1) return HORSE_START_SPEED_ANIM;
    if (step.a < 0) return HORSE_DOWN_SPEED_ANIM;
    if (step.p == SPURT) return HORSE_SPURT_ANIM;
    if (step.v < step.mv) return HORSE_SPEED_ANIM;
    if (step.v >= step.mv) return HORSE_MAX_SPEED_ANIM;
    return {};
}

}  // namespace

BaseHorseController& BaseHorseController::AddTo(Object& parent) {
    const auto build = [](Object& object) {
        object.Add<View>("stage/Placed.qml");
        object.Add<BaseHorseController>(object);
    };
    return *parent.AddChild("Horse", build).Get<BaseHorseController>();
}

// Members are initialised in the order of their declaration, so `figure` must stay declared before
// `dresser`, which is built from it.
BaseHorseController::BaseHorseController(Object& object)
    : transform(object.Add<Transform>()),
      figure(AddFigure(object)),
      objectArrow(AddArrow(object)),
      dresser(object.Add<HorseDresser>(figure)),
      fxController(object.Add<BaseHorseFXController>(object)) {
    figure.rider.SetShown(false);  // until it has a gate
}

void BaseHorseController::OnCreated() {
    GetScene().Clock().SetFixedStep(PhysicsStep);
    // A new animator may have overwritten the SPEED value, so a horse under way is set galloping
    // again; a halted one must stay still.
    dresser.animatorChanged.AddListener(this, [this] {
        if (canRun && !m_isHalted) Run();
    });
}

void BaseHorseController::Init(int index, std::shared_ptr<HorseData> data) {
    Data = std::move(data);
    Data->GateIndex = index + 1;
    Data->_horseCustomName = "Horse " + QString::number(index + 1);
    fxController.CanShowFootstep(false);
    WearGate();
}

// Called both when the data comes and when the horse is dressed, so either may be first; without
// data the rider stays hidden.
void BaseHorseController::WearGate() {
    if (!Data) return;
    const int gate = Data->GateIndex;
    figure.rider.Wear(gate, GateElement::ColourOf(gate), GateElement::TextColourOf(gate));
    figure.rider.SetShown(true);
}

bool BaseHorseController::IsFinish() const {
    return Data && Data->FinishPosition >= 0 && Data->FinishPosition != HorseData::NotFinished;
}

// Needs Data from Init. Gate 1 stands at x = -6.033 and gate 2 at -5.033, a metre apart; z = 0 is
// the line that DoRun waits to see crossed.
void BaseHorseController::PlaceInLane() {
    SetPosition({LaneOf(Data->GateIndex), 0, 0});
    transform.place.SetRotation({});
}

void BaseHorseController::OnUpdate() {
    const double seconds = Clock().Delta();
    fxController.CanShowFootstep(canRun && (RunSpeed > 0 || m_glide));
    if (canRun) {
        if (AutoPlay) Advance(RunSpeed * seconds);
        if (m_ownRun) RunOwnRace(seconds);
    } else if (IsFinish() && !m_isHalted) {
        Run();
        Advance(BeyondTheLine * seconds);
    }
    GlideOn(seconds);
    // Catches a horse that was moved off the start without PlayRun. The flag set in Run keeps this
    // from waking it again when it is idled later.
    if (!_isEnd && !_isPerformedRunningAnimation && Position().z() != 0 && figure.anim.GetNumber(SPEED) <= 0)
        Run();
}

void BaseHorseController::Advance(double metres) {
    SetPosition(Position() + QVector3D(0, 0, float(metres)));
}

void BaseHorseController::PlayRun() {
    StopMoves();
    StartRoutine(DoRun());
}

Routine BaseHorseController::DoRun() {
    if (Position().z() <= 0) co_await Wait::Until([this] { return Position().z() > 0; });
    if (!_isFirstStart) SetAnimSpeed(1);  // otherwise its step has set the rate
    // Run puts the rate back to 1, so a rate such as 1.03 from the first step is read before it
    // and restored after it.
    const double rate = figure.anim.PlaybackRate();
    Run();
    SetAnimSpeed(rate);
    canRun = true;
}

void BaseHorseController::RunOnItsOwn(float finishAt) {
    StopMoves();
    m_ownRun = OwnRun{finishAt};
    AutoPlay = canRun = true;
    fakeSpeed = RunSpeed;
    Run();
}

// The frame that crosses the line usually overshoots it, and that time is taken off. With finishAt
// 1000, z at 1000.5, RunSpeed 10 and 100.05 s on the clock, the result is 100.05 - 0.05 = 100 s,
// or 100000 ms.
void BaseHorseController::RunOwnRace(double seconds) {
    m_ownRun->seconds += seconds;
    const float beyond = Position().z() - m_ownRun->finishAt;
    if (!_isEnd && beyond >= 0 && RunSpeed > 0)
        Finish(qRound64((m_ownRun->seconds - beyond / RunSpeed) * 1000));
}

void BaseHorseController::ManualMove(const HorseRaceStep& step, double seconds, double elapsed) {
    fakeSpeed = step.speed;
    // `step.x` is a place along z. From z = 100 to 102 the gap of 2 m gives 20 m/s, while 3 m
    // would give 30 and is held at 24. A target that is behind or not finite leaves RunSpeed alone
    // and starts no glide.
    const float gap = std::isfinite(step.x) ? step.x - Position().z() : 0;
    if (gap > 0) RunSpeed = std::min(gap / float(PhysicsStep), FastestRun);
    SetRateFor(step.stepData);

    if (!_isEnd && step.stepData.rt > 0) {
        // Its last metres: a horse that a skip has left behind must not finish from there.
        Advance(std::max(0.f, gap - FastestRun * float(PhysicsStep)));
        // Without AutoPlay no frame has covered the elapsed part of this step, so it is made up
        // here. The inner max keeps the upper bound of the clamp from falling below the lower one.
        if (!AutoPlay) Advance(RunSpeed * std::clamp(elapsed, 0.0, std::max(seconds, 0.0)));
        Log::Line(QString("[ManualMove] End race: horse %1 rt %2")
                      .arg(Data ? Data->GateIndex : 0)
                      .arg(step.stepData.rt));
        Finish(step.stepData.rt);
    } else if (gap > 0 && IsActive()) {
        m_glide = Glide{Position(), {Position().x(), Position().y(), step.x}, seconds};
        GlideOn(elapsed);
    }
}

void BaseHorseController::ManualMove(float x, float y, float z, double seconds) {
    if (z > Position().z() && IsActive()) m_glide = Glide{Position(), {x, y, z}, seconds};
}

void BaseHorseController::SetRateFor(const HorseStep& step) {
    if (const auto rate = RateOf(step)) SetAnimSpeed(*rate);
    if (std::exchange(_isFirstStart, true)) return;
    SetAnimSpeed(figure.anim.PlaybackRate() + Between(-0.05, 0.05));
}

// Linear: from z = 10 to 12 in 0.1 s, the horse is at 11 after 0.05 s. If AutoPlay has already
// carried it further, the point is skipped rather than pulling it back. A duration of zero goes
// straight to the end without dividing.
void BaseHorseController::GlideOn(double seconds) {
    if (!m_glide) return;
    Glide& glide = *m_glide;
    glide.elapsed += seconds;
    const float part = glide.elapsed < glide.seconds ? float(glide.elapsed / glide.seconds) : 1;
    const QVector3D point = glide.from + (glide.to - glide.from) * part;
    if (point.z() > Position().z()) SetPosition(point);
    if (part >= 1) m_glide.reset();
}

// State is set and old routines are stopped before the signal, so listeners can read RaceTime, and
// a movement they start isn't cancelled here.
void BaseHorseController::Finish(qint64 raceTime) {
    RaceTime = raceTime;
    _isEnd = AutoPlay = true;
    StopMoves();
    if (fxTest) fxTest->SetActive(false);
    finished.Dispatch();
}

void BaseHorseController::StopMoves() {
    StopAllRoutines();
    m_glide.reset();
}

// The halted flag is never cleared; it keeps OnUpdate and a change of animator from starting the
// gallop again.
void BaseHorseController::StopAll() {
    RunSpeed = 0;
    m_isHalted = true;
    StopMoves();
}

// With `_isEnd` set beforehand, no later step or own run can dispatch `finished`.
void BaseHorseController::ForceStop() {
    _isEnd = true;
    figure.anim.SetNumber(SPEED, 0);
    StopAll();
}

void BaseHorseController::PlayShow(bool randomSpeed) {
    StopMoves();
    StartRoutine(DoShow(randomSpeed));
}

Routine BaseHorseController::DoShow(bool randomSpeed) {
    SetAnimSpeed(randomSpeed ? Between(0.1, 2) : 1);
    Walk();
    co_await Wait::Seconds(0.5);
    Walk();
}

// Doesn't stop routines that are already running, so a caller that needs them gone stops them
// first, as Win does.
void BaseHorseController::Idle(bool randomSpeed, double delay) {
    StartRoutine(DoIdle(randomSpeed, delay));
}

Routine BaseHorseController::DoIdle(bool randomSpeed, double delay) {
    SetAnimSpeed(0);
    figure.anim.SetNumber(SPEED, 0);  // or it would wait with a hoof in the air
    co_await Wait::Seconds(delay);
    SetAnimSpeed(1);
    figure.anim.SetNumber(SPEED, randomSpeed ? Between(0, 0.5) : 0);
    figure.anim.SetNumber(IDLE, Between(0, 1));
}

void BaseHorseController::Walk() {
    figure.anim.SetNumber(SPEED, 1);
}

// SPEED is 0 for standing, 1 for walking and 2 for galloping. Whoever wants another playback rate
// must set it after this call.
void BaseHorseController::Run() {
    SetAnimSpeed(1);
    figure.anim.SetNumber(SPEED, 2);
    _isPerformedRunningAnimation = true;
}

void BaseHorseController::Win() {
    fxController.CanShowFootstep(false);
    AllowArrow(false);
    // Must come before Idle, whose routine it would otherwise stop. With no speed and no glide
    // left, OnUpdate also keeps the footsteps off.
    StopAll();
    Idle(false, 0);
    figure.anim.SetNumber(WIN, 1);
    figure.rig.Settle(figure.anim);
}

void BaseHorseController::SetAnimSpeed(double rate) {
    figure.anim.SetPlaybackRate(rate);
}

void BaseHorseController::LoadData(const HorseDetailData& detail, bool allowShowArrow) {
    HorseView().SetActive(true);
    m_isOwn = allowShowArrow && detail.isMine();
    AllowArrow(m_mayHaveArrow);
    WearGate();
    dresser.LoadData(detail);
    if (detail.item_set.set_name.isEmpty())
        fxController.InitLevelVFX(detail.bloodline.code);
    else
        fxController.TryToInitItemVFX(FunctionUtils::ConvertCorrectItemSetName(detail.item_set.set_name),
                                      detail.bloodline.code);
}

void BaseHorseController::AllowArrow(bool allowed) {
    // Remembered so that LoadData and MarkIfSeen can decide anew without changing what the caller
    // allowed.
    m_mayHaveArrow = allowed;
    const bool mustStay = dresser.IsSilhouette();  // nobody would find it among the other black ones
    objectArrow.SetActive(m_isOwn && allowed && (mustStay || !m_isHidden));
    const float size = m_isHidden ? 0.5f : 1;
    objectArrow.Get<Transform>()->place.SetScale({size, size, size});
}

void BaseHorseController::MarkIfSeen(float share) {
    constexpr float Hidden = 0.2f, Seen = 0.35f;  // apart, or the arrow would flicker
    // At a share of 0.3 a horse in sight stays in sight, since 0.3 isn't below 0.2, and a hidden
    // one stays hidden, since 0.3 is below 0.35.
    m_isHidden = share < (m_isHidden ? Seen : Hidden);
    AllowArrow(m_mayHaveArrow);
}

void BaseHorseController::ShowDefaultLook() {
    HorseView().SetActive(true);
    WearGate();
}

void BaseHorseController::LoadMaterial(bool useMaterial) {
    dresser.LoadMaterial(useMaterial);
}

const HorseDetailData* BaseHorseController::HorseDetail() const {
    return dresser.HorseDetail();
}

Object& BaseHorseController::HorseView() const {
    return figure.Owner();
}

// Makes the bloodline's effects on first need. Without race data there may be none, and then just
// the level is noted.
void BaseHorseController::SwitchLevelVFX(VFXLevel level) {
    if (!fxController.IsVFXInitiated() && Data && Data->RaceData)
        fxController.InitLevelVFX(Data->RaceData->BloodLine().code);
    fxController.SwitchVFX(level);
}

}  // namespace Trovenna
