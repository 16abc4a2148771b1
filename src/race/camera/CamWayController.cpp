/*
 * Moves an object along its points in one of three manners: a single tween over the whole path, a
 * tween for each leg, or steps taken in OnFixedStep. Legs are chained through MoveNext, which the
 * end of each one calls. Turning towards a target runs beside this in OnFixedStep, whatever the
 * manner.
 */
#include "race/camera/CamWayController.h"

#include "engine/stage/PlaceMotion.h"
#include "race/horse/BaseHorseController.h"
#include "race/scene/GameController.h"

namespace Trovenna {

void CamWayController::OnStarted() {
    if (!ManualMove) StartMove();
}

void CamWayController::StartMove() {
    if (points.empty()) return;
    StopTweens();
    _index = 0;
    points.front().Put(GetPlace());
    if (!UsePath) return MoveNext();
    std::vector<QVector3D> way;
    for (const WayPoint& point : points) way.push_back(point.position);
    m_move = PlaceMotion::Along(GetPlace(), way, SecondsFor(way)).Ease(ease).Loops(Loop ? -1 : 1);
}

void CamWayController::MoveNext() {
    // On a path one tween covers all the legs, and killing it here would end the movement.
    if (!UsePath) StopTweens();
    // StartMove has put the object on point 0, so the first leg leads to point 1.
    if (++_index >= std::ssize(points)) {
        if (!Loop || points.empty()) return EndMoveEvent();
        _index = 0;
    }
    if (UsePath) return;
    const WayPoint& next = points[_index];
    const double seconds = SecondsFor({GetPlace().GetPosition(), next.position});
    if (lookAtTarget || !lookAt1st) m_turn = PlaceMotion::Turn(GetPlace(), next.rotation, time).Ease(ease);
    if (StepMove)
        DoMoveManual(next.position, time, {this, &CamWayController::MoveNext});
    else
        m_move = PlaceMotion::Move(GetPlace(), next.position, seconds).Ease(ease).OnComplete([this] {
            MoveNext();
        });
}

double CamWayController::SecondsFor(const std::vector<QVector3D>& way) const {
    // As a speed, `time` gives a duration that grows with the way: 30 units at speed 10 take 3
    // seconds.
    return speedBase ? PlaceMotion::SecondsAtSpeed(way, time) : time;
}

void CamWayController::StopTweens() {
    m_move.Kill();
    m_turn.Kill();
}

void CamWayController::PauseMove() {
    for (Tween* tween : {&m_move, &m_turn}) {
        if (_isMove)
            tween->Pause();
        else
            tween->Resume();
    }
    // Flipped after the loop, so that both tweens are treated alike.
    _isMove = !_isMove;
}

void CamWayController::DoMoveManual(QVector3D target, double speed, const Callback<>& onDone) {
    m_steps = Steps{target, speed, onDone};
}

void CamWayController::OnFixedStep() {
    // Asked anew at each step, so the view changes over when the race names another horse; while
    // it names none, the last target stays.
    if (const GameController* race = GameController::Instance(); lookAt1st && race && race->HorseMax)
        lookAtTarget = &race->HorseMax->transform;
    if (lookAtTarget) TurnToTarget();
    if (m_steps) StepOn();
}

void CamWayController::TurnToTarget() {
    Transform& own = *Owner().Get<Transform>();
    const QQuaternion goal = WayPoint::Looking(own.WorldPosition(), lookAtTarget->WorldPosition()).rotation;
    // Each step covers a share of the angle that is left: at speed 2 and steps of 0.02 seconds it
    // is 4 percent, so the turn slows down towards its goal.
    own.SetWorldRotation(QQuaternion::slerp(own.WorldRotation(), goal, lookAtSpeed * float(Clock().Delta())));
}

void CamWayController::StepOn() {
    constexpr float Arrived = 0.5f;
    const QVector3D way = m_steps->target - GetPlace().GetPosition();
    // The steps are emptied before the callback runs, because MoveNext may set the next ones in
    // it; clearing them afterwards would wipe those out.
    if (way.length() < Arrived) return std::exchange(m_steps, {})->onDone();
    const float step =
        std::min(way.length(), float(m_steps->speed * Clock().Delta()));  // or it would swing about it
    GetPlace().SetPosition(GetPlace().GetPosition() + way.normalized() * step);
}

}  // namespace Trovenna
