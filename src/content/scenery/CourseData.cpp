/*
 * Reads the table of courses at the first call of All and keeps it until the program ends.
 * References from All and Of therefore stay valid, and others may hold on to them.
 */
#include "content/scenery/CourseData.h"

#include "content/DataAsset.h"

namespace Trovenna {

namespace {

// Text stays text; any other kind of value is stored as a bool.
QVariantMap ToLook(const Json& look) {
    QVariantMap values;
    for (const auto& [key, value] : look.Members())
        values[key] = value.IsText() ? QVariant(value.ToText()) : QVariant(value.ToBool());
    return values;
}

QList<CourseData> Load() {
    QList<CourseData> courses;
    const Json table = DataAsset::Load("Courses");
    for (const auto& [key, course] : table.Members())
        courses << CourseData{.key = key,
                              .posts = EnumFromName<EnvironmentType>(course["posts"].ToText()),
                              .landmarks = course["landmarks"].ToText(),
                              .wayside = course["wayside"].ToText(),
                              .wheel = course["wheel"].ToText(),
                              .look = ToLook(course["look"])};
    return courses;
}

}  // namespace

const QList<CourseData>& CourseData::All() {
    static const QList<CourseData> courses = Load();
    return courses;
}

const CourseData& CourseData::Of(const QString& key) {
    // Static because a reference to it is returned. Callers recognise it by its empty key.
    static const CourseData unknown;
    const auto course = std::ranges::find(All(), key, &CourseData::key);
    return course == All().end() ? unknown : *course;
}

}  // namespace Trovenna
