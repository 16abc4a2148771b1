#pragma once

#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "race/ui/intro/FlyingIcon.h"
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

struct RaceDetailData;

/// The weather of a race: announced in the intro, and a small icon from then on.
class WeatherPanel : public Component {
public:
    void InitWeatherIcon(const RaceDetailData& race);
    void ShowWeatherUIIcon(bool show) { holder.icon.SetShown(show); }

    /// Takes 5 s, of which the icon grows for 2. An intro that is cut short calls nobody any more.
    void PlayIntro(const Callback<>& grown, const Callback<>& done);
    void PlaceInCorner();

    FlyingIcon holder{this, "holder", 0.4};
    AnimatedIcon weatherSkeletonGraphic{this, "weatherSkeletonGraphic"};
    Control _gobWeatherRaceDisabledIcon{this, "_gobWeatherRaceDisabledIcon"};
    Text txtWeather{this, "txtWeather"};

private:
    Routine Intro(Callback<> grown, Callback<> done);
};

}  // namespace Trovenna
