/*
 * Gives pictures addresses that views can load. An asset gets a resource address and is read when
 * asked for; an image from memory is entered in a shared table under a new id. Copies of a sprite
 * share one Data, and the last to go takes the entry out of the table, so a lock guards the table
 * throughout.
 */
#include "engine/controls/Sprite.h"

#include <QHash>
#include <mutex>

namespace engine {
namespace {

const QString Provider = "image://sprites/";

// Views load pictures on a thread of their own.
std::mutex s_lock;
QHash<QString, QImage> s_images;
quint64 s_lastId = 0;

}  // namespace

Sprite::Data::~Data() {
    // An asset has no id and no entry in the table.
    if (id.isEmpty()) return;
    const std::scoped_lock guard(s_lock);
    s_images.remove(id);
}

Sprite Sprite::FromAsset(const QString& path) {
    if (path.isEmpty()) return {};
    auto data = std::make_shared<Data>();
    data->address = "qrc:/assets/" + path;
    Sprite sprite;
    sprite.m_data = std::move(data);
    return sprite;
}

Sprite Sprite::FromImage(const QImage& image) {
    if (image.isNull()) return {};
    auto data = std::make_shared<Data>();
    data->image = image;
    {
        const std::scoped_lock guard(s_lock);
        // Counted under the lock and never reset, so a later image doesn't take over the address
        // of one that is gone.
        data->id = QString::number(++s_lastId);
        s_images.insert(data->id, image);
    }
    data->address = Provider + data->id;
    Sprite sprite;
    sprite.m_data = std::move(data);
    return sprite;
}

QImage Sprite::Picture() const {
    return m_data && !m_data->id.isEmpty() ? m_data->image : PictureAt(Address());
}

QImage Sprite::PictureAt(const QString& address) {
    // Cutting off three characters turns "qrc:/assets/a.png" into ":/assets/a.png", the form in
    // which QImage opens resources.
    return address.startsWith(Provider) ? Find(address.mid(Provider.size()))
                                        : QImage(address.mid(3));  // "qrc:..."
}

QImage Sprite::Find(const QString& id) {
    const std::scoped_lock guard(s_lock);
    return s_images.value(id);
}

}  // namespace engine
