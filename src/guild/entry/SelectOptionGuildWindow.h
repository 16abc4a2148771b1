#pragma once

#include "engine/controls/Button.h"
#include "kit/Reading.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Where a player without a guild begins: they join one, found one, or look after their horses.
class SelectOptionGuildWindow : public AWindowController<SelectOptionGuildWindowProperties> {
public:
    Button _btnBack{this, "_btnBack"};
    Button _btnJoinGuild{this, "_btnJoinGuild"};
    Button _btnMyHorse{this, "_btnMyHorse"};
    Button _btnCreateGuild{this, "_btnCreateGuild"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { m_membership.Drop(); }

private:
    void OnMembership(int guildId);
    void OnClickJoin();
    void OnClickCreate();

    Reading m_membership{this};
};

}  // namespace Trovenna
