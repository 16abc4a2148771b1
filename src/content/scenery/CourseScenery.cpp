#include "content/scenery/CourseScenery.h"

#include "engine/View.h"

namespace Trovenna {

/// As the race data names them; stage/CourseLooks.qml sets them apart.
static const QStringList Courses{"TOKYO", "TOKYO CITY", "SEOUL", "LIGHT CITY", "GALAXY ROAD"};

Template CourseScenery::TemplateOf(const QString& key) {
    if (!Courses.contains(key)) return {};
    return {key, [key](Object& object) {
                object.Add<View>("content/scenery/CourseScenery.qml");
                object.Add<CourseScenery>(key);
            }};
}

}  // namespace Trovenna
