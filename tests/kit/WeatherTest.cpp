/*
 * Checks how the weather controller turns an answer into the current weather, a name into icon
 * layers, and a name into an effect placed in the scene. The tests share one controller instance,
 * which keeps the effects it has made until they are cleaned away.
 */
#include "engine/stage/Transform.h"
#include "kit/race/WeatherController.h"
#include "support/GameTest.h"
#include "ui/widgets/AnimatedIcon.h"

using namespace Trovenna;

namespace {

struct Weather : GameTest {
    Weather() { StartSignedIn(); }
    static WeatherController& Sky() { return *WeatherController::Instance(); }
};

TEST_F(Weather, OnlyAGoodAnswerChangesTheCurrentWeather) {
    QStringList told;
    const Callback<const WeatherRecord&> tell{&game->owner,
                                              [&](const WeatherRecord& weather) { told << weather.name; }};
    // The failed answer carries a well-formed body too, so the status alone must keep SNOWY from
    // the callback and from CurrentWeather.
    for (const auto& [status, name] : {std::pair{200, "RAINY"}, {500, "SNOWY"}}) {
        Refuse("/weather/current", status, R"({"data":{"name":")" + QByteArray(name) + "\"}}");
        Sky().GetCurrentWeather(tell);
        Run(0.1);
    }
    EXPECT_EQ(told, QStringList{"RAINY"});
    EXPECT_EQ(Sky().CurrentWeather->name, "RAINY");
}

TEST_F(Weather, AnUnknownOneHasTheDefaultIconAndNoneHasNone) {
    AnimatedIcon icon(&Sky(), "icon");
    const auto layersOf = [&](const QString& name) {
        WeatherController::CreateWeatherUIIcon(name, icon);
        return icon.IsShown() ? icon.Layers() : QVariantList();
    };
    EXPECT_TRUE(layersOf("").isEmpty());
    EXPECT_NE(layersOf("RAINY"), layersOf("CLEAR"));
    EXPECT_EQ(layersOf("FROGS"), layersOf("CLEAR"));
}

TEST_F(Weather, EachEffectIsMadeOnceAndOneIsShownAtATime) {
    Transform& rig = game->Add<Transform>();
    rig.place.SetPosition({0, 0, 100});
    const auto show = [&](const QString& name) {
        return Sky().CreateWeatherVfxInGame(name, {0, 5, 110}, {1, 1, 1}, &rig.Owner());
    };

    const Ref<Object> rain = show("RAINY");
    // The position is passed in world space and stored relative to the rig: 110 - 100 leaves 10 on
    // the last axis.
    EXPECT_EQ(rain->Get<Transform>()->place.GetPosition(), QVector3D(0, 5, 10));
    const Ref<Object> snow = show("SNOWY");
    EXPECT_FALSE(rain->IsActive());
    EXPECT_EQ(show("RAINY"), rain.Get());
    EXPECT_TRUE(rain->IsActive() && !snow->IsActive());

    Sky().CleanWeatherVfxInGame();
    // Cleaning destroys the hidden effect along with the shown one, and both references turn null.
    EXPECT_FALSE(rain || snow);
}

}  // namespace
