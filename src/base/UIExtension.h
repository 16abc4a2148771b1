#pragma once

#include <QString>

namespace Trovenna::UIExtension {

/// A race time in minutes, seconds and milliseconds: "01:23.456".
QString MilisecondToTimeText(double milliseconds);

}  // namespace Trovenna::UIExtension
