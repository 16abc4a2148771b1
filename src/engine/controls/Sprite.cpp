#include "engine/controls/Sprite.h"

#include <QHash>
#include <mutex>

namespace engine {
namespace {

// Views load pictures on a thread of their own.
std::mutex s_lock;
QHash<QString, QImage> s_images;
quint64 s_lastId = 0;

}  // namespace

Sprite::Data::~Data() {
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
        data->id = QString::number(++s_lastId);
        s_images.insert(data->id, image);
    }
    data->address = "image://sprites/" + data->id;
    Sprite sprite;
    sprite.m_data = std::move(data);
    return sprite;
}

QImage Sprite::Picture() const {
    if (!m_data) return {};
    return m_data->id.isEmpty() ? QImage(m_data->address.mid(3)) : m_data->image;
}

QImage Sprite::Find(const QString& id) {
    const std::scoped_lock guard(s_lock);
    return s_images.value(id);
}

}  // namespace engine
