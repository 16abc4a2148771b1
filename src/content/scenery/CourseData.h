#pragma once

#include <QVariantMap>

#include "content/scenery/TrackPostController.h"

namespace Trovenna {

/// What distinguishes one race course from the others. assets/Datas/Courses.json has them all.
struct CourseData {
    QString key;  ///< as the race data names it
    EnvironmentType posts = EnvironmentType::TOKYO;
    QString landmarks;  ///< two shapes, with an A and a B behind this name, that take turns
    QString wayside;    ///< a small one
    QString wheel;      ///< one that turns; empty without
    QVariantMap look;   ///< its air, its ground and its plants, for the looks

    static const QList<CourseData>& All();
    /// One that isn't known has no key.
    static const CourseData& Of(const QString& key);
};

}  // namespace Trovenna
