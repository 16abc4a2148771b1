#pragma once

#include <QByteArray>
#include <QString>
#include <functional>

namespace Trovenna {

/// Opens the message popup in place of the popup that is open, if any. `onOK` runs after the player pressed
/// OK; bind it to its owner with Guard when it uses a screen.
void ShowMessage(const QString& title, const QString& message, std::function<void()> onOK = {});

/// What the server says about a refused request. A body that says nothing gives a general text.
QString ServerMessage(const QByteArray& body);

/// Tells that the game is closed for maintenance. OK quits it.
void ShowMaintenanceNotice();

/// Shows one line for a few seconds.
void ShowToast(const QString& content);

/// Closes the busy popup where it is the one in front, and no other.
void CloseBusyPopup();

}  // namespace Trovenna
