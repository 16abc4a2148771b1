#include "kit/DevicePicture.h"

#include <QFileInfo>
#include <QImageReader>

#include "core/Messages.h"

namespace Trovenna {

QImage LoadImageFromDevicePath(const QString& path, const QStringList& refusedExtensions) {
    constexpr qint64 MostBytes = 5 * 1024 * 1024;
    constexpr int MostPixels = 512;

    if (!QFileInfo(path).isFile()) return {};
    if (QFileInfo(path).size() > MostBytes) {
        ShowMessage("Information", "File too large.\nPlease select file size less than or equal to 5MB");
        return {};
    }
    if (refusedExtensions.contains('.' + QFileInfo(path).suffix())) {
        ShowMessage("Information", "You can not upload this type of file.");
        return {};
    }
    QImageReader reader(path);
    reader.setAutoTransform(true);
    const auto isTooLarge = [](QSize size) { return std::max(size.width(), size.height()) > MostPixels; };
    if (isTooLarge(reader.size()))
        reader.setScaledSize(
            reader.size().scaled(MostPixels, MostPixels, Qt::KeepAspectRatio).expandedTo({1, 1}));
    const QImage picture = reader.read();
    if (!isTooLarge(picture.size())) return picture;
    ShowMessage("Information", "File too large.\nMaximum allowed dimensions are 512 x 512 pixels.");
    return {};
}

}  // namespace Trovenna
