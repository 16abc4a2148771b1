/*
 * Turns an effect's JSON into ParticleLooks, one for each element of the list. What is missing or
 * unreadable falls back to a default, and numbers are cut to limits on the way, so a look can be
 * drawn without further checks of its sizes and rates.
 */
#include "content/effects/ParticleLook.h"

#include <cmath>

namespace Trovenna {

namespace {

constexpr double MostParticles = 2048;  // alive at a time
constexpr double TrailLength = 1.5;
constexpr double LongestLife = 30;
constexpr double LargestLength = 1000;

// The limit holds either way from 0, so negative numbers pass; Read raises those that must not be
// negative. Infinity and NaN give `otherwise`.
double ToNumber(const Json& value, double otherwise, double largest) {
    const double number = value.IsNull() ? otherwise : value.ToDouble();
    return std::isfinite(number) ? std::clamp(number, -largest, largest) : otherwise;
}

QVector3D ToVector(const Json& value) {
    float xyz[3] = {};
    // Missing elements stay 0 and those after the third are ignored.
    for (int i = 0; i < std::min<int>(3, value.Elements().size()); ++i)
        xyz[i] = float(ToNumber(value.Elements()[i], 0, LargestLength));
    return {xyz[0], xyz[1], xyz[2]};
}

ParticleLook Read(const Json& json, const std::function<Sprite(const QString&)>& pictures) {
    ParticleLook look;
    look.sprite = pictures(json["picture"].ToText());
    if (const QColor color(json["color"].ToText()); color.isValid()) look.color = color;
    look.trail = json["trail"].ToBool();
    look.streak = ToNumber(json["streak"], look.trail ? TrailLength : 0, LargestLength);
    look.everywhere = json["everywhere"].ToBool();
    look.glows = json["glows"].ToBool();
    look.turn = ToNumber(json["turn"], look.turn, 360);
    look.life = std::max(0.05, ToNumber(json["life"], look.life, LongestLife));
    // Needs the life read just before: particles alive are rate times life, so a life of 30 allows
    // about 68 a second.
    look.rate = std::max(0.0, ToNumber(json["rate"], look.rate, MostParticles / look.life));
    look.size = ToNumber(json["size"], look.size, LargestLength);
    // Falls back to the size just read, so particles keep their size unless told otherwise.
    look.endSize = ToNumber(json["endSize"], look.size, LargestLength);
    look.place = ToVector(json["place"]);
    look.area = ToVector(json["area"]);
    look.velocity = ToVector(json["velocity"]);
    look.spread = ToVector(json["spread"]);
    look.pull = ToVector(json["pull"]);
    return look;
}

}  // namespace

QList<ParticleLook> ReadParticles(const Json& looks, const std::function<Sprite(const QString&)>& pictures) {
    QList<ParticleLook> read;
    for (const Json& look : looks.Elements()) read << Read(look, pictures);
    return read;
}

}  // namespace Trovenna
