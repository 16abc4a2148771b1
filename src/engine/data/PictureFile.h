#pragma once

#include <QByteArray>
#include <QImage>
#include <QSize>
#include <optional>

namespace engine {

/// A PNG or JPEG file from outside, looked through before anything decodes it: a small file can hold work for
/// minutes. One that was opened costs what its pixels cost.
struct PictureFile {
    /// How much it may cost.
    struct Limits {
        qint64 pixels;
        qint64 bytes;  ///< that are held while it is decoded
    };
    static constexpr Limits Strangers{4096 * 4096, 4 * 4096 * 4096};
    /// For what the player has picked. Photos of phones are large, and many have to be held whole.
    static constexpr Limits Own{8192 * 8192, 6 * 8192 * 8192};

    QByteArray content;  ///< without what isn't needed to draw it
    const char* type;    ///< "image/png" or "image/jpeg"
    QSize size;          ///< in pixels

    /// None for any other file, a vast picture, and one that was made to do harm.
    static std::optional<PictureFile> Open(const QByteArray& file, const Limits& limits = Strangers);

    /// No side gets longer than this. Damaged pixels give no picture.
    QImage Decode(int longestSide) const;
};

}  // namespace engine
