/*
 * Switches between a race's weather icon and the off mark, and asks for a new icon only when the
 * weather's name changes.
 */
#include "kit/race/RaceWeather.h"

#include "kit/race/WeatherController.h"

namespace Trovenna {

void RaceWeather::ShowIcon(const QString& weather) {
    const bool counts = !weather.isEmpty();
    off.SetShown(!counts);
    icon.SetShown(counts);
    if (counts && std::exchange(m_iconWeather, weather) != weather)
        WeatherController::CreateWeatherUIIcon(weather, icon);
}

}  // namespace Trovenna
