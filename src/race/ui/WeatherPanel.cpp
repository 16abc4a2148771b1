/*
 * Puts a race's weather name and icon on the panel and announces them with a routine that lets the
 * holder grow its icon, rest, fly and settle in the corner. InitWeatherIcon ends with the icon
 * hidden. Both PlayIntro and PlaceInCorner first stop a running routine, so callbacks it hasn't
 * reached yet don't run.
 */
#include "race/ui/WeatherPanel.h"

#include "api/records/RaceRecords.h"
#include "kit/race/WeatherController.h"

namespace Trovenna {

namespace {
constexpr double GrowSeconds = 2;
constexpr double StaySeconds = 2;
constexpr double FlySeconds = 1;
}  // namespace

void WeatherPanel::InitWeatherIcon(const RaceDetailData& race) {
    const bool hasWeather = !race.weather.name.isEmpty() && !race.race_conditions.weather;
    weatherSkeletonGraphic.SetShown(hasWeather);
    _gobWeatherRaceDisabledIcon.SetShown(!hasWeather);
    if (hasWeather) WeatherController::CreateWeatherUIIcon(race.weather.name, weatherSkeletonGraphic);
    txtWeather.SetText(hasWeather ? QString(race.weather.name).replace('_', ' ') : "NO WEATHER EFFECT");
    ShowWeatherUIIcon(false);
}

void WeatherPanel::PlayIntro(const Callback<>& grown, const Callback<>& done) {
    StopAllRoutines();
    StartRoutine(Intro(grown, done));
}

Routine WeatherPanel::Intro(Callback<> grown, Callback<> done) {
    holder.Grow(0, GrowSeconds);
    co_await Wait::Seconds(GrowSeconds);
    // Comes 2 s in, when the growth is over; `done` follows 3 s later, after 2 s of rest and 1 s
    // of flight.
    grown();
    co_await Wait::Seconds(StaySeconds);
    holder.Fly(FlySeconds);
    co_await Wait::Seconds(FlySeconds);
    holder.PlaceInCorner(true);
    done();
}

void WeatherPanel::PlaceInCorner() {
    StopAllRoutines();
    holder.PlaceInCorner(true);
}

}  // namespace Trovenna
