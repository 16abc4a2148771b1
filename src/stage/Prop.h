#pragma once

#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Which of the painted shapes of assets/models/course the looks show.
class Shape : public Control {
    Q_OBJECT
    Q_PROPERTY(QString name MEMBER m_name CONSTANT)

public:
    Shape(Component* owner, const QString& name) : Control(owner, "shape", Optional), m_name(name) {}

private:
    QString m_name;
};

/// A painted thing in a 3D scene: a tower, a sign, a marker.
class Prop : public Transform {
public:
    Prop(const QString& name, QVector3D position) : Transform(position), shape(this, name) {}

    /// Makes one below `parent`, named after its shape.
    static Prop& AddTo(Object& parent, const QString& shape, QVector3D position = {});

private:
    Shape shape;
};

}  // namespace Trovenna
