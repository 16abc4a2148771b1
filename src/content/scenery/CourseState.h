/*
 * Holds the state of a course that QML binds to: the fixed look from its CourseData, and the
 * surface and weather that change during play. Setters store the value and emit a signal, upon
 * which the bindings read again.
 */
#pragma once

#include "content/WeatherData.h"
#include "content/scenery/CourseData.h"
#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// Which course the looks show, and in what state.
class CourseState : public Control {
    Q_OBJECT
    Q_PROPERTY(QVariantMap look READ Look CONSTANT)
    Q_PROPERTY(QString surface READ Surface NOTIFY changed)
    Q_PROPERTY(QString weather MEMBER m_weather NOTIFY changed)
    Q_PROPERTY(QVariantMap weatherLight READ WeatherLight NOTIFY changed)
    Q_PROPERTY(double weatherShare READ WeatherShare NOTIFY weatherShareChanged)

public:
    // Keeps a reference, so the data must outlive this control, as entries of CourseData::All do.
    CourseState(Component* owner, const CourseData& data) : Control(owner, "course"), m_data(data) {}

    QVariantMap Look() const { return m_data.look; }
    QString Surface() const { return m_surface; }  ///< "turf", "dirt" or "black"
    void SetSurface(const QString& surface) {
        m_surface = surface;
        Q_EMIT changed();
    }
    void SetWeather(const QString& name) {
        m_weather = name;
        Q_EMIT changed();
    }
    // Looked up by name at each read; a name without weather data gives an empty map.
    QVariantMap WeatherLight() const {
        const auto weather = WeatherData::Instance().GetIconWeather(m_weather);
        return weather ? weather->light : QVariantMap();
    }
    /// How far it has taken over the light, from 0 to 1.
    double WeatherShare() const { return m_weatherShare; }
    void SetWeatherShare(double share) {
        m_weatherShare = share;
        Q_EMIT weatherShareChanged();
    }

Q_SIGNALS:
    void changed();
    // Apart from changed, so that a running fade doesn't make bindings read the surface and the
    // weather's light again at each step.
    void weatherShareChanged();

private:
    const CourseData& m_data;
    QString m_surface = "turf";
    QString m_weather;
    double m_weatherShare = 0;
};

}  // namespace Trovenna
