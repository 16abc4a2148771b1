#pragma once

#include <QColor>
#include <QVariantMap>

#include "engine/controls/Control.h"
#include "engine/controls/Sprite.h"

namespace engine {

/// Colours and textures of a model, by the names of its materials ("body", "mane"). What isn't set stays as the model
/// has it.
class Materials : public Control {
    Q_OBJECT
    Q_PROPERTY(QVariantMap colours READ Colours NOTIFY changed)
    Q_PROPERTY(QVariantMap textures READ Textures NOTIFY changed)

public:
    using Control::Control;

    void SetColour(const QString& material, const QColor& colour) {
        m_colours[material] = colour;
        Q_EMIT changed();
    }
    void SetTexture(const QString& material, const Sprite& texture) {
        m_textures[material] = texture.Address();
        Q_EMIT changed();
    }

    QVariantMap Colours() const { return m_colours; }
    QVariantMap Textures() const { return m_textures; }

Q_SIGNALS:
    void changed();

private:
    QVariantMap m_colours;
    QVariantMap m_textures;
};

}  // namespace engine
