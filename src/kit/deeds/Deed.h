#pragma once

#include "kit/deeds/Truth.h"

namespace Trovenna {

/// What is done, and to what: never by an amount. Recovering the energy of horse 12 is one deed, whatever it
/// costs; that of horse 13 is another.
struct DeedName {
    DeedName(const QString& name, int object) : key(name + ' ' + QString::number(object)) {}

    QString key;
};

/// Something that the server does for the player, as the game remembers it until it knows how that has ended.
struct Deed : DeedName {
    Deed(const QString& name, int object, Truth truth, Truth trace = {})
        : DeedName(name, object), truth(std::move(truth)), trace(std::move(trace)) {}

    /// One that changes nothing: whoever gets no answer may ask again at once. It is sent by Action's `ask`,
    /// to which no endpoint fits that costs something.
    static Deed Asking(const QString& name, int object = 0) {
        Deed deed(name, object, {});
        deed.changesNothing = true;
        return deed;
    }
    /// What it costs to have the server do it a second time. Most deeds it refuses then.
    enum Price {
        Nothing,
        Balances,  ///< the player's
        Unseen     ///< what no balance of theirs tells of
    };
    Deed CostingEachTime(Price again = Balances) const {
        Deed deed = *this;
        deed.price = again;
        return deed;
    }

    Truth truth;  ///< tells, with the balances, how things stand that the deed changes
    Truth trace;  ///< besides, after a lost answer, whether it has been done
    bool changesNothing = false;
    Price price = Nothing;
};

}  // namespace Trovenna
