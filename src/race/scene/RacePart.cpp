/*
 * Lets the parts of a race change the scene's time, read the clock and play music. The reasons to
 * slow or stop time are flags on the shared controller, and ApplyTimeScale works the scale out
 * anew from all three, so their calls may overlap in any order.
 */
#include "race/scene/RacePart.h"

#include "content/UISoundManager.h"
#include "core/GameServerTime.h"

namespace Trovenna {

void RacePart::Freeze(bool isFrozen) const {
    game.m_isFrozen = isFrozen;
    ApplyTimeScale();
}

void RacePart::Hold(bool isHeld) const {
    if (std::exchange(game.m_isHeld, isHeld) != isHeld) ApplyTimeScale();
}

void RacePart::SlowDown(bool isSlow) const {
    game.m_isSlow = isSlow;
    ApplyTimeScale();
}

void RacePart::ApplyTimeScale() const {
    // Standing still wins over slow motion: a race that is both held and slow has scale 0, and
    // goes on at 0.1 once the hold ends.
    GetScene().Clock().SetScale(game.m_isFrozen || game.m_isHeld ? 0 : game.m_isSlow ? 0.1 : 1);
}

qint64 RacePart::ServerNow() {
    const GameServerTime* clock = GameServerTime::Instance();
    return clock ? clock->Milliseconds() : Device().time->UnixMilliseconds();
}

void RacePart::PlayMusic(const QString& piece, bool loop) {
    if (UISoundManager* sound = UISoundManager::Instance()) sound->PlayInGameMusic(piece, loop);
}

}  // namespace Trovenna
