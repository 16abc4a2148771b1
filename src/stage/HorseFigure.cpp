#include "stage/HorseFigure.h"

#include <QtMath>

#include "engine/time/GameClock.h"

namespace Trovenna {

HorseFigure::HorseFigure() {
    for (MeshRenderer* piece : {&armorHead, &armorBody, &armorLeg, &_armorBodySubMesh})
        piece->SetShown(false);
}

void HorseFigure::OnUpdate() {
    constexpr double Large = 0.4;
    anim.Advance(Clock().Delta());
    rig.Play(anim, Clock().Delta());
    if (const Stage3D* stage = Owner().GetInParents<Stage3D>())
        fineForm.SetShown(ShareOfPicture(stage->lens) > Large);
}

double HorseFigure::ShareOfPicture(const Lens& lens) const {
    constexpr double Height = 2.2;
    const double distance = Transform::ToScene(&Owner()).map(QVector3D()).distanceToPoint(lens.GetPosition());
    return Height / (2 * distance * std::tan(qDegreesToRadians(lens.GetOptics().fieldOfView / 2)));
}

}  // namespace Trovenna
