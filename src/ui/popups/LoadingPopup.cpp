#include "ui/popups/LoadingPopup.h"

#include <cmath>

namespace Trovenna {

namespace {
constexpr double DegreesPerSecond = 90;
}

struct LoadingPopup::Held {
    explicit Held(LoadingPopup& popup) : popup(&popup), showing(popup.m_showing) {}
    ~Held() {
        if (popup && popup->m_showing == showing) popup->UI_Close();
    }
    Ref<LoadingPopup> popup;
    int showing;
};

std::shared_ptr<void> LoadingPopup::Hold() {
    std::shared_ptr<Held> hold = m_hold.lock();
    if (!hold) m_hold = hold = std::make_shared<Held>(*this);
    return hold;
}

void LoadingPopup::WhileHiding() {
    // Where it is closed with all other popups, those who still hold it have no say in its next showing.
    ++m_showing;
    m_hold.reset();
}

void LoadingPopup::OnUpdate() {
    loadingIcon.SetRotation(std::fmod(loadingIcon.Rotation() + DegreesPerSecond * Clock().Delta(), 360));
}

}  // namespace Trovenna
