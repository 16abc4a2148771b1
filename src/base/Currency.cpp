/*
 * Translates between the server's currency codes and the names players read, by taking off or
 * adding the ending "_NEW".
 */
#include "base/Currency.h"

namespace Trovenna {

const QStringList& Currency::Codes() {
    // The position in this list is the sprite number that GetIconCurrency writes, so reordering it
    // changes the icons.
    static const QStringList codes{"ORVA_NEW", "TALIN_NEW", "ZOMI", "SEKO", "ORVA", "TALIN"};
    return codes;
}

QString Currency::Name(const QString& code) {
    return code.endsWith("_NEW") ? code.chopped(4) : code;
}

// Only a name whose "_NEW" form is listed gets the ending: "TALIN" becomes "TALIN_NEW", while
// "ZOMI" stays as it is.
QString Currency::Code(const QString& name) {
    return Codes().contains(name + "_NEW") ? name + "_NEW" : name;
}

}  // namespace Trovenna
