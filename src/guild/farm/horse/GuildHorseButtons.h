#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"

namespace Trovenna {

using namespace engine;

/// What the player is to a horse in a guild's farm.
struct GuildHorseViewer {
    static GuildHorseViewer Of(const GuildHorseDetailData& detail);

    bool Manages() const { return role == GuildRole::MASTER || role == GuildRole::MANAGER; }

    std::optional<GuildRole> role;  ///< in the horse's guild; none while the player's own guild isn't known
    bool isOwner = false;
    bool isRenter = false;
};

/// What can be done with a horse in a guild's farm. Its looks are a GuildHorseButtonRow.
class GuildHorseButtons : public Control {
public:
    using Control::Control;

    Button _btnWithDrawFromGuild{this, "_btnWithDrawFromGuild"};
    Button _btnWithDrawToWallet{this, "_btnWithDrawToWallet"};
    Button _btnLendingSetting{this, "_btnLendingSetting"};
    Button _btnBorrow{this, "_btnBorrow"};
    Button _btnCancelLending{this, "_btnCancelLending"};
    Button _btnCancelRenting{this, "_btnCancelRenting"};
    Button btnSendBlacklist{this, "btnSendBlacklist"};
    Button btnRemoveFromGuild{this, "btnRemoveFromGuild"};

    /// Shows those that this viewer may press, and hides the others.
    void InitButton(const QString& lendingStatus, const GuildHorseViewer& viewer);
};

}  // namespace Trovenna
