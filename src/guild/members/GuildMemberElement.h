#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/management/GuildManagementProperties.h"
#include "ui/widgets/lists/GuildLists.h"

namespace Trovenna {

/// The row of every list of people in a guild: members, horse owners, applicants and the blacklist. A tap
/// opens the player's profile. Its looks are a GuildMemberRow.
class GuildMemberElement : public Cell<GuildItemData, GuildContext> {
public:
    static constexpr ListLayout Layout{.cellSize = 124, .spacing = 10};

    /// The item for a record in a list of the info window or, with NONE, of the management window.
    static std::shared_ptr<GuildItemData> ItemFor(const GuildMemberRecord& record, int guildId,
                                                  GuildInfoTab infoTab,
                                                  GuildManagementTab managementTab = {});

    static bool IsSame(const GuildItemData& before, const GuildItemData& now) {
        return before.MemberRecord->id == now.MemberRecord->id;
    }

    Text txtName{this, "txtName"};
    Text txtRole{this, "txtRole"};  ///< or the wallet's address, of somebody who has no role
    Text txtGuildHorse{this, "txtGuildHorse"};
    Text txtCareer{this, "txtCareer"};
    Text txtWinRate{this, "txtWinRate"};
    Text txtGuildHorseTitle{this, "txtGuildHorseTitle"};
    Image imgAvatar{this, "imgAvatar"};
    Button btnManage{this, "btnManage"};
    Button btnClick{this, "btnClick"};
    Button btnApprove{this, "btnApprove"};
    Button btnCancel{this, "btnCancel"};
    Control objVipPassIcon{this, "objVipPassIcon"};
    Button m_btnShowUserInfo{this, "m_btnShowUserInfo"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildItemData>& item) override;

private:
    const GuildMemberRecord& Member() const { return *m_item->MemberRecord; }
    bool IsGuildMember() const { return m_item->GuildInfoTab != GuildInfoTab::NONE; }
    bool IsPlayer() const;
    bool IsManageable() const;

    void ShowStanding();
    void OnClick();
    void OnClickApprove();
    void OnClickRemoveBlacklist();

    std::shared_ptr<GuildItemData> m_item;
};

}  // namespace Trovenna
