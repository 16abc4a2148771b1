/*
 * Gathers the children of the parents once, then compares their scene z with the field of horses
 * in each fixed step.
 */
#include "content/scenery/HorseRangeChecker.h"

#include "content/scenery/FieldOfHorses.h"
#include "engine/stage/Transform.h"

namespace Trovenna {

void HorseRangeChecker::OnCreated() {
    for (const Ref<Object>& parent : parents)
        for (Object* child : parent->Children())
            for (RangeObject& group : Things) group.Things.emplace_back(child);
}

void HorseRangeChecker::OnFixedStep() {
    const QVector2D field = FieldOfHorses::Around(Owner());
    for (const RangeObject& group : Things) {
        for (const Ref<Object>& thing : group.Things) {
            if (!thing) continue;
            const float z = Transform::ToScene(thing.Get()).map(QVector3D()).z();
            // With the last horse at 100, the leader at 130 and a Range of 420, things from -320
            // to 550 are shown.
            thing->SetActive(z >= field.x() - group.Range && z <= field.y() + group.Range);
        }
    }
}

}  // namespace Trovenna
