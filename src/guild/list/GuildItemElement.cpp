/*
 * Fills one row of the guild list from its record. OnCreated ties the buttons without naming a
 * guild, and UpdateContent redraws the row for whichever item it is given.
 */
#include "guild/list/GuildItemElement.h"

#include "base/StringUtils.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildItemElement::OnCreated() {
    _btn.clicked.AddListener(this, [this] { Clicked(); });
    _btnShowGuildMasterInfo.clicked.AddListener(this, [this] { ShowUserInfo(m_masterId); });
}

void GuildItemElement::UpdateContent(const std::shared_ptr<JoinGuildGuildListScrollItemData>& itemData) {
    const GuildRecord& guild = *itemData->Record;
    const MasterGuildLevel& level = guild.master_guild_level;
    const bool hasRaced = guild.career.total_number_of_races > 0;

    // The handler of the master's button reads this at the tap. Were it not renewed with the item,
    // the button would open the master of the guild shown before.
    m_masterId = guild.guild_master_id;
    DownloadSpriteManager::Instance()->GetGuildAvatar(guild.avatar, Awaited(_imgGuildLogo));
    // Tag ABC and name Riders are joined as "[ABC] Riders".
    _txtGuildTagAndName.SetText(Texts::Name('[' + guild.guild_tag + "] " + guild.name));
    _txtGuildLevel.SetText(RichText::Escape(level.name));
    _txtGuildMasterName.SetText(Texts::Name(StringUtils::GetStringName(guild.guild_master)));
    _txtGuildMember.SetText(QString("%1/%2").arg(guild.total_member).arg(level.max_member));
    _txtGuildHorse.SetText(QString("%1/%2").arg(guild.total_horse).arg(level.max_horse));
    _txtGuildCareer.SetText(hasRaced ? Texts::Career(guild.career, "#FFC200") : Texts::None);
    _txtGuildWinRate.SetText(Texts::WinRates(guild.career));
}

}  // namespace Trovenna
