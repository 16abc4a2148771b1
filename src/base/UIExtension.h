#pragma once

#include <QString>

/// Race times as every screen writes them. More of this kind lies in spare/helpers/.
namespace Trovenna::UIExtension {

/// A race time in minutes, seconds and milliseconds: "01:23.456".
QString MilisecondToTimeText(double milliseconds);
QString MilisecondToTimeTextMMSS(double milliseconds);  // 01:23

}  // namespace Trovenna::UIExtension
