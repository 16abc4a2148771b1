#pragma once

#include <QList>
#include <QString>

// The partner's adverts: what the game server says of them, and what their page tells the game.
namespace Trovenna {

struct DailyTrackViewResponse {
    bool is_watched = false;
    bool daily_ad_enabled = false;
};

struct DailyTrackViewWrappedResponse {
    DailyTrackViewResponse data;
};

struct RewardBoosterInfo {
    QString name;
    QString img;
};

struct RewardBoosterItem {
    int quantity = 0;
    QString name;
    RewardBoosterInfo booster;

    QString DisplayName() const {
        return !booster.name.isEmpty() ? booster.name : !name.isEmpty() ? name : "Reward";
    }
    QString ImageUrl() const { return booster.img; }
};

struct RewardBoosterDataWrapper {
    QList<RewardBoosterItem> data;
};

// The page

struct SDKData {
    QString campaignId;
    QString reward;
    QString title;
    QString error;
    float currentTime = 0;
    float duration = 0;
    bool hasUser = false;  // somebody is signed in with the partner, so a reward's result follows the video
    int remainingViews = 0;
    int dailyLimit = 0;
    int adViewsToday = 0;
    bool loggedIn = false;

    /// How many adverts are left today, whatever numbers the page has sent.
    int AdsLeft() const { return qMax(0, qMax(0, dailyLimit) - qMax(0, adViewsToday)); }
};

struct SDKMessage {
    QString event;
    SDKData data;
};

}  // namespace Trovenna
