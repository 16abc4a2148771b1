#include "server/race/Weather.h"

#include <iterator>

#include "server/Clock.h"

namespace server {

QString WeatherAt(qint64 time) {
    static constexpr const char* weathers[] = {"CLEAR", "CLOUDY", "CLEAR", "WINDY",
                                               "RAINY", "CLEAR",  "FOGGY", "SNOWY"};
    constexpr qint64 spell = 10 * Minute;
    // Steps through the list in a way that nobody sees a pattern in.
    const quint32 mixed = quint32(time / spell) * 2654435761u;
    return weathers[(mixed >> 16) % std::size(weathers)];
}

}  // namespace server
