#pragma once

#include "kit/deeds/Truth.h"

namespace Trovenna {

/// Something that the server does for the player, as the game remembers it until it knows how that has ended:
/// by its name and what it is done to, never by an amount. Recovering the energy of horse 12 is one deed,
/// whatever it costs; that of horse 13 is another.
struct Deed {
    Deed(const QString& name, int object, Truth truth = {}, Truth trace = {})
        : key(name + ' ' + QString::number(object)), truth(std::move(truth)), trace(std::move(trace)) {}

    /// One that changes nothing: whoever gets no answer may ask again at once.
    static Deed Asking(const QString& name, int object = 0) {
        Deed deed(name, object);
        deed.changesNothing = true;
        return deed;
    }

    QString key;
    Truth truth;  ///< tells, with the balances, how things stand that the deed changes
    Truth trace;  ///< besides, after a lost answer, whether it has been done
    bool changesNothing = false;
};

}  // namespace Trovenna
