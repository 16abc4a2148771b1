#pragma once

#include "content/WeatherData.h"
#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// An icon whose pictures move, such as that of the weather.
class AnimatedIcon : public Control {
    Q_OBJECT
    Q_PROPERTY(double size READ DrawnSize NOTIFY changed)
    Q_PROPERTY(QVariantList layers READ Layers NOTIFY changed)

public:
    using Control::Control;

    void SetIcon(const IconAnimData& icon) {
        m_icon = icon;
        Q_EMIT changed();
    }

    double DrawnSize() const { return m_icon.size; }
    QVariantList Layers() const;

Q_SIGNALS:
    void changed();

private:
    IconAnimData m_icon;
};

}  // namespace Trovenna
