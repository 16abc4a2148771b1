#include "race/camera/Sight.h"

#include <algorithm>
#include <array>

namespace Trovenna {

namespace {

/// A box that is full from end to end; what is thinner than the rest, as the legs are, hides nothing.
struct Block {
    QVector3D low, high;

    /// Whether the way from one point to another leads through it.
    bool Stops(QVector3D from, QVector3D to) const {
        float enter = 0, leave = 1;
        for (int axis = 0; axis < 3; ++axis) {
            const float way = to[axis] - from[axis];
            if (way == 0) {
                if (from[axis] < low[axis] || from[axis] > high[axis]) return false;
                continue;
            }
            const float one = (low[axis] - from[axis]) / way, other = (high[axis] - from[axis]) / way;
            enter = std::max(enter, std::min(one, other));
            leave = std::min(leave, std::max(one, other));
        }
        return enter < leave;
    }
};

const Block Trunk{{-0.26f, 0.9f, -0.75f}, {0.26f, 1.55f, 0.65f}};
const Block Neck{{-0.12f, 1.3f, 0.6f}, {0.12f, 1.95f, 1.45f}};
const Block Rider{{-0.22f, 1.5f, -0.2f}, {0.22f, 2.1f, 0.65f}};

/// All over the rider and the horse down to its belly: what there is of its legs is seen between others'.
const std::array Points{QVector3D(0, 2.05f, 0.5f),      QVector3D(0, 1.85f, 0.1f),
                        QVector3D(0, 1.75f, 1.2f),      QVector3D(0, 1.6f, 0.85f),
                        QVector3D(0, 1.25f, 0.65f),     QVector3D(0.25f, 1.25f, 0.1f),
                        QVector3D(-0.25f, 1.25f, 0.1f), QVector3D(0, 1.4f, -0.65f)};

bool Hides(QVector3D horse, QVector3D point, QVector3D eye) {
    const QVector3D from = eye - horse, to = point - horse;
    return Trunk.Stops(from, to) || Neck.Stops(from, to) || Rider.Stops(from, to);
}

}  // namespace

float ShareInSight(QVector3D eye, QVector3D horse, const std::vector<QVector3D>& field,
                   const std::function<bool(QVector3D)>& isInPicture) {
    const auto isSeen = [&](QVector3D point) {
        return (!isInPicture || isInPicture(horse + point)) &&
               std::ranges::none_of(field, [&](QVector3D rival) {
                   return rival != horse && Hides(rival, horse + point, eye);
               });
    };
    return float(std::ranges::count_if(Points, isSeen)) / float(Points.size());
}

}  // namespace Trovenna
