#pragma once

#include <QHash>

#include "engine/objects/Component.h"
#include "guildvault/RewardKinds.h"
#include "kit/Reading.h"

namespace Trovenna {

/// What may go into a reward template. Each list is asked for once, and kept as long as the game runs.
class RewardOptions : public Component {
public:
    using Options = std::vector<DropDown::Option>;
    using Got = std::function<void(const Options&)>;

    static RewardOptions& Instance();

    // `got` runs at once where the list is known, and not at all after a failure or for an empty one.
    void Collections(GuildVaultItemType type, Reading& reading, const Got& got);
    void ItemNames(const QString& collection, Reading& reading, const Got& got);
    void Rarities(const QString& itemName, Reading& reading, const Got& got);

private:
    QHash<GuildVaultItemType, Options> mDicOptions_DropdownCollection;
    QHash<QString, Options> mDicOptions_DropdownItemName;
    QHash<QString, Options> mDicOptions_DropdownRarity;
};

}  // namespace Trovenna
