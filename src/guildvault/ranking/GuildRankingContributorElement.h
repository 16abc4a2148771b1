#pragma once

#include "api/records/GuildVaultRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/List.h"
#include "hub/ranking/RankPlace.h"

namespace Trovenna {

/// One donor with all that they gave, or the player's own place. A tap shows who it is.
class GuildRankingContributorElement : public Cell<GuildVaultRankingDonationRecord> {
public:
    static bool IsSame(const GuildVaultRankingDonationRecord& before,
                       const GuildVaultRankingDonationRecord& now) {
        return before.user_id == now.user_id;
    }

    RankPlace place{this, "place"};
    Image _imgAvatar{this, "_imgAvatar"};
    Text _textName{this, "_textName"};
    Text _textAmountNft{this, "_textAmountNft"};
    Text _textAmountNftTicket{this, "_textAmountNftTicket"};
    Text _textAmountNonNft{this, "_textAmountNonNft"};
    Text _textAmountSeko{this, "_textAmountSeko"};
    Text _textAmountOrva{this, "_textAmountOrva"};
    Text _textAmountTalin{this, "_textAmountTalin"};
    Button _btnShowUserInfo{this, "_btnShowUserInfo"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildVaultRankingDonationRecord>& donor) override {
        Setup(*donor, false);
    }
    /// A record without a user is of a player who has given nothing.
    void Setup(const GuildVaultRankingDonationRecord& record, bool isMyRank);

private:
    void ShowDonor(const GuildVaultRankingDonationRecord& donor);
    void ShowPlayerWithoutPlace();

    int mContributorUserId = 0;
};

}  // namespace Trovenna
