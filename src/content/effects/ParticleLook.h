#pragma once

#include <QColor>
#include <QVector3D>
#include <functional>

#include "engine/controls/Sprite.h"
#include "engine/data/Json.h"

namespace Trovenna {
using namespace engine;

/// How a cloud of particles looks and moves, around the place of its object. Lengths in metres, times in
/// seconds, directions as [x, y, z]; each field has the name of its key.
struct ParticleLook {
    Q_GADGET
    Q_PROPERTY(QString picture READ Picture CONSTANT)
    Q_PROPERTY(QColor color MEMBER color)
    Q_PROPERTY(double streak MEMBER streak)
    Q_PROPERTY(bool everywhere MEMBER everywhere)
    Q_PROPERTY(bool glows MEMBER glows)
    Q_PROPERTY(double turn MEMBER turn)
    Q_PROPERTY(double rate MEMBER rate)
    Q_PROPERTY(double life MEMBER life)
    Q_PROPERTY(double size MEMBER size)
    Q_PROPERTY(double endSize MEMBER endSize)
    Q_PROPERTY(QVector3D place MEMBER place)
    Q_PROPERTY(QVector3D area MEMBER area)
    Q_PROPERTY(QVector3D velocity MEMBER velocity)
    Q_PROPERTY(QVector3D spread MEMBER spread)
    Q_PROPERTY(QVector3D pull MEMBER pull)

public:
    QString Picture() const { return sprite.Address(); }

    Sprite sprite;  ///< key "picture"
    QColor color = Qt::white;
    bool trail = false;       ///< each particle draws a line behind it
    double streak = 0;        ///< how long each is drawn along its way; a trail has one without saying
    bool everywhere = false;  ///< weather: its area lies before whichever camera looks
    bool glows = false;       ///< brightens what is behind it
    double turn = -1;         ///< of the picture, in degrees; each in another way below 0
    double rate = 20;         ///< new particles in a second
    double life = 1;
    double size = 0.1;
    double endSize = 0.1;
    QVector3D place;
    QVector3D area;  ///< they start anywhere in a box of this size
    QVector3D velocity;
    QVector3D spread;  ///< by how much the velocity differs either way
    QVector3D pull;    ///< acceleration
};

/// An effect's description: a list of looks. `pictures` finds the pictures that they name. Values that would
/// stop the game, such as a million particles, are cut down.
QList<ParticleLook> ReadParticles(const Json& looks, const std::function<Sprite(const QString&)>& pictures);

}  // namespace Trovenna
