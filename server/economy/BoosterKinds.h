#pragma once

#include <QList>
#include <QString>

#include "api/records/ItemRecords.h"

namespace server {

/// One article of the booster shop. Its id is also that of its listing.
struct BoosterKind {
    int id = 0;
    QString name;
    QString picture;  // in assets/pictures/items
    Trovenna::BoostType type{};
    QString effect;  // a stat or an ability; of an energy booster, its RecoverType
    int grade = 1;   // 1 to 5, from common to mythic
    double price = 0;
    QString currency;

    static const QList<BoosterKind>& All();
    static const BoosterKind* Find(int id);
    /// Of what is in a bag, on a horse or in a vault. Another version of the server may have put it there, so
    /// there can be one that does nothing.
    static const BoosterKind& Of(int savedId);

    bool IsEnergy() const { return type == Trovenna::BoostType::ENERGY; }
    /// A doping goes into the slot of its own name; one for a stat also into the extra slot.
    bool Fits(const QString& slot) const {
        return !IsEnergy() && (effect == slot || (slot == "PLUS" && type == Trovenna::BoostType::STATS));
    }
};

/// "COMMON" for grade 1, up to "MYTHIC" for grade 5.
QString RarityOf(int grade);

}  // namespace server
