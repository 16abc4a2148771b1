#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"

// Armour, skins, boosters and tickets, and the shop that sells them.
namespace Trovenna {

/// The order isn't that of value.
enum class RarityType { COMMON, EPIC, RARE, LEGENDARY, MYTHIC, NONE };
enum class BodyPart { HEAD, BODY, LEG, SKIN };
enum class BoostType { STATS, ABILITY, ENERGY, DOPING };
enum class BoostSlotType {
    MUSCLE,
    SPEED,
    STAMINA,
    AGILITY,
    IQ,
    SPIRIT,
    RANDOM,
    PLUS,
    TURF,
    DIRT,
    SHORT,
    MEDIUM,
    LONG
};
enum class TicketType { GOLD, SILVER, BRONZE };
enum class RecoverType { FULL, NOT_FULL };

/// What every kind of item has.
struct IItemData {
    int id = 0;
    int level = 0;
    QString name;
    QString description;
    QString attribute;
    QString rarity_type;  // see RarityType()
    QString img;
    int item_token = 0;  // the NFT token

    Trovenna::RarityType RarityType() const;
};

// Effects

struct AttributeDatas {
    QString effect_text;
    QString effect_type;
    int quantity = 0;
};

/// The effects of an armour piece or a skin.
struct EffectDatas {
    QList<AttributeDatas> attributes;
};

struct Effect {
    QString master_effect_type;
    QString unit;
};

/// The effect of a booster.
struct EffectData {
    Effect effect;
    QString recover;  // an energy booster's RecoverType
};

struct Attribute {
    QString influence_ranging;
    QString master_effect_type;
};

struct ItemSetEffect {
    QList<Attribute> attributes;
};

/// The set that the worn pieces of a horse complete.
struct ItemSet {
    QString set_token;
    QString set_name;
    ItemSetEffect effect;
};

// Kinds of items

/// An armour piece or a skin.
struct WeaponData : IItemData {
    bool active = false;
    QString body_part;  // see BodyPart()
    QString color;
    int item_set_id = 0;
    QString own_status;
    QString status;
    EffectDatas effect;
    QString model_name;
    QString material_type;

    Trovenna::BodyPart BodyPart() const;
};

struct BoostData : IItemData {
    QString boost_type;  // see BoostType()
    QString effect_type;
    QString currency;
    double price = 0;
    EffectData effect;

    Trovenna::BoostType BoostType() const;
};

struct TicketRecord : IItemData {
    int quantity = 0;
    int ticket_token = 0;
    QString type;  // see TicketType()

    Trovenna::TicketType TicketType() const;
};

// The player's items

/// So many boosters of one kind.
struct BoostRecord {
    int amount = 0;
    BoostData boost;
    int id = 0;
};

struct BoostRes {
    int page = 0;
    int total_page = 0;
    int limit = 0;
    int total = 0;
    QList<BoostRecord> records;
};

struct BoostResponse {
    int code = 0;
    BoostRes data;
};

/// A booster that a horse carries.
struct BoostEquippedData {
    int amount = 0;
    BoostData boost;
    int id = 0;
    int position = 0;
    QString slot;  // a BoostSlotType
    Owner item_owner;
};

struct WeaponRes {
    int page = 0;
    int total_page = 0;
    int limit = 0;
    int total = 0;
    QList<WeaponData> records;
};

struct WeaponResponse {
    int code = 0;
    WeaponRes data;
};

struct TicketRecordData {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<TicketRecord> records;
};

struct TicketRecordResponse {
    int code = 0;
    TicketRecordData data;
};

struct TicketDetailResponse {
    int code = 0;
    TicketRecord data;
};

// Energy items

struct ItemEnergyMasterData {
    int id = 0;
    QString amount;
    BoostData boost;
};

/// The energy items under the names of their RecoverType.
struct ItemEnergyMasterDataRecord {
    ItemEnergyMasterData NOT_FULL;
    ItemEnergyMasterData FULL;
};

struct ItemMasterDataRecord {
    ItemEnergyMasterDataRecord energy_items;
};

struct ItemMasterDataResponse {
    int code = 0;
    ItemMasterDataRecord data;
};

// The shop

struct ItemShopsMasterDataResponseData {
    double fee_percent = 0;  // of the price
};

struct ItemShopsMasterDataResponse {
    int code = 0;
    ItemShopsMasterDataResponseData data;
};

/// One offer: a booster or an item.
struct ItemShopRecord {
    int amount = 0;
    BoostData boost;
    QString currency;
    QString distributor;
    int id = 0;
    WeaponData item;
    QString item_info;
    QString item_type;
    Owner owner;
    double price = 0;
    int total_page = 0;
    int page = 0;
};

struct ItemShopResponseData {
    int limit = 0;
    int page = 0;
    int total_page = 0;
    QList<ItemShopRecord> records;
};

struct ItemShopResponse {
    int code = 0;
    ItemShopResponseData data;
};

}  // namespace Trovenna
