#pragma once

#include <QString>

namespace server {

/// The weather over the courses at a time. It changes every ten minutes.
QString WeatherAt(qint64 time);

}  // namespace server
