#pragma once

#include "engine/stage/MeshRenderer.h"
#include "engine/stage/Stage3D.h"
#include "stage/HorseRig.h"

namespace Trovenna {

/// The jockey, and the cloth under the saddle.
class Rider : public Control {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER m_number NOTIFY changed)
    Q_PROPERTY(QColor colour MEMBER m_colour NOTIFY changed)
    Q_PROPERTY(QColor ink MEMBER m_ink NOTIFY changed)

public:
    using Control::Control;

    /// Silks and cloth in `colour`, the number in `ink`.
    void Wear(int number, const QColor& colour, const QColor& ink) {
        m_number = number;
        m_colour = colour;
        m_ink = ink;
        Q_EMIT changed();
    }
    int Number() const { return m_number; }

Q_SIGNALS:
    void changed();

private:
    int m_number = 0;
    QColor m_colour = Qt::white;
    QColor m_ink = Qt::black;
};

/// What HorseModel.qml shows: a horse 1.63 m at the withers, with its hooves on y = 0 and its head towards
/// +z.
class HorseFigure : public Component {
public:
    HorseFigure();

    Animator anim{this, "anim", Control::Optional};
    HorseRig rig{this, "rig"};
    Rider rider{this, "rider", Control::Optional};

    MeshRenderer _body{this, "body", Control::Optional};  ///< a second material colours the hair
    MeshRenderer _hair{this, "hair", Control::Optional};
    MeshRenderer _shoes{this, "shoes", Control::Optional};
    MeshRenderer _glass{this, "glass", Control::Optional};
    MeshRenderer armorHead{this, "armorHead", Control::Optional};
    MeshRenderer armorBody{this, "armorBody", Control::Optional};
    MeshRenderer armorLeg{this, "armorLeg", Control::Optional};
    MeshRenderer _armorBodySubMesh{this, "drape", Control::Optional};

    void OnEnabled() override { rig.Settle(anim); }
    void OnLateUpdate() override;  ///< once it stands where this frame shows it

private:
    QVector3D m_place;  ///< in the scene

    Control shadow{this, "shadow", Control::Optional};
    Control fineForm{this, "fineForm", Control::Optional};  ///< shown while the horse is large in the picture
};

}  // namespace Trovenna
