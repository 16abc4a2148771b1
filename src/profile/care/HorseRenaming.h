#pragma once

#include "engine/objects/Callback.h"
#include "kit/Action.h"
#include "kit/Reading.h"

namespace Trovenna {

/// The way to a new name: its fee, the popup, the server's check, the payment.
class HorseRenaming : public Referable {
public:
    explicit HorseRenaming(Callback<> renamed);

    void OnEditHorseName(int horseId, const QString& name);
    void Drop() { m_feeReading.Drop(); }  ///< no popup opens any more

private:
    void ValidateName(int horseId, const QString& fee);
    void ChangeHorseName(int horseId, const QString& name, const QString& fee);

    Callback<> m_renamed;
    QString valueToChange;
    Reading m_feeReading{this, Reading::Here};
    Action m_validation{this};
    Action m_change{this};
};

}  // namespace Trovenna
