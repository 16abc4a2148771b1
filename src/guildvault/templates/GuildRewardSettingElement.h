#pragma once

#include "api/records/RewardPackageRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "kit/Action.h"

namespace Trovenna {

struct GuildRewardSettingData {
    int Index = 0;  ///< among all pages
    GuildRewardPackageSettingRecord RewardSettingsRecord;
    Callback<> DeleteCallback;   ///< the template is gone
    Callback<int> EditCallback;  ///< with its id
};

/// One reward template in their list. Only the master gets the buttons that change it.
class GuildRewardSettingElement : public Cell<GuildRewardSettingData> {
public:
    Text _textNo{this, "_textNo"};
    Text _textRewardCode{this, "_textRewardCode"};
    Text _textNftAmount{this, "_textNftAmount"};
    Text _textNonNftAmount{this, "_textNonNftAmount"};
    Text _textNftTicketAmount{this, "_textNftTicketAmount"};
    Text _textCointAmount{this, "_textCointAmount"};
    Button _btnEdit{this, "_btnEdit"};
    Button _btnDelete{this, "_btnDelete"};

    static bool IsSame(const GuildRewardSettingData& before, const GuildRewardSettingData& now) {
        return before.RewardSettingsRecord.id == now.RewardSettingsRecord.id;
    }

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildRewardSettingData>& itemData) override;

private:
    void OnDelete();

    std::shared_ptr<GuildRewardSettingData> m_shown;
    Action m_deletion{this, {&_btnEdit, &_btnDelete}};
};

}  // namespace Trovenna
