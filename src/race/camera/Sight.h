#pragma once

#include <QVector3D>
#include <functional>
#include <vector>

namespace Trovenna {

/// How much of a galloping horse and its rider can be seen from a point, among others that may hide it: from
/// 0 to 1. Horses are given by their places; the field may hold the one that is looked at. What a picture
/// doesn't reach can be left out.
float ShareInSight(QVector3D eye, QVector3D horse, const std::vector<QVector3D>& field,
                   const std::function<bool(QVector3D)>& isInPicture = {});

}  // namespace Trovenna
