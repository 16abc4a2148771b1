/*
 * Open walks through the file once, noting where each content lies and skipping over it; Asset
 * then reads single contents on demand. Copies of a bundle share one device and its position, so
 * Asset seeks before each read.
 */
#include "content/bundles/AssetBundle.h"

#include <QBuffer>
#include <QtEndian>

namespace Trovenna {

namespace {

const QByteArray Magic = "TROVENNA";
constexpr int LengthsSize = 6;

}  // namespace

std::optional<AssetBundle> AssetBundle::Open(const QByteArray& file) {
    const auto buffer = std::make_shared<QBuffer>();
    buffer->setData(file);
    buffer->open(QIODevice::ReadOnly);
    return Open(buffer);
}

std::optional<AssetBundle> AssetBundle::Open(const std::shared_ptr<QIODevice>& file) {
    if (!file || file->read(Magic.size()) != Magic) return {};
    AssetBundle bundle;
    bundle.m_file = file;
    while (true) {
        const QByteArray lengths = file->read(LengthsSize);
        if (lengths.size() < LengthsSize) return {};
        const qint64 nameSize = qFromLittleEndian<quint16>(lengths.constData());
        const qint64 contentSize = qFromLittleEndian<quint32>(lengths.constData() + 2);
        // The end mark counts only if nothing follows it.
        if (nameSize == 0) return contentSize == 0 && file->atEnd() ? std::optional(bundle) : std::nullopt;

        const QByteArray name = file->read(nameSize);
        const qint64 start = file->pos();
        if (name.size() < nameSize || !file->seek(start + contentSize)) return {};
        // If the first name has 5 bytes and its content 100, start is 8 + 6 + 5 = 19 and the next
        // lengths are at 119. A repeated name replaces the earlier place.
        bundle.m_places.insert(QString::fromUtf8(name), {start, contentSize});
    }
}

QByteArray AssetBundle::Asset(const QString& name) const {
    const Place place = m_places.value(name);
    return place.size > 0 && m_file->seek(place.start) ? m_file->read(place.size) : QByteArray();
}

}  // namespace Trovenna
