/*
 * Joins the guild form to a fee text and a create button, and holds the pending work that founding
 * a guild can leave behind.
 */
#pragma once

#include "guild/form/GuildForm.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct CreateGuildWindowProperties : WindowProperties {};

/// Founds a guild, for a fee.
class CreateGuildWindow : public AWindowController<CreateGuildWindowProperties> {
public:
    Button _btnBack{this, "_btnBack"};
    GuildForm form{this, "form"};
    Text _txtCreateGuildFee{this, "_txtCreateGuildFee"};
    Button _btnCreate{this, "_btnCreate"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // Only the membership reading ends when the window hides; the sending of a picture is not
    // dropped here.
    void WhileHiding() override { m_membership.Drop(); }

private:
    void Create();
    void OnFounded(int guildId);

    Reading m_membership{this};
    Action m_sendPicture{this};
};

}  // namespace Trovenna
