/*
 * Takes a screen through showing and hiding, with or without a motion. Show sets the record and
 * fills the controls before it starts the way in, Hide starts the way out, and both finish in
 * EndTransition. Hooks may call Show or Hide again in the middle, so m_turn marks the latest call
 * and older ones give up.
 */
#include "ui/frame/IUIScreenController.h"

#include <QScopedValueRollback>
#include <boost/core/demangle.hpp>

#include "engine/Log.h"

namespace Trovenna {

namespace {

/// The screen that fills its controls now. Until it has, one that comes back while it leaves counts as
/// leaving.
const IUIScreenController* s_filled = nullptr;

QString TypeName(const IScreenProperties& props) {
    return QString::fromStdString(boost::core::demangle(typeid(props).name())).section("::", -1);
}

}  // namespace

bool IUIScreenController::Accepts(const std::shared_ptr<IScreenProperties>& props) const {
    if (!props || IsOwnKind(*props)) return true;
    Log::Error("Properties passed have wrong type! (" + TypeName(*props) + " instead of " +
               TypeName(Record()) + ")");
    return false;
}

void IUIScreenController::Show(const std::shared_ptr<IScreenProperties>& props) {
    if (!Accepts(props)) return;
    const int turn = ++m_turn;
    if (props) SetProperties(props);
    HierarchyFixOnShow();
    {
        const QScopedValueRollback<const IUIScreenController*> filling(s_filled, this);
        OnPropertiesSet();
    }
    if (turn != m_turn) return;  // it was closed in there

    // Read before m_leaving is cleared: a screen called back on its way out counts as closed and
    // runs its way in again.
    const bool isShown = IsOpen();
    m_leaving = false;
    if (isShown)
        EndTransition(true);
    else
        Run(animIn.Get(), true);
}

void IUIScreenController::Hide(bool animate) {
    // A screen called back while leaving still has m_leaving set as it fills its controls; the
    // s_filled test lets it close itself there.
    if (m_hiding || (m_leaving && animate && s_filled != this)) return;
    const QScopedValueRollback hiding(m_hiding, true);
    ++m_turn;
    m_leaving = true;
    Run(animate && Owner().IsActive() ? animOut.Get() : nullptr, false);
    WhileHiding();
}

void IUIScreenController::Run(ATransitionComponent* transition, bool visible) {
    const int turn = m_turn;
    // Finishing an old motion runs its callback, which finds its turn outdated, say 5 against an
    // m_turn of 6, and ends nothing.
    if (animIn) animIn->Finish();
    if (animOut) animOut->Finish();
    // With a way out to play, the object stays active until EndTransition switches it off.
    if (visible || !transition) Owner().SetActive(visible);
    if (turn != m_turn) return;
    if (!transition) return EndTransition(visible);
    const auto end = [=, this] {
        if (turn == m_turn) EndTransition(visible);
    };
    transition->Animate(Owner(), Guard(this, end));
}

void IUIScreenController::EndTransition(bool visible) {
    m_visible = visible;
    if (!visible) {
        m_leaving = false;
        Owner().SetActive(false);
    }
    (visible ? InTransitionFinished : OutTransitionFinished).Dispatch(this);
}

void IUIScreenController::OnDestroyed() {
    ScreenDestroyed.Dispatch(this);
    RemoveListeners();
}

}  // namespace Trovenna
