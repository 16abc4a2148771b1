#pragma once

#include "kit/Action.h"

namespace Trovenna {

/// Moves one horse between the player's wallet and a tournament's farm: the terms, the request, the wallet
/// and the check. OnSetInteractable tells when it begins and ends.
class SpecialRaceTransfer : public Referable {
public:
    void Add(int horseId, const Callback<>& done);
    /// From the farm of the mode that the player is in.
    void Withdraw(int horseId, const Callback<>& done);

    bool IsRunning() const { return m_action.IsRunning(); }

private:
    struct Way;
    void Confirm(const Way& way, int horseId, const Callback<>& done);

    Action m_action{this};
};

}  // namespace Trovenna
