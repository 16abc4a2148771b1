#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// The player chose a page of a list.
struct OnBtnPageClickSignal : Signal<int> {};

/// One button of a page bar: a page's number, or "..." for a gap.
class RaceListPagging : public Control {
public:
    RaceListPagging(Control* bar, const QString& name) : Control(bar, name) {
        m_pgBtn.clicked.AddListener(this, [this] { Choose(); });
    }

    Button m_pgBtn{this, "m_pgBtn"};
    Text m_txtPage{this, "m_txtPage"};
    Control m_objCurrent{this, "m_objCurrent", Optional};  ///< shown for the page that the list shows
    int index = 0;

    bool IsGap() const { return m_txtPage.GetText() == "..."; }
    void SetPaggingInteractable(bool interactable) { m_pgBtn.SetInteractable(interactable); }

private:
    void Choose() {
        if (IsGap()) return;
        index = m_txtPage.GetText().toInt();
        Signals::Get<OnBtnPageClickSignal>().Dispatch(index);
    }
};

}  // namespace Trovenna
