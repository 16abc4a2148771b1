#pragma once

#include <QColor>
#include <QObject>

#include "engine/controls/Sprite.h"

namespace engine {

/// What a part of a model is made of.
struct Material {
    Q_GADGET
    Q_PROPERTY(QString shader MEMBER shader)
    Q_PROPERTY(QColor colour MEMBER colour)
    Q_PROPERTY(QString texture READ Texture)
    Q_PROPERTY(double metalness MEMBER metalness)
    Q_PROPERTY(double roughness MEMBER roughness)
    Q_PROPERTY(QColor emission MEMBER emission)
    Q_PROPERTY(bool _EmissionMap MEMBER _EmissionMap)

public:
    QString Texture() const { return sprite.Address(); }

    QString name;
    QString shader = "Standard";  ///< or "Unlit", which no light and no shadow changes
    QColor colour = Qt::white;
    Sprite sprite;
    double metalness = 0;
    double roughness = 0.6;
    QColor emission = Qt::black;  ///< what glows by itself
    bool _EmissionMap = false;  ///< the sprite is the map of the glow too: a coat glows where its pattern is
};

}  // namespace engine
