/*
 * Builds a child object with its view and its Prop, and returns the Prop so the caller can use it.
 */
#include "stage/Prop.h"

#include "engine/View.h"

namespace Trovenna {

Prop& Prop::AddTo(Object& parent, const QString& shape, QVector3D position) {
    const auto build = [&](Object& object) {
        object.Add<View>("stage/PropView.qml");
        object.Add<Prop>(shape, position);
    };
    return *parent.AddChild(shape, build).Get<Prop>();
}

}  // namespace Trovenna
