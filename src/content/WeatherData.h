#pragma once

#include <QPointF>
#include <QVariantMap>
#include <QVector3D>
#include <optional>

#include "content/EffectTemplate.h"

namespace Trovenna {

/// One picture of an animated icon, and what moves of it: to and fro, or round and round for a whole turn.
struct IconLayer {
    Sprite sprite;
    QPointF position;  ///< from the icon's middle
    double scale = 1;
    QString moves;  ///< "x", "y", "rotation", "scale" or "opacity"
    double from = 0;
    double to = 0;
    double seconds = 1;
};

struct IconAnimData {
    Sprite still;  ///< the same icon as one picture
    double size = 0;
    QList<IconLayer> animation;  ///< from back to front
};

struct WeatherIconAnimAsset {
    QString materialIconGraphic;
    IconAnimData iconAnimData;
    QPointF positionRectTransform;
    QVector3D scaleRectTransform{1, 1, 1};
};

struct WeatherAsset {
    Template weatherVFXInGame;
    QVariantMap light;  ///< what it does to the light of a course, for the looks
    WeatherIconAnimAsset weatherIconAnim;
};

/// Icons and race effects of the weathers that the server names.
class WeatherData {
public:
    static const WeatherData& Instance();
    explicit WeatherData(const Json& tables);

    /// None for an empty name; an unknown weather has the default icon.
    std::optional<WeatherAsset> GetIconWeather(const QString& name) const;
    /// An unknown weather has no effect.
    Template GetWeatherVFX(const QString& name) const { return Data.value(name).weatherVFXInGame; }
    QStringList Names() const;

private:
    QHash<QString, WeatherAsset> Data;
};

}  // namespace Trovenna
