#include "ui/popups/LoadingPopup.h"

#include <cmath>

namespace Trovenna {

namespace {
constexpr double DegreesPerSecond = 90;
}

void LoadingPopup::OnUpdate() {
    loadingIcon.SetRotation(std::fmod(loadingIcon.Rotation() + DegreesPerSecond * Clock().Delta(), 360));
}

}  // namespace Trovenna
