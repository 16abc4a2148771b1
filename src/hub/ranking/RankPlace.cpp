/*
 * Shows a medal for places 1 to 3 and a number for later ones; without a place the text is
 * Texts::None.
 */
#include "hub/ranking/RankPlace.h"

#include "content/SpriteManager.h"
#include "kit/Texts.h"

namespace Trovenna {

void RankPlace::Show(int place, int numberSize) {
    constexpr int Medals = 3;
    const bool hasMedal = place >= 1 && place <= Medals;
    const SpriteManager& sprites = *SpriteManager::Instance();
    // Place 2 takes background 1; beyond the medals, or without a place, it is background 3.
    imgBackground.SetSprite(sprites.GetBgSpriteOfLeaderboardElement(hasMedal ? place - 1 : Medals));
    imgMedal.SetShown(hasMedal);
    imgMedal.SetSprite(sprites.GetRankSprite(place - 1));
    txtRank.SetShown(!hasMedal);
    txtRank.SetText(place > 0 ? QString("<size=%1>%2</size>TH").arg(numberSize).arg(place) : Texts::None);
}

}  // namespace Trovenna
