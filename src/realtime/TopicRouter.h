#pragma once

#include <QByteArray>
#include <QStringList>

#include "realtime/Topic.h"

namespace Trovenna {

class Notifications;

/// Where the server sends a topic's news. For a topic of single races the race's id comes last.
QString AddressOf(Topic topic, const QString& raceId = {});

/// What the game hears from every connection; the rest only while a screen asks for it.
QStringList AddressesOfEveryConnection();

/// Turns a message from the server into what the game acts on: a signal for the screens, a notice for the
/// banner, a step of a race that runs, or maintenance. A message that doesn't fit its topic does nothing.
void RouteMessage(const QString& address, const QByteArray& body, Notifications& notifications);

}  // namespace Trovenna
