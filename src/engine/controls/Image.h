#pragma once

#include <QColor>

#include "engine/controls/Control.h"
#include "engine/controls/Sprite.h"
#include "engine/objects/Callback.h"

namespace engine {

/// A picture with a tint, filled from 0 to 1 where the looks make a bar or a dial of it.
class Image : public Control {
    Q_OBJECT
    Q_PROPERTY(QString source READ Source NOTIFY changed)
    Q_PROPERTY(QColor tint READ Tint NOTIFY changed)
    Q_PROPERTY(double fill READ Fill NOTIFY changed)

public:
    using Control::Control;

    const Sprite& GetSprite() const { return m_sprite; }
    void SetSprite(const Sprite& sprite);
    /// For a picture that is still on its way: shows it when it comes, unless the image has got another
    /// meanwhile.
    ///
    ///     DownloadSpriteManager::Instance()->GetHorseAvatar(horse->avatar, imgAvatar.Later());
    Callback<const Sprite&> Later();
    QString Source() const { return m_sprite.Address(); }

    QColor Tint() const { return m_tint; }  ///< white shows the picture as it is
    void SetTint(const QColor& tint);

    double Fill() const { return m_fill; }
    void SetFill(double fill);  ///< kept within 0 and 1; not-a-number is 0

Q_SIGNALS:
    void changed();

private:
    Sprite m_sprite;
    int m_turn = 0;  ///< goes on with every picture, shown or awaited
    QColor m_tint = Qt::white;
    double m_fill = 1;
};

}  // namespace engine
