/*
 * Fetches the current weather and turns weather names into icons and stage effects. Effects are
 * built once for each weather id and kept in a map, and currentWeatherVfxInGameGO points at the
 * one shown last. Going back to an earlier weather therefore moves and reactivates its object,
 * until CleanWeatherVfxInGame destroys them all.
 */
#include "kit/race/WeatherController.h"

#include "api/MainMenuApiHelper.h"
#include "content/WeatherData.h"
#include "engine/View.h"
#include "engine/data/Record.h"
#include "engine/stage/Transform.h"
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

namespace {

/// An effect with a place of its own.
Template Placeable(const QString& name, const Template& effect) {
    // The wrapper brings the Transform that CreateWeatherVfxInGame needs to place the effect, and
    // exists even when the effect's template is empty. The template is captured by copy, so the
    // wrapper doesn't depend on the caller's one.
    return {name, [effect](Object& object) {
                object.Add<View>("stage/Placed.qml");
                object.Add<Transform>();
                if (effect) effect.Instantiate(&object);
            }};
}

}  // namespace

void WeatherController::GetCurrentWeather(const Callback<const WeatherRecord&>& callback) {
    const auto take = [this, callback](bool, int code, const QByteArray& body) {
        GetWeatherResponse answer;
        // On a failed request or an unreadable body CurrentWeather keeps its value and the
        // callback isn't called, so callers can't count on an answer.
        if (code != 200 || !TryReadRecord(body, answer)) return;
        CurrentWeather = answer.data;
        callback(answer.data);
    };
    MainMenuApiHelper::GetCurrentWeather({this, take});
}

void WeatherController::CreateWeatherUIIcon(const QString& weatherName, AnimatedIcon& icon) {
    const std::optional<WeatherAsset> asset = WeatherData::Instance().GetIconWeather(weatherName);
    if (!asset) return icon.SetShown(false);
    const WeatherIconAnimAsset& look = asset->weatherIconAnim;
    if (look.iconAnimData.animation.isEmpty()) return;
    icon.SetShown(true);
    icon.SetIcon(look.iconAnimData);
    icon.SetPosition(look.positionRectTransform);
    // Only x is read, so the icon is scaled by one factor.
    icon.SetScale(look.scaleRectTransform.x());
}

Object* WeatherController::CreateWeatherVfxInGame(const QString& weatherId, QVector3D position,
                                                  QVector3D scale, Object* parent) {
    const std::optional<WeatherAsset> asset = WeatherData::Instance().GetIconWeather(weatherId);
    if (!asset) return nullptr;
    // Runs after the lookup, so an unknown weather leaves the present effect on. If the same
    // weather is asked for again, it is switched off here and on again below.
    if (currentWeatherVfxInGameGO) currentWeatherVfxInGameGO->SetActive(false);

    // A reference into the map: operator[] adds an empty entry for a new id, and the assignment
    // below stores the built effect right there.
    Ref<Object>& effect = weatherVfxInGameMap[weatherId];
    if (effect)
        effect->SetParent(parent);
    else
        effect = &Placeable(weatherId, asset->weatherVFXInGame).Instantiate(parent);
    Transform& transform = *effect->Get<Transform>();
    // Set on each call, as a kept effect still has its earlier place, and after the parent is set,
    // so that the world position holds under the new parent.
    transform.SetWorldPosition(position);
    transform.place.SetScale(scale);
    effect->SetActive(true);
    currentWeatherVfxInGameGO = effect;
    return effect.Get();
}

void WeatherController::CleanWeatherVfxInGame() {
    // The map is emptied before the first effect is destroyed, so the loop runs over its own copy
    // and the next request builds afresh.
    for (const Ref<Object>& effect : std::exchange(weatherVfxInGameMap, {}))
        if (effect) effect->Destroy();
}

}  // namespace Trovenna
