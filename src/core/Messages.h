#pragma once

#include <QByteArray>
#include <QString>

#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// Opens the message popup in place of the popup that is open, if any. `onOK` runs after the player pressed
/// OK.
void ShowMessage(const QString& title, const QString& message, Callback<> onOK = {});

/// What the server says about a refused request. A body that says nothing gives a general text.
QString ServerMessage(const QByteArray& body);

/// Tells that the game is closed for maintenance. OK quits it.
void ShowMaintenanceNotice();

/// Shows one line for a few seconds.
void ShowToast(const QString& content);

/// Closes the busy popup where it is the one in front, and no other.
void CloseBusyPopup();

}  // namespace Trovenna
