#pragma once

#include <QVector3D>
#include <optional>

#include "api/records/WeatherRecords.h"
#include "base/DSingleton.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

class AnimatedIcon;

/// The weather of the moment, the moving icon of any weather, and the weather's effects in a race.
class WeatherController : public DSingleton<WeatherController> {
public:
    std::optional<WeatherRecord> CurrentWeather;  ///< as it was last fetched

    /// The callback hears of a good answer only.
    void GetCurrentWeather(const Callback<const WeatherRecord&>& callback = {});

    /// An unknown weather gets the default icon; an empty name hides the icon.
    static void CreateWeatherUIIcon(const QString& weatherName, AnimatedIcon& icon);

    /// Shows this weather's effect in place of the one before. Each is made once. None for an empty id.
    Object* CreateWeatherVfxInGame(const QString& weatherId, QVector3D position, QVector3D scale,
                                   Object* parent);
    void CleanWeatherVfxInGame();

private:
    QHash<QString, Ref<Object>> weatherVfxInGameMap;
    Ref<Object> currentWeatherVfxInGameGO;
};

}  // namespace Trovenna
