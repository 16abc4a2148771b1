#pragma once

#include "api/records/RaceRecords.h"
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

/// The weather of a race in a list, or the mark that it doesn't count there. Its looks are a RaceWeatherIcon.
class RaceWeather : public Control {
public:
    using Control::Control;

    void Show(const Record& race);

private:
    AnimatedIcon icon{this, "icon"};
    Control off{this, "off"};

    QString m_iconWeather;  ///< building its icon anew is the dearest part of a row
};

}  // namespace Trovenna
