#pragma once

#include <QByteArray>
#include <QString>

namespace Trovenna {

class Notifications;

/// Turns a message from the server into what the game acts on: a signal for the screens, a notice for the
/// banner, or maintenance. A message that doesn't fit its topic does nothing.
void RouteMessage(const QString& topic, const QByteArray& body, Notifications& notifications);

}  // namespace Trovenna
