#pragma once

#include <QByteArray>
#include <QHash>
#include <QIODevice>
#include <QString>
#include <memory>
#include <optional>

namespace Trovenna {

/// A package of assets that the server hands out. It holds data only: shapes, pictures, texts.
///
/// As a file: "TROVENNA", then each asset as the length of its name (two bytes), the length of its content
/// (four bytes), the name in UTF-8 and the content; numbers are little-endian. Two lengths of nothing are its
/// end. assets/bundles/pack makes one.
class AssetBundle {
public:
    /// None when the file isn't whole or isn't a bundle.
    static std::optional<AssetBundle> Open(const QByteArray& file);
    /// Stays open as long as the bundle is needed. Only what is asked for is read.
    static std::optional<AssetBundle> Open(const std::shared_ptr<QIODevice>& file);

    /// Empty when there is no asset of this name.
    QByteArray Asset(const QString& name) const;

private:
    struct Place {
        qint64 start = 0;
        qint64 size = 0;
    };

    std::shared_ptr<QIODevice> m_file;
    QHash<QString, Place> m_places;  ///< of each asset in the file
};

}  // namespace Trovenna
