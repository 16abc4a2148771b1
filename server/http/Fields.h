#pragma once

#include <QMap>
#include <QString>

namespace server {

/// The fields of a flat JSON object, each as the text that was sent: the number 0.50 gives "0.50". The game
/// sends an id that is kept as a text without quotes, and it must still be the same text. An object or a list
/// gives its JSON text. Anything that isn't an object has no fields.
QMap<QString, QString> ReadFields(const QByteArray& json);

}  // namespace server
