#pragma once

#include "guild/form/GuildForm.h"
#include "guild/settings/GuildSetting.h"

namespace Trovenna {

/// The guild's name, logo, description and terms of joining.
class GuildSettingInformation : public GuildSetting {
public:
    GuildSettingInformation(Component* owner, const QString& name);

    GuildForm form{this, "form"};

    void Init() override;

private:
    void OnClickSave() override;
    void SetInteractable(bool interact) override { form.SetInteractable(interact); }
    void OnSaved(const WebRequestManager::GuildInfo& saved);
};

}  // namespace Trovenna
