/*
 * Plain data for lending, from a page of offers to one loan in detail, the shared prizes and the
 * transactions. Each answer wraps its payload in data beside a code, and lists come in pages. The
 * horse, item and owner types are shared with the other records, so a change to those reaches
 * these answers too.
 */
#pragma once

#include <QList>
#include <QString>

#include "api/records/AccountRecords.h"
#include "api/records/CommonRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/ItemRecords.h"

// Lending horses: the market, the player's own offers and loans, and how the prizes are shared.
namespace Trovenna {

/// The fee for renting a horse for so many days.
struct PriceConfig {
    int day = 0;
    int value = 0;
};

// A flat row: the horse's fields stand beside those of the loan, where LendingDetailData keeps the
// two apart.
struct LendingRecord {
    QString avatar;
    QString board_image_url;
    QString horse_gender;
    // Not interchangeable with lending_id or token_id, though all three are plain ints.
    int horse_id = 0;
    QString horse_name;
    bool is_new_record = false;
    bool is_owner = false;
    int lending_id = 0;
    QString lending_status;
    QString lending_type;
    int owner_id = 0;
    QString racing_class;
    QString sub_avatar;
    int token_id = 0;
    int rent_days = 0;
    int rent_fee = 0;
    // Holds any number of day and fee pairs, while rent_days and rent_fee above hold a single one.
    QList<PriceConfig> price_configs;
    bool equipped_boost_item = false;
    Msp msp_details;
    Career career;
    QString run_type;
    QString run_type_code;
    QString hair_color;
    QString tail_color;
    HorseBloodLine blood_line;
    QString characteristic;
    QList<WeaponData> weapon_items_equipped;
    QString region;
};

struct LendingData {
    QList<LendingRecord> records;
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
};

struct LendingResponse {
    int code = 0;
    LendingData data;
};

// The loan without its horse, which comes beside it in LendingDetailData.
struct LendingInfo {
    UnixSeconds end_date;
    int first_count = 0;
    bool is_owner = false;
    QString lending_status;
    QString lending_type;
    int lose_count = 0;
    Owner owner;
    QList<PriceConfig> price_configs;
    // A list for each side, so either may hold several entries or none.
    QList<ResourcesData> prize_for_owner;
    QList<ResourcesData> prize_for_renter;
    QList<ResourcesData> revenue;
    int rent_days = 0;
    int rent_fee = 0;
    Owner renter;
    Owner target_user;  // for whom the offer is reserved
    int second_count = 0;
    UnixSeconds start_date;
    int win_count = 0;
    Career career;
};

struct LendingDetailData {
    HorseDetailData horse;
    LendingInfo lending_info;
};

struct LendingDetailResponse {
    int code = 0;
    LendingDetailData data;
};

// Shared prizes

struct ProfitRecord {
    // The renter is spread over an id, a name and a guild tag here, not held as an Owner as in
    // LendingInfo.
    QString avatar;
    UnixSeconds end_date;
    int horse_id = 0;
    QString horse_name;
    int lending_id = 0;
    QString lending_type;
    QList<ResourcesData> prize_for_owner;
    QList<ResourcesData> prize_for_renter;
    int rent_days = 0;
    int rent_fee = 0;
    int renter_id = 0;
    QString renter_name;
    QString renter_guild_tag;
    // Needs parsing before it can be compared with end_date or subtracted from it.
    QString start_date;  // a text, unlike the end
    QString sub_avatar;
    int token_id = 0;
    // Gives the unit of rent_fee; LendingRecord and LendingInfo carry the fee without one.
    QString rent_fee_currency;
    bool vip_pass = false;
};

struct LendingProfitData {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<ProfitRecord> records;
};

struct LendingProfitRespone {
    int code = 0;
    LendingProfitData data;
};

// Transactions

struct LendingTransactionData {
    int block_expired = 0;
    int gas_price = 0;
    QString horse_farm_address;
    // Kept as text, so the range of int doesn't limit it.
    QString nonce;
    // A text here, whereas LendingInfo has an Owner under the same name.
    QString owner;
    QString r;
    QString s;
    QString transporter_address;
    int v = 0;
};

struct LendingTransactionResponse {
    int code = 0;
    LendingTransactionData data;
};

/// Moves horses into a farm or out of it.
struct SpecialRaceTransactionData {
    int block_expired = 0;
    int gas_price = 0;
    QString horse_farm_address;
    QString nonce;
    QString owner;
    QString r;
    QString s;
    // The one field that LendingTransactionData lacks: a single transaction can name several
    // horses.
    QList<int> token_ids;
    QString transporter_address;
    int v = 0;
};

struct SpecialRaceTransactionResponse {
    int code = 0;
    SpecialRaceTransactionData data;
};

}  // namespace Trovenna
