/*
 * Leads an object from point to point with one pair of tweens for each leg, where the end of the
 * move starts the next leg.
 */
#include "race/camera/CamMultiWayController.h"

#include "engine/World.h"
#include "engine/stage/PlaceMotion.h"

namespace Trovenna {

void CamMultiWayController::Run(int wayIndex) {
    if (wayIndex < 0 || wayIndex >= std::ssize(Datas)) return;
    // The way is copied, so changes to Datas take effect at the next Run.
    _data = Datas[wayIndex];
    _data.StartMoveEvent();
    _index = 0;
    MoveNext();
}

void CamMultiWayController::MoveNext() {
    Stop();
    if (_index < 0 || _index >= std::ssize(_data.points)) return;
    _data.points[_index].Put(GetPlace());
    // With three points, arriving at the last makes the index 3: the way ends, or a loop heads
    // back to point 0.
    if (++_index == std::ssize(_data.points)) {
        if (!_data.Loop) return _data.EndMoveEvent();
        _index = 0;
    }
    const WayPoint& next = _data.points[_index];
    PlaceMotion::Turn(GetPlace(), next.rotation, _data.time).Ease(_data.ease);
    PlaceMotion::Move(GetPlace(), next.position, _data.time).Ease(_data.ease).OnComplete([this] {
        MoveNext();
    });
}

void CamMultiWayController::Stop() {
    World::Current().tweens.Kill(&GetPlace());
}

}  // namespace Trovenna
