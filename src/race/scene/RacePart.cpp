#include "race/scene/RacePart.h"

#include "content/UISoundManager.h"

namespace Trovenna {

void RacePart::Freeze(bool isFrozen) const {
    game.m_isFrozen = isFrozen;
    ApplyTimeScale();
}

void RacePart::SlowDown(bool isSlow) const {
    game.m_isSlow = isSlow;
    ApplyTimeScale();
}

void RacePart::ApplyTimeScale() const {
    GetScene().Clock().SetScale(game.m_isFrozen ? 0 : game.m_isSlow ? 0.1 : 1);
}

void RacePart::PlayMusic(const QString& piece, bool loop) {
    if (UISoundManager* sound = UISoundManager::Instance()) sound->PlayInGameMusic(piece, loop);
}

}  // namespace Trovenna
