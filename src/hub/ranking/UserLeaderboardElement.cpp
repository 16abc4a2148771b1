/*
 * Fills a row for a stable, either in the ranking or as the player's own. The place comes from the
 * index in the first case and from user_rank in the second, and dashes stand for the career when
 * there is no place.
 */
#include "hub/ranking/UserLeaderboardElement.h"

#include "base/StringUtils.h"
#include "hub/ranking/RankedCareer.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"

namespace Trovenna {

using namespace RankedCareer;

void UserLeaderboardElement::OnCreated() {
    btnInfo.clicked.AddListener(this, [this] { ShowUserInfo(m_ownerId); });
}

void UserLeaderboardElement::Init(int index, const UserLeaderBoard& stable, bool isUser) {
    constexpr int NumberSize = 80;
    // Index 4 is place 5 in the ranking; in the player's own row the index plays no part.
    const int rank = isUser ? stable.user_rank : index + 1;
    m_ownerId = stable.owner_id;
    place.Show(rank, NumberSize);
    DownloadSpriteManager::Instance()->GetUserAvatar(stable.owner_avatar, Awaited(imgOwner));
    txtName.SetText(
        Texts::Name(StringUtils::GetStringName(stable.owner_name, LongestName), stable.guild.guild_tag));
    txtCareer.SetText(rank > 0 ? Places(stable, " ") : "-- --/--/--");
    txtWinRates.SetText(rank > 0 ? WinRates(stable) : "--/--");
}

}  // namespace Trovenna
