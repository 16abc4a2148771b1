/*
 * Looks a picture up in the cache for its kind and loads it when it isn't there. Nearly everything
 * passes through Get, which stores what arrives before it tells the caller. Parts that horses wear
 * first get their address from GetPart. Guild rewards take two steps: a request for the addresses,
 * then one picture for each, stored by collection and item.
 */
#include "api/DownloadSpriteManager.h"

#include "api/GuildApiHelper.h"
#include "api/NetworkManager.h"
#include "api/records/RewardPackageRecords.h"
#include "engine/data/Record.h"

namespace Trovenna {

// Gives the picture at once if it is held, both as the result and through `loaded`. Otherwise the
// result is empty and the picture comes through `loaded` later. Without an address nothing happens
// at all.
Sprite DownloadSpriteManager::Get(SpriteCache& cache, const QString& url, const Loaded& loaded) {
    if (url.isEmpty()) return {};
    if (const Sprite held = cache.Find(url)) {
        loaded(held);
        return held;
    }
    // The address and `loaded` are copied, because the answer can come after this call has
    // returned. The cache is a member, so a reference will do.
    const auto keep = [&cache, url, loaded](const Sprite& sprite) {
        cache.Add(url, sprite);
        loaded(sprite);
    };
    WebRequestManager::Instance()->LoadImageFromURL(url, {this, keep}, cache.LongestSide());
    return {};
}

Sprite DownloadSpriteManager::GetUserAvatar(const QString& url, const Loaded& loaded) {
    // Get stays silent on an empty address, so the caller is told here, and only once.
    if (url.isEmpty()) loaded({});
    return Get(_userAvatar, url, loaded);
}

Sprite DownloadSpriteManager::GetRaceThumbnail(const QString& url, const Loaded& loaded) {
    // Looks here first because Get would also call `loaded` for a picture that is held.
    const Sprite held = _raceThumbnail.Find(url);
    return held ? held : Get(_raceThumbnail, url, loaded);
}

void DownloadSpriteManager::GetPart(SpriteCache& cache, const QString& path, const QString& name,
                                    const Loaded& loaded) {
    // The check has to be made on the name: with the path and ".png" around it, the address would
    // never be empty, and Get would ask for it.
    if (!name.isEmpty()) Get(cache, NetworkManager::Instance()->AvatarURL() + path + name + ".png", loaded);
}

void DownloadSpriteManager::GetBodySkinAvatar(const QString& avatarName, const Loaded& loaded) {
    GetPart(_skinAvatar, AvatarEndPointConfig::Skin, avatarName, loaded);
}

void DownloadSpriteManager::GetGlassAvatar(const QString& avatarName, const Loaded& loaded) {
    GetPart(_glassAvatar, AvatarEndPointConfig::Glass, avatarName, loaded);
}

void DownloadSpriteManager::GetShoesAvatar(const QString& avatarName, const Loaded& loaded) {
    GetPart(_shoesAvatar, AvatarEndPointConfig::Shoes, avatarName, loaded);
}

void DownloadSpriteManager::GetArmorAvatar(const QString& avatarName, const Loaded& loaded) {
    GetPart(_armorAvatar, AvatarEndPointConfig::Armor, avatarName, loaded);
}

void DownloadSpriteManager::CachedGuildRewardAvatarSprites(const QString& rewardCollection) {
    const auto keep = [this, rewardCollection](bool, int code, const QByteArray& body) {
        if (code != 200) return;
        const QMap<QString, QString> addresses = ReadRecord<CollectionAvatarUrlResponse>(body).data;
        for (auto item = addresses.begin(); item != addresses.end(); ++item) {
            // Each picture arrives on its own, so each callback carries its own copy of the item's
            // name.
            const auto store = [this, rewardCollection, name = item.key()](const Sprite& sprite) {
                _dicGuildRewardAvatarSprites[rewardCollection][name] = sprite;
            };
            // These pictures share the cache of the doping pictures. The copy in the hash isn't
            // subject to that cache's room.
            GetDopingAvatar(item.value(), {this, store});
        }
    };
    GuildApiHelper::GetRewardSettingCollectionAvatarUrl(rewardCollection, {this, keep});
}

Sprite DownloadSpriteManager::GetCollectionAvatarSprite(const QString& collectionName,
                                                        const QString& itemName) const {
    // value() gives an empty entry for an unknown collection or item and adds nothing to the hash.
    return _dicGuildRewardAvatarSprites.value(collectionName).value(itemName);
}

}  // namespace Trovenna
