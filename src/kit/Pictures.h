#pragma once

#include "api/DownloadSpriteManager.h"
#include "engine/controls/Image.h"

namespace Trovenna {

/// For a picture from the server: the image shows its stand-in until this one has come, and never one that it
/// waited for earlier. That is what a reused cell needs.
///
///     DownloadSpriteManager::Instance()->GetGuildAvatar(guild.avatar, Awaited(imgLogo));
inline Callback<const Sprite&> Awaited(Image& image, const Sprite& standIn = {}) {
    image.SetSprite(standIn);
    return image.Later();
}

}  // namespace Trovenna
