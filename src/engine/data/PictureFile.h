#pragma once

#include <QByteArray>
#include <QImage>
#include <QSize>
#include <optional>

namespace engine {

/// A PNG or JPEG file from outside, looked through before anything decodes it: a small file can hold work for
/// minutes. One that was opened costs what its pixels cost.
struct PictureFile {
    QByteArray content;  ///< without what isn't needed to draw it
    const char* type;    ///< "image/png" or "image/jpeg"
    QSize size;          ///< in pixels

    /// None for any other file, a vast picture, and one that was made to do harm.
    static std::optional<PictureFile> Open(const QByteArray& file);

    /// No side gets longer than this. Damaged pixels give no picture.
    QImage Decode(int longestSide) const;
};

}  // namespace engine
