#pragma once

#include <QString>

namespace Trovenna {

/// A message in the second message popup, in place of the popup in front.
void ShowSecondMessage(const QString& title, const QString& message);
/// The end of a purchase or a change: all popups go, and a toast says so.
void CloseAllAndShowMessage(const QString& message);

}  // namespace Trovenna
