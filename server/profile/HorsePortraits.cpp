/*
 * Draws a horse's small picture on request by laying PNG files over each other. LayersOf picks the
 * files from the outfit and the card, Draw paints them and answers with a PNG, and AddressOf makes
 * the address that leads back to Draw. Draw reads just the id from that address; the outfit in it
 * serves to make the address change.
 */
#include "server/profile/HorsePortraits.h"

#include <QBuffer>
#include <QPainter>

#include "server/Cards.h"

namespace server {

namespace {

constexpr int Size = 192;  // in pixels

/// The pictures that lie over each other, from the horse up.
QStringList LayersOf(const Horse& horse, const Trovenna::HorseDetailData& card) {
    // Gives the first worn model of that part, or an empty string if the part is bare.
    const auto worn = [&](const QString& part) {
        for (const QString& model : horse.outfit)
            if (Item{.model = model}.Part() == part) return model;
        return QString();
    };
    const QString skin = worn("SKIN"), head = worn("HEAD"), body = worn("BODY"), leg = worn("LEG");
    // Used in the name of a skin's file. A horse with a hair colour of its own needs just that
    // colour; otherwise the code of its bloodline is added.
    const QString hair =
        card.hair_color + (horse.hair.isEmpty() ? "_" + card.bloodline.color_code : QString());
    // The order is the order of painting: skin, legs, body, head. Bare legs and a bare head have
    // pictures of their own, a bare body has none and is left out.
    QStringList layers{
        skin.isEmpty() ? QString("horses/horse_%1").arg(horse.bloodline)
                       : "_horse/_avatar/_skin/" + skin + "_" + hair,
        leg.isEmpty() ? "_horse/_avatar/_shoes/sh_" + card.run_type_code : "_horse/_avatar/_armor/" + leg};
    if (!body.isEmpty()) layers << "_horse/_avatar/_armor/" + body;
    return layers << (head.isEmpty() ? "_horse/_avatar/_glass/g_" + card.characteristic
                                     : "_horse/_avatar/_armor/" + head);
}

Answer Draw(Game& game, const Request& request) {
    const auto horse = game.state.horses.Find(request.Id(0));
    if (!horse) throw Refusal{404, "Not found"};
    QImage picture(Size, Size, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds whatever was in memory, so it must be cleared before anything is painted
    // with transparency.
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    // A layer whose file is not found is skipped, and the rest is still drawn. Files of another
    // size are scaled to fill the square.
    for (const QString& layer : LayersOf(*horse, Cards(game).Detail(*horse)))
        if (const auto file = game.files.Read("pictures/" + layer + ".png"))
            painter.drawImage(picture.rect(), QImage::fromData(file->body));
    painter.end();

    QBuffer file;
    picture.save(&file, "PNG");
    return {200, file.data(), "image/png"};
}

}  // namespace

void HorsePortraits::AddTo(Router& rest, Game& game) {
    rest.Add({{"GET", "/files/horses/{0}/{1}", With(game, Draw), Access::Anyone}});
}

QString HorsePortraits::AddressOf(const Files& files, const Horse& horse) {
    // With the outfit in its name, since the game keeps a picture as long as its address stays.
    const QString look = (QStringList{"horse"} + horse.outfit).join('-');
    // Horse 12 in STORM_GUARD_HEAD gets "horses/12/horse-STORM_GUARD_HEAD.png"; undressed it is
    // "horses/12/horse.png".
    return files.AddressOf(QString("horses/%1/%2.png").arg(horse.id).arg(look));
}

}  // namespace server
