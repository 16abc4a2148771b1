#pragma once

#include <QImage>
#include <QStringList>

#include "engine/objects/Callback.h"

namespace Trovenna {

/// Reads a picture that the player has picked to send, scaled down to 512 pixels, under the busy sign. Of a
/// file that is no picture, is too large or has one of these extensions the player is told. An empty path is
/// a choice that was cancelled.
void LoadImageFromDevicePath(const QString& path, const QStringList& refusedExtensions,
                             const engine::Callback<const QImage&>& loaded);

}  // namespace Trovenna
