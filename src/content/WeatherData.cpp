/*
 * Reads the weather tables once and answers by name with an icon, a light and a race effect. The
 * To... helpers turn each JSON entry into a WeatherAsset, and the shared instance holds them for
 * the rest of the run. The entry "default" stands in for unknown names when an icon is asked for,
 * but not for effects.
 */
#include "content/WeatherData.h"

namespace Trovenna {

using namespace DataAsset;

namespace {

IconLayer ToLayer(const Json& layer) {
    return {ToSprite(layer["sprite"]),  {layer["x"].ToDouble(), layer["y"].ToDouble()},
            layer["scale"].ToDouble(),  layer["moves"].ToText(),
            layer["from"].ToDouble(),   layer["to"].ToDouble(),
            layer["seconds"].ToDouble()};
}

WeatherIconAnimAsset ToIcon(const Json& icon) {
    const Json& picture = icon["iconAnimData"];
    const auto place = ToList(icon["positionRectTransform"], std::mem_fn(&Json::ToDouble));
    const auto scale = ToList(icon["scaleRectTransform"], std::mem_fn(&Json::ToDouble));
    // Numbers missing from the lists become 0 for the place and 1 for the scale, so the icon keeps
    // its size.
    return {icon["materialIconGraphic"].ToText(),
            {ToSprite(picture["still"]), picture["size"].ToDouble(), ToList(picture["animation"], ToLayer)},
            {place.value(0), place.value(1)},
            {float(scale.value(0, 1)), float(scale.value(1, 1)), float(scale.value(2, 1))}};
}

QVariantMap ToLight(const Json& light) {
    QVariantMap values{{"haze", light["haze"].ToText()}};
    for (const char* key : {"veil", "sight", "light", "frost"}) values[key] = light[key].ToDouble();
    return values;
}

}  // namespace

const WeatherData& WeatherData::Instance() {
    static const WeatherData data(Load("WeatherData"));
    return data;
}

WeatherData::WeatherData(const Json& tables)
    : Data(ToMap<QString>(tables["Data"], [](const Json& weather) {
          return WeatherAsset{EffectTemplate(weather["weatherVFXInGame"]), ToLight(weather["light"]),
                              ToIcon(weather["weatherIconAnim"])};
      })) {}

QStringList WeatherData::Names() const {
    QStringList names = Data.keys();
    // It is a fallback and no weather of its own, so it isn't listed.
    names.removeOne("default");
    names.sort();
    return names;
}

std::optional<WeatherAsset> WeatherData::GetIconWeather(const QString& name) const {
    if (name.isEmpty()) return {};
    // With no "default" in the table either, this is a blank asset, not none.
    return Data.value(name, Data.value("default"));
}

}  // namespace Trovenna
