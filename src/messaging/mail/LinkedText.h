#pragma once

#include <QHash>
#include <QString>

namespace Trovenna {

/// A mail's text with its web addresses as links. A link's id is a key of `addresses`, never an address.
struct LinkedText {
    LinkedText() = default;
    explicit LinkedText(const QString& mail);

    QString text;
    QHash<QString, QString> addresses;  ///< "0", "1" ... in the order of their first appearance
};

}  // namespace Trovenna
