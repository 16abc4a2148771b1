/*
 * Fetches a picture from the game's files or, failing that, from its address. GetImage derives the
 * file name from the address, answers at once from a readable file, and otherwise stores the
 * download before handing it on.
 */
#include "spare/requests/HttpImageGetterController.h"

#include <QBuffer>

#include "api/WebRequestManager.h"
#include "spare/helpers/MoreUIExtension.h"

namespace Trovenna {

namespace {

Sprite KeptPicture(const QString& file) {
    // A missing or unreadable file gives an empty sprite, which GetImage takes as not kept and
    // downloads again.
    return Sprite::FromImage(QImage::fromData(Device().files->Read(file).value_or(QByteArray()), "PNG"));
}

bool KeepPicture(const QString& file, const Sprite& sprite) {
    QBuffer png;
    return sprite.Picture().save(&png, "PNG") && Device().files->Write(file, png.data());
}

}  // namespace

void HttpImageGetterController::GetImage(const QString& url,
                                         const Callback<const Sprite&>& OnLoadDone) const {
    const QString file = SAVE_PATH + UIExtension::ToHash(url);
    if (const Sprite kept = KeptPicture(file)) return OnLoadDone(kept);
    // Captures copies, since the download may end after GetImage has returned.
    const auto keep = [=](const Sprite& sprite) {
        OnLoadDone(KeepPicture(file, sprite) ? sprite : Sprite());
    };
    WebRequestManager::Instance()->LoadImageFromURL(url, {&m_component, keep});
}

}  // namespace Trovenna
