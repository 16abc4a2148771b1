#pragma once

#include "api/records/RaceRecords.h"
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

/// The weather of a race, or the mark that it doesn't count there. Its looks are a RaceWeatherIcon.
class RaceWeather : public Control {
public:
    using Control::Control;

    /// Takes any record of a race.
    void Show(const auto& race) { ShowIcon(race.race_conditions.weather ? QString() : race.weather.name); }

private:
    void ShowIcon(const QString& weather);  ///< empty where it doesn't count

    AnimatedIcon icon{this, "icon"};
    Control off{this, "off"};

    QString m_iconWeather;  ///< building its icon anew is the dearest part of a row
};

}  // namespace Trovenna
