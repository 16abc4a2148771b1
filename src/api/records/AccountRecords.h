#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"

// Sign-in, the player, balances, prepared transactions, and the lists of asset bundles.
namespace Trovenna {

// Sign-in and start-up

/// Who is signed in. The tokens are secrets: they never go into a log.
struct SigninInfo {
    int user_id = 0;
    QString access_token;
    QString refresh_token;
    qint64 expired_at = 0;
};

struct SignInResponse {
    int code = 0;
    SigninInfo data;
};

/// The text that the wallet signs.
struct RandomMessageData {
    QString message;
};

struct RandomMessageResponse {
    int code = 0;
    RandomMessageData data;
};

struct VersionCheckData {
    QString url;  // the store page
    QString current_version;
    bool has_new_version = false;
};

struct VersionResponse {
    int code = 0;
    VersionCheckData data;
};

/// What is closed for maintenance.
struct Maintenance {
    bool webAllPage = false;
    bool webExchange = false;
    bool mobile = false;
    bool system = false;
};

/// A maintenance notice, and the wallets of those who may play on.
struct MaintenanceDtoRes {
    QList<QString> publicAddresses;
    Maintenance maintenance;
};

// The player

struct UserInfomation {
    int id = 0;
    QString name;
    QString public_address;  // the wallet's address
    int win_count = 0;
    int lose_count = 0;
    int first_count = 0;
    int second_count = 0;
    int third_count = 0;
    QString avatar;
    QString description;
    float win_rate = 0;
    int total_race = 0;
    int total_horse = 0;
    QString email;
    QString vrx_id;
    bool first_web_login = false;
    QString guild_tag;
    int guild_id = 0;
    QString role_in_guild;  // see GuildRole()
    UnixSeconds joining_date;

    Trovenna::GuildRole GuildRole() const;
};

struct UserInfomationResponse {
    int code = 0;
    UserInfomation data;
};

// Balances

/// An amount in a currency such as ORVA_NEW.
struct ResourcesData {
    double amount = 0;
    QString item_type;
};

/// A transaction that the server prepared and signed for the wallet. The wallet gets the answer's own text,
/// where large amounts are exact.
struct TransactionData {
    int amount = 0;
    int block_expired = 0;
    QString blockchain_amount;
    QString nonce;
    QString owner;
    QString r;
    QString s;
    QString token;
    QString transporter_address;
    int v = 0;
    int gas_price = 0;
    int in_game_id = 0;
};

struct ResourceResponseData {
    int code = 0;
    QList<ResourcesData> items;
    QList<TransactionData> pending_transactions;
};

struct ResourceResponse {
    int code = 0;
    ResourceResponseData data;
};

struct UserTokenData {
    double amount = 0;
    QString token_type;
};

struct TokensResponse {
    QList<UserTokenData> tokens;
};

struct UserTokensResponse {
    int code = 0;
    TokensResponse data;
};

// Transactions

struct TransactionRespone {
    int code = 0;
    TransactionData data;
};

/// SUCCESS and EXPIRED are final; anything else means that the transaction is still pending.
struct CheckNonceData {
    QString status;
};

struct CheckNonceResponse {
    int code = 0;
    CheckNonceData data;
};

// Asset bundles

struct AssetBundleRes {
    QString file_name;
    QString url;
    int version = 0;
};

struct GetAssetBundleResponse {
    int code = 0;
    QList<AssetBundleRes> data;
};

struct AssetBundleVersion {
    QString file_name;
    int version = 0;
};

}  // namespace Trovenna
