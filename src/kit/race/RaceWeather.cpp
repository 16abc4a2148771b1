#include "kit/race/RaceWeather.h"

#include "kit/race/WeatherController.h"

namespace Trovenna {

void RaceWeather::Show(const Record& race) {
    const bool counts = !race.weather.name.isEmpty() && !race.race_conditions.weather;
    off.SetShown(!counts);
    icon.SetShown(counts);
    if (counts && std::exchange(m_iconWeather, race.weather.name) != race.weather.name)
        WeatherController::CreateWeatherUIIcon(race.weather.name, icon);
}

}  // namespace Trovenna
