#pragma once

#include "api/WebRequestManager.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "guild/form/GuildLogoPicker.h"
#include "kit/WholeAmountField.h"
#include "ui/widgets/TextHyperLink.h"

namespace Trovenna {

/// What a guild says about itself, for founding one and for editing it. It checks the input as it is typed.
class GuildForm : public Control {
public:
    template <class Parent>
    GuildForm(Parent* parent, const QString& name) : Control(parent, name) {
        SetUp();
    }

    GuildLogoPicker logo{this, "logo"};
    InputField _ipfGuildName{this, "_ipfGuildName"};
    InputField _ipfGuildTag{this, "_ipfGuildTag"};
    InputField _ipfGuildDescription{this, "_ipfGuildDescription"};
    WholeAmountField _ipfTotalRace{this, "_ipfTotalRace"};
    Toggle _toggleNeedApproval{this, "_toggleNeedApproval"};
    Toggle _toggleSystemPolicy{this, "_toggleSystemPolicy"};
    TextHyperLink _tmpTextHyperLink{this, "_tmpTextHyperLink"};
    Text _txtErrorMessageInputGuild{this, "_txtErrorMessageInputGuild"};
    Text txtFeeWarning{this, "txtFeeWarning"};

    Signal<> changed;  ///< by the player

    void Reset();  ///< for a new guild
    void Init();   ///< for the player's guild
    /// The policy must be accepted anew each time the form is unlocked.
    void SetInteractable(bool interact);

    bool IsValidAllInput() const;
    bool HasEditedGuildInfo() const;
    WebRequestManager::GuildInfo Content() const;  ///< as the server keeps it

private:
    void SetUp();
    void Fill(const WebRequestManager::GuildInfo& guild);
    QString FirstError() const;
};

}  // namespace Trovenna
