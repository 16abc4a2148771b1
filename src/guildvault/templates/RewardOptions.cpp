/*
 * Supplies the dropdown options for collections, item names and rarities, and remembers them so
 * that each list need not be fetched again. A known list is handed to got at once, before the
 * method returns; otherwise got is called when the answer arrives. An answer without usable names
 * is neither stored nor handed on, so the dropdown stays empty and the next call asks again.
 */
#include "guildvault/templates/RewardOptions.h"

#include "api/DownloadSpriteManager.h"
#include "api/GuildApiHelper.h"
#include "api/records/ItemRecords.h"
#include "api/records/RewardPackageRecords.h"
#include "base/Currency.h"
#include "core/GameApp.h"

namespace Trovenna {

// The one instance is attached to the application's object and made on first use, so all rows of
// the editor share its lists.
RewardOptions& RewardOptions::Instance() {
    Object& application = GameApp::Instance()->Owner();
    RewardOptions* known = application.Get<RewardOptions>();
    return known ? *known : application.Add<RewardOptions>();
}

void RewardOptions::Collections(GuildVaultItemType type, Reading& reading, const Got& got) {
    if (mDicOptions_DropdownCollection.contains(type)) return got(mDicOptions_DropdownCollection.value(type));
    // Captured by value, since got and type must outlast this call; the answer may come after it
    // has returned.
    const auto take = [=, this](const QStringList& names) {
        Options options;
        // A coin is listed by its name, but its picture is looked up by the code that the server
        // sent.
        for (const QString& name : names)
            if (!name.isEmpty())
                options.push_back(
                    {type == GuildVaultItemType::COIN ? Currency::Name(name) : name, RewardSprite(name)});
        if (options.empty()) return;
        mDicOptions_DropdownCollection[type] = options;
        got(options);
    };
    GuildApiHelper::GetRewardSettingCollection(EnumName(type), reading.Into(Reading::Quiet, take));
}

void RewardOptions::ItemNames(const QString& collection, Reading& reading, const Got& got) {
    if (mDicOptions_DropdownItemName.contains(collection))
        return got(mDicOptions_DropdownItemName.value(collection));
    const auto take = [=, this](const QStringList& names) {
        Options options;
        for (const QString& name : names)
            if (!name.isEmpty())
                options.push_back(
                    {name, DownloadSpriteManager::Instance()->GetCollectionAvatarSprite(collection, name)});
        if (options.empty()) return;
        // Pictures that are missing now may be there the next time.
        if (std::ranges::all_of(options, [](const DropDown::Option& option) { return bool(option.picture); }))
            mDicOptions_DropdownItemName[collection] = options;
        // Handed on even when pictures are missing; the list is then fetched again next time.
        got(options);
    };
    GuildApiHelper::GetRewardSettingItemName(collection, reading.Into(Reading::Quiet, take));
}

void RewardOptions::Rarities(const QString& itemName, Reading& reading, const Got& got) {
    if (mDicOptions_DropdownRarity.contains(itemName)) return got(mDicOptions_DropdownRarity.value(itemName));
    const auto take = [=, this](const QList<RewardSettingRarityTypeInfo>& rarities) {
        Options options;
        // The text stays the server's code; the detour through RarityType serves the picture.
        for (const RewardSettingRarityTypeInfo& rarity : rarities)
            if (!rarity.code.isEmpty())
                options.push_back(
                    {rarity.code, RaritySprite(EnumName(EnumFromName<RarityType>(rarity.code)))});
        if (options.empty()) return;
        mDicOptions_DropdownRarity[itemName] = options;
        got(options);
    };
    GuildApiHelper::GetRewardSettingRarityType(itemName, reading.Into(Reading::Quiet, take));
}

}  // namespace Trovenna
