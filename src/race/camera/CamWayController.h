#pragma once

#include "engine/objects/Callback.h"
#include "engine/stage/Transform.h"
#include "engine/time/Tween.h"
#include "race/camera/WayPoint.h"

namespace Trovenna {

/// Moves its object along one way: leg by leg, or in one go.
class CamWayController : public Component {
public:
    std::vector<WayPoint> points;
    double time = 3;         ///< seconds for each leg, or for the whole path
    bool speedBase = false;  ///< `time` is a speed
    QEasingCurve ease = QEasingCurve::Linear;
    bool Loop = false;
    bool UsePath = false;     ///< in one go, without turning
    bool StepMove = false;    ///< in physics steps, at the speed `time`
    bool ManualMove = false;  ///< it waits for StartMove
    Callback<> EndMoveEvent;

    Ref<Transform> lookAtTarget;
    bool lookAt1st = false;  ///< at the horse that the race names
    float lookAtSpeed = 0;

    void StartMove();
    void MoveNext();
    void DoMoveManual(QVector3D target, double speed, const Callback<>& onDone);
    void PauseMove();  ///< and goes on at the next call

    void OnStarted() override;
    void OnFixedStep() override;

private:
    struct Steps {
        QVector3D target;
        double speed;
        Callback<> onDone;
    };

    Place& GetPlace() const { return Owner().Get<Transform>()->place; }
    double SecondsFor(const std::vector<QVector3D>& way) const;
    void StopTweens();
    void TurnToTarget();
    void StepOn();

    int _index = -1;
    bool _isMove = true;
    Tween m_move, m_turn;
    std::optional<Steps> m_steps;
};

}  // namespace Trovenna
