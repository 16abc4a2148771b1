#pragma once

#include <QByteArray>
#include <QHash>
#include <QString>
#include <optional>

namespace Trovenna {

/// A package of assets that the server hands out. It holds data only: shapes, pictures, texts.
///
/// As a file: "TROVENNA", then each asset as the length of its name (two bytes), the length of its content
/// (four bytes), the name in UTF-8 and the content; numbers are little-endian. assets/bundles/pack makes one.
class AssetBundle {
public:
    /// None when the file isn't whole or isn't a bundle.
    static std::optional<AssetBundle> Open(const QByteArray& file);

    /// Empty when there is no asset of this name.
    QByteArray Asset(const QString& name) const { return m_assets.value(name); }

private:
    QHash<QString, QByteArray> m_assets;
};

}  // namespace Trovenna
