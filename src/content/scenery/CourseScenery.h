#pragma once

#include "engine/controls/Control.h"
#include "engine/objects/Template.h"

namespace Trovenna {
using namespace engine;

/// Which course the looks show.
class CourseKey : public Control {
    Q_OBJECT
    Q_PROPERTY(QString key READ Key CONSTANT)

public:
    CourseKey(Component* owner, const QString& name, const QString& key) : Control(owner, name), m_key(key) {}
    const QString& Key() const { return m_key; }

private:
    QString m_key;
};

/// A race course: its track, its surroundings and its sky.
class CourseScenery : public Component {
public:
    explicit CourseScenery(const QString& key) : course{this, "course", key} {}

    /// None for a course that there is no scenery of.
    static Template TemplateOf(const QString& key);

    CourseKey course;
};

}  // namespace Trovenna
