#pragma once

#include <QImage>
#include <QStringList>

namespace Trovenna {

/// A picture that the player has picked to send, scaled down to 512 pixels. None for what is no picture; of a
/// file that is too large, or has one of these extensions, the player is told.
QImage LoadImageFromDevicePath(const QString& path, const QStringList& refusedExtensions = {});

}  // namespace Trovenna
