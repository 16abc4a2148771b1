#include "content/bundles/AssetBundle.h"

#include <QtEndian>

namespace Trovenna {

namespace {

const QByteArray Magic = "TROVENNA";
constexpr int LengthsSize = 6;

}  // namespace

std::optional<AssetBundle> AssetBundle::Open(const QByteArray& file) {
    if (!file.startsWith(Magic)) return {};
    AssetBundle bundle;
    for (qint64 at = Magic.size(); at < file.size();) {
        if (file.size() - at < LengthsSize) return {};
        const qint64 nameSize = qFromLittleEndian<quint16>(file.constData() + at);
        const qint64 contentSize = qFromLittleEndian<quint32>(file.constData() + at + 2);
        at += LengthsSize;
        if (nameSize == 0 || file.size() - at < nameSize + contentSize) return {};
        bundle.m_assets.insert(QString::fromUtf8(file.mid(at, nameSize)),
                               file.mid(at + nameSize, contentSize));
        at += nameSize + contentSize;
    }
    return bundle;
}

}  // namespace Trovenna
