#pragma once

#include <QEasingCurve>

#include "engine/objects/Callback.h"
#include "engine/stage/Transform.h"
#include "race/camera/WayPoint.h"

namespace Trovenna {

/// One way of a camera.
struct CamWayData {
    std::vector<WayPoint> points;
    double time = 3;  ///< seconds for each leg
    QEasingCurve ease = QEasingCurve::Linear;
    bool Loop = false;
    Callback<> StartMoveEvent;
    Callback<> EndMoveEvent;  ///< not for a way that another one replaces
};

/// Moves its object along one of several numbered ways.
class CamMultiWayController : public Component {
public:
    std::vector<CamWayData> Datas;

    void Run(int wayIndex);
    void MoveNext();
    void Stop();

private:
    Place& GetPlace() const { return Owner().Get<Transform>()->place; }

    CamWayData _data;
    int _index = -1;  ///< the point reached
};

}  // namespace Trovenna
