#include "kit/DevicePicture.h"

#include <QFile>
#include <QFileInfo>

#include "core/Messages.h"
#include "engine/data/PictureFile.h"

namespace Trovenna {

QImage LoadImageFromDevicePath(const QString& path, const QStringList& refusedExtensions) {
    constexpr qint64 MostBytes = 5 * 1024 * 1024;
    constexpr int LongestSide = 512;  // pixels

    if (!QFileInfo(path).isFile()) return {};
    if (QFileInfo(path).size() > MostBytes) {
        ShowMessage("Information", "File too large.\nPlease select file size less than or equal to 5MB");
        return {};
    }
    if (refusedExtensions.contains('.' + QFileInfo(path).suffix())) {
        ShowMessage("Information", "You can not upload this type of file.");
        return {};
    }
    QFile file(path);
    const auto picture = file.open(QFile::ReadOnly) ? PictureFile::Open(file.readAll()) : std::nullopt;
    return picture ? picture->Decode(LongestSide) : QImage();
}

}  // namespace Trovenna
