#pragma once

#include "api/SpriteCache.h"
#include "base/DSingleton.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// Pictures from the server, kept while there is room.
///
///     DownloadSpriteManager::Instance()->GetHorseAvatar(horse->avatar, imgAvatar.Later());
///
/// A picture that is held already is handed over at once. One that can't be loaded never is, so set a
/// stand-in first.
class DownloadSpriteManager : public DSingleton<DownloadSpriteManager> {
public:
    using Loaded = Callback<const Sprite&>;

    // By address. What is held already is returned as well.
    Sprite GetHorseAvatar(const QString& url, const Loaded& loaded) { return Get(_horseAvatar, url, loaded); }
    Sprite GetHorseSubAvatar(const QString& url, const Loaded& loaded) {
        return Get(_horseSubAvatar, url, loaded);
    }
    Sprite GetTicketAvatar(const QString& url, const Loaded& loaded) {
        return Get(_ticketAvatar, url, loaded);
    }
    /// Without an address there is no picture, and `loaded` is told so at once.
    Sprite GetUserAvatar(const QString& url, const Loaded& loaded);
    /// What is held already is only returned.
    Sprite GetRaceThumbnail(const QString& url, const Loaded& loaded);
    void GetDopingAvatar(const QString& url, const Loaded& loaded) { Get(_dopingAvatar, url, loaded); }
    void GetGuildAvatar(const QString& url, const Loaded& loaded) { Get(_guildAvatar, url, loaded); }

    // What horses wear, by the part's name.
    void GetBodySkinAvatar(const QString& avatarName, const Loaded& loaded);
    void GetGlassAvatar(const QString& avatarName, const Loaded& loaded);
    void GetShoesAvatar(const QString& avatarName, const Loaded& loaded);
    void GetArmorAvatar(const QString& avatarName, const Loaded& loaded);

    /// Loads the pictures of all items of a guild's reward collection, such as "ENERGY".
    void CachedGuildRewardAvatarSprites(const QString& rewardCollection);
    /// One of them, or none while it isn't there.
    Sprite GetCollectionAvatarSprite(const QString& collectionName, const QString& itemName) const;

private:
    Sprite Get(SpriteCache& cache, const QString& url, const Loaded& loaded);
    void GetPart(SpriteCache& cache, const QString& path, const QString& name, const Loaded& loaded);

    SpriteCache _raceThumbnail{20, 1024};
    SpriteCache _horseSubAvatar{100};
    SpriteCache _horseAvatar{100};
    SpriteCache _userAvatar{100};
    SpriteCache _dopingAvatar{100};
    SpriteCache _glassAvatar{50};
    SpriteCache _shoesAvatar{50};
    SpriteCache _armorAvatar{100};
    SpriteCache _skinAvatar{100};
    SpriteCache _guildAvatar{50};
    SpriteCache _ticketAvatar{20};
    QHash<QString, QHash<QString, Sprite>> _dicGuildRewardAvatarSprites;  ///< by collection and item
};

}  // namespace Trovenna
