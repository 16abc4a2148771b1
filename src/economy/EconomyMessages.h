#pragma once

#include <QString>

namespace Trovenna {

/// A message in the second message popup, in place of the popup in front.
void ShowSecondMessage(const QString& title, const QString& message);
/// The end of a purchase or a change: all popups go, and a toast says so.
void CloseAllAndShowMessage(const QString& message);
/// After a payment that has failed: its answer may have been lost on the way, and then the player is told
/// that their balance has changed.
void CheckBalances();

}  // namespace Trovenna
