/*
 * Moves a horse's figure once a frame and decides how much of it is drawn. The animator advances
 * first, then the rig takes its numbers and the way covered since the last frame; detail and
 * shadow follow from the camera's distance.
 */
#include "stage/HorseFigure.h"

#include <QtMath>

#include "engine/time/GameClock.h"
#include "stage/QualitySettings.h"

namespace Trovenna {

namespace {

// Share of the picture's height that 2.2 m fill at this distance. With a field of view of 90
// degrees, 2.75 m away gives 2.2 / 5.5 = 0.4.
double ShareOfPicture(double distance, const Optics& optics) {
    constexpr double Height = 2.2;
    return Height / (2 * distance * std::tan(qDegreesToRadians(optics.fieldOfView / 2)));
}

}  // namespace

// Armour stays hidden until somebody shows it.
HorseFigure::HorseFigure() {
    for (MeshRenderer* piece : {&armorHead, &armorBody, &armorLeg, &_armorBodySubMesh})
        piece->SetShown(false);
}

void HorseFigure::OnLateUpdate() {
    constexpr double Large = 0.4;
    const QVector3D place = Transform::ToScene(&Owner()).map(QVector3D());
    anim.Advance(Clock().Delta());
    // The exchange stores the new place and hands back the old one, so the rig gets the metres
    // made in this frame.
    rig.Play(anim, Clock().Delta(), std::exchange(m_place, place).distanceToPoint(place));
    const Stage3D* stage = Owner().GetInParents<Stage3D>();
    // Outside a stage there is no camera to measure from, but the pose has already moved on.
    if (!stage) return;
    const Lens& lens = stage->lens;
    const double distance = place.distanceToPoint(lens.GetPosition());
    fineForm.SetShown(ShareOfPicture(distance, lens.GetOptics()) > Large);
    shadow.SetShown(distance <= QualitySettings::shadowDistance);
}

}  // namespace Trovenna
