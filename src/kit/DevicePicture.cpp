/*
 * Turns down a file by its size and extension before reading any of it, then decodes it in the
 * background and hands on the picture; a null image stands for whatever could not be opened or
 * decoded.
 */
#include "kit/DevicePicture.h"

#include <QFile>
#include <QFileInfo>

#include "core/Messages.h"
#include "engine/World.h"
#include "engine/data/PictureFile.h"

namespace Trovenna {

namespace {

QImage Decoded(const QString& path) {
    constexpr int LongestSide = 512;  // pixels
    QFile file(path);
    if (!file.open(QFile::ReadOnly)) return {};
    const auto picture = engine::PictureFile::Open(file.readAll(), engine::PictureFile::Own);
    return picture ? picture->Decode(LongestSide) : QImage();
}

}  // namespace

void LoadImageFromDevicePath(const QString& path, const QStringList& refusedExtensions,
                             const engine::Callback<const QImage&>& loaded) {
    constexpr qint64 MostBytes = 5 * 1024 * 1024;

    if (path.isEmpty()) return;
    // A missing file has the size 0 and passes here; Decoded then fails to open it.
    if (QFileInfo(path).size() > MostBytes)
        return ShowMessage("Information",
                           "File too large.\nPlease select file size less than or equal to 5MB");
    // Entries need their dot, and case counts: for "a.b.gif" the text looked up is ".gif".
    if (refusedExtensions.contains('.' + QFileInfo(path).suffix()))
        return ShowMessage("Information", "You can not upload this type of file.");

    // Shared, as the first lambda fills it and the second reads it after this function has
    // returned.
    const auto picture = std::make_shared<QImage>();
    const auto busy = std::make_shared<Busy>(ShowBusyPopup());  // the other thread may let go last
    const auto decode = [=] { *picture = Decoded(path); };
    engine::Device().background->Run(decode, [=] {
        busy->reset();
        if (!picture->isNull()) return loaded(*picture);
        ShowMessage("Information", "This file can't be used.\nPlease select a PNG or JPEG picture");
    });
}

}  // namespace Trovenna
