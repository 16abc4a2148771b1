/*
 * Declares the row's controls and the one value it keeps between updates, the guild master's id.
 */
#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/widgets/lists/GuildLists.h"

namespace Trovenna {

/// A guild in the list of all guilds.
class GuildItemElement : public Cell<JoinGuildGuildListScrollItemData> {
public:
    // A tap here is passed on as the cell's own Clicked, while the master's button has a handler
    // of its own.
    Button _btn{this, "_btn"};
    Image _imgGuildLogo{this, "_imgGuildLogo"};
    Text _txtGuildTagAndName{this, "_txtGuildTagAndName"};
    Text _txtGuildLevel{this, "_txtGuildLevel"};
    Text _txtGuildMasterName{this, "_txtGuildMasterName"};
    Button _btnShowGuildMasterInfo{this, "_btnShowGuildMasterInfo"};
    Text _txtGuildMember{this, "_txtGuildMember"};
    Text _txtGuildHorse{this, "_txtGuildHorse"};
    Text _txtGuildCareer{this, "_txtGuildCareer"};
    Text _txtGuildWinRate{this, "_txtGuildWinRate"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<JoinGuildGuildListScrollItemData>& itemData) override;

private:
    // Zero until the first UpdateContent. The item itself is not stored here, so whatever a later
    // tap needs must be copied out of it.
    int m_masterId = 0;
};

}  // namespace Trovenna
