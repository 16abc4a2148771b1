#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// One reward of a race, as a row: of a jackpot, a new record or a guild race.
class RewardInfoElement : public Component {
public:
    Image _imgRewardIcon{this, "_imgRewardIcon"};
    Image _imgRarityIcon{this, "_imgRarityIcon"};
    Text _textRewardName{this, "_textRewardName"};
    Text _textAmountOfRewards{this, "_textAmountOfRewards"};

    /// The picture is `spriteIcon` or, without one, what `iconUrl` brings. What is empty is hidden.
    void Setup(const Sprite& spriteIcon, const QString& iconUrl, const QString& rewardName,
               const QString& rarity, const QString& amountOfRewards);
};

using JackpotRewardInfoElement = RewardInfoElement;
using NewRecordRewardInfoElement = RewardInfoElement;
using GuildRaceRewardInfoElement = RewardInfoElement;

}  // namespace Trovenna
