/*
 * Declares the panel that presents one guild and the signal that brings it a new level name. Its
 * owner calls Init for each record to show, and may do so again with another guild. The signal
 * touches the level text alone; member, horse and experience figures wait for the next Init.
 */
#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// The player's guild has reached this level.
struct UpgradeGuildSuccessfullyAsignal : Signal<QString> {};

/// Who a guild is: its logo, name, master, size and description.
class GuildInformationElement : public Control {
public:
    GuildInformationElement(Component* owner, const QString& name);

    Image imgAvatar{this, "imgAvatar"};
    Text txtName{this, "txtName"};
    Text _textGuildLevel{this, "_textGuildLevel"};
    Text txtFoundIn{this, "txtFoundIn"};
    Text txtGuildMaster{this, "txtGuildMaster"};
    Button _btnShowGuildMasterInfo{this, "_btnShowGuildMasterInfo"};
    Text txtMember{this, "txtMember"};
    Text txtHorse{this, "txtHorse"};
    Text txtExp{this, "txtExp"};
    Image barExp{this, "barExp"};
    ScrollView scrollRect{this, "scrollRect"};
    Text txtDescription{this, "txtDescription"};

    void Init(const GuildRecord& record);
    void SetTextGuildLevel(const QString& levelName);

private:
    // Stays 0 until Init has run; the master button passes it on as it is.
    int mGuildMasterId = 0;
};

}  // namespace Trovenna
