/*
 * Offer fills the drop-down and m_choices in the same order, so an option's index finds its
 * movers. Offers must precede OnCreated, which already chooses entry 0.
 */
#include "devscenes/movers/MoverChoice.h"

namespace Trovenna {

void MoverChoice::Offer(const QString& name, const std::vector<Component*>& movers) {
    mover.AddOption({name});
    m_choices.push_back(movers);
    for (Component* each : movers) {
        Place& place = each->Owner().Get<Transform>()->place;
        m_starts.push_back({each, &place, place.GetPosition(), place.GetRotation()});
    }
}

void MoverChoice::OnCreated() {
    mover.changed.AddListener(this, &MoverChoice::Choose);
    mover.SetValueSilently(0);
    Choose(0);
}

void MoverChoice::Choose(int index) {
    // Goes over every mover offered, so those of the previous choice are disabled and put back
    // too.
    for (const Start& start : m_starts) {
        start.mover->SetEnabled(std::ranges::count(m_choices[index], start.mover) > 0);
        start.place->SetPosition(start.position);
        start.place->SetRotation(start.rotation);
    }
}

}  // namespace Trovenna
