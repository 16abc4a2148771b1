#pragma once

#include <list>

#include "kit/deeds/Truth.h"

namespace Trovenna {

/// Asks the server for the balances and a truth until it has told both, unnoticed by the player. Where it
/// breaks down over a question for a minute, the balances are enough.
class Inquiry : public Referable {
public:
    /// With `isAnnounced` the player is told where the balances have changed. `known` runs once, and may let
    /// go of the inquiry.
    Inquiry(Component& owner, const Truth& truth, bool isAnnounced, const Callback<>& known);

    /// As LastingReading::TryNow, for all that isn't known yet.
    void TryNow(const Callback<bool>& tried);
    void AskAnew();  ///< as LastingReading::AskAnew

private:
    void Ask(const Truth& truth);
    void OnKnown();

    Component& m_owner;
    Callback<> m_known;
    std::list<LastingReading> m_readings;
    int m_open = 1;  ///< questions without an answer, and the balances
};

}  // namespace Trovenna
