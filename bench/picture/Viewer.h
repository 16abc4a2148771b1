#pragma once

#include <QtMath>

#include "engine/stage/Stage3D.h"
#include "race/RaceStage.h"

namespace Trovenna {

/// What a viewer sees of a race. Places in the picture go from -1 at its left and bottom to 1.
struct Viewer {
    static constexpr float Nose = 1.5f, Tail = -1.1f, Height = 2.4f;  // metres, from a horse's place
    static constexpr double PanelsEnd = -0.5;                         // where the ranking ends in the picture

    QString Camera() const { return stage.cameraManager.Drawing()->Owner().Name(); }
    QPointF At(QVector3D point) const {
        const QVector3D way = point - lens.GetPosition();
        const double half = QVector3D::dotProduct(way, lens.Forward()) *
                            qTan(qDegreesToRadians(lens.GetOptics().fieldOfView / 2));
        return {QVector3D::dotProduct(way, lens.RightHand()) / half * 9 / 16,
                QVector3D::dotProduct(way, lens.Up()) / half};
    }
    QPointF NoseOf(const BaseHorseController& horse) const {
        return At(horse.Position() + QVector3D(0, 1.6f, Nose));
    }
    bool Shows(QVector3D point, double leftEnd = PanelsEnd) const {
        const QPointF at = At(point);
        return at.x() > leftEnd && at.x() < 1 && qAbs(at.y()) < 1;
    }
    bool ShowsWhole(QVector3D horse) const {
        return Shows(horse + QVector3D(0, Height, Nose)) && Shows(horse + QVector3D(0, 0, Tail));
    }
    double HeightOf(QVector3D horse) const {  ///< with its rider, as a part of the picture's
        constexpr float Metres = 2.15f;
        return (At(horse + QVector3D(0, Metres, 0)).y() - At(horse).y()) / 2;
    }
    float Line() const { return stage.finalTarget.place.GetPosition().z(); }

    const RaceStage& stage;
    const Lens& lens = stage.Owner().Get<Stage3D>()->lens;
};

}  // namespace Trovenna
