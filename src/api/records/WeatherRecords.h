#pragma once

#include <QString>

// The weather over the courses.
namespace Trovenna {

struct WeatherRecord {
    int id = 0;
    QString code;
    QString name;
};

struct GetWeatherResponse {
    int code = 0;
    WeatherRecord data;
};

}  // namespace Trovenna
