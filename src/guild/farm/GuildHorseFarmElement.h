#pragma once

#include "api/records/GuildRecords.h"
#include "kit/horse/HorseCard.h"
#include "ui/widgets/lists/GuildLists.h"

namespace Trovenna {

/// A horse in a guild's farm or on its blacklist. A tap opens it. Its looks are a GuildHorseRow.
class GuildHorseFarmElement : public Cell<GuildItemData> {
public:
    static constexpr ListLayout Layout{.cellSize = 250, .spacing = 16, .columns = 2};

    static std::shared_ptr<GuildItemData> ItemFor(const GuildFarmMyHorseRecord& record);
    static std::shared_ptr<GuildItemData> ItemFor(const GuildHorseBlacklistRecord& banned);

    static bool IsSame(const GuildItemData& before, const GuildItemData& now) {
        return before.HorseRecord->horse.id == now.HorseRecord->horse.id;
    }

    HorseCard card{this, "card"};
    Image imgStatus{this, "imgStatus"};
    Text txtGuildName{this, "txtGuildName"};
    Text txtRenter{this, "txtRenter"};
    Button m_btnShowUserInfo{this, "m_btnShowUserInfo"};  ///< the renter's
    Button btnCancel{this, "btnCancel"};                  ///< takes it off the blacklist

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildItemData>& item) override;
    void Init(const GuildFarmMyHorseRecord& record);

private:
    void OnButtonClicked();
    void OnClickCancel();

    GuildFarmMyHorseRecord _recordCached;
    bool _isGuildHorse = true;  ///< off: it is on the blacklist
};

}  // namespace Trovenna
