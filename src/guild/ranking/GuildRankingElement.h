#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/widgets/lists/GuildLists.h"

namespace Trovenna {

/// What the rows of a guild's three rankings share: the place, a picture and a name. A tap shows the player,
/// or the horse's owner. Its looks are a GuildRankRow.
class GuildRankingElement : public Cell<GuildRankingItemData, GuildContext> {
public:
    static constexpr ListLayout Layout{.cellSize = 120, .spacing = 10};

    static bool IsSame(const GuildRankingItemData& before, const GuildRankingItemData& now) {
        return before.RankingData->id == now.RankingData->id;
    }

    Text txtPosition{this, "txtPosition"};
    Image imgBg{this, "imgBg"};
    Image imgMedal{this, "imgMedal"};
    Image imgAvatar{this, "imgAvatar"};
    Text txtName{this, "txtName"};
    Control objVipPassIcon{this, "objVipPassIcon"};
    Button m_btnShowUserInfo{this, "m_btnShowUserInfo"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildRankingItemData>& item) override {
        Init(item->Position, *item->RankingData);
    }
    virtual void Init(int position, const GuildRankingData& data);

protected:
    virtual void ShowPicture(const GuildRankingData& data);

private:
    int mUserId = 0;
};

/// A member, by their races.
class GuildTopMemberElement : public GuildRankingElement {
public:
    Text txtTotalRace{this, "txtTotalRace"};
    Text txt1st{this, "txt1st"};
    Text txt2nd{this, "txt2nd"};
    Text txt3rd{this, "txt3rd"};
    Text txtWinRate{this, "txtWinRate"};

    void Init(int position, const GuildRankingData& data) override;
};

/// A horse, by the same figures.
class GuildTopHorseElement : public GuildTopMemberElement {
public:
    Text txtOwner{this, "txtOwner"};
    Image imgGender{this, "imgGender"};
    Image imgFlag{this, "imgFlag"};
    Control objNewRecordIcon{this, "objNewRecordIcon"};

    void Init(int position, const GuildRankingData& data) override;

private:
    void ShowPicture(const GuildRankingData& data) override;
};

/// An owner, by their share of the guild's horses.
class GuildTopOwnerElement : public GuildRankingElement {
public:
    Text txtTotalHorse{this, "txtTotalHorse"};
    Text txtOwnerHorse{this, "txtOwnerHorse"};

    void Init(int position, const GuildRankingData& data) override;
};

}  // namespace Trovenna
