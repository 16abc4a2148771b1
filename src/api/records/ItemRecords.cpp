/*
 * Makes the item structs readable field by field through Boost.Describe and turns their text
 * fields into enums on request. IItemData and its three derived structs have their bases and
 * fields written out here, then appear again in the closing list with the plain structs. The texts
 * stay stored as received; each accessor converts its own at every call.
 */
#include "api/records/ItemRecords.h"

#include <boost/describe/class.hpp>

#include "engine/data/DescribeRecords.h"
#include "engine/data/EnumNames.h"

namespace Trovenna {

// The second argument names the bases and the third only the struct's own fields. A field added to
// the struct but not here stays invisible to code that walks the description.
BOOST_DESCRIBE_STRUCT(IItemData, (), (id, level, name, description, attribute, rarity_type, img, item_token))
BOOST_DESCRIBE_STRUCT(WeaponData, (IItemData),
                      (active, body_part, color, item_set_id, own_status, status, effect, model_name,
                       material_type))
BOOST_DESCRIBE_STRUCT(BoostData, (IItemData), (boost_type, effect_type, currency, price, effect))
BOOST_DESCRIBE_STRUCT(TicketRecord, (IItemData), (quantity, ticket_token, type))

RarityType IItemData::RarityType() const {
    // The enum needs its namespace here, because inside the member the bare name finds the method.
    return engine::EnumFromName<Trovenna::RarityType>(rarity_type);
}

BodyPart WeaponData::BodyPart() const {
    return engine::EnumFromName<Trovenna::BodyPart>(body_part);
}

BoostType BoostData::BoostType() const {
    return engine::EnumFromName<Trovenna::BoostType>(boost_type);
}

TicketType TicketRecord::TicketType() const {
    // Reads type, the one source field that isn't named after its enum.
    return engine::EnumFromName<Trovenna::TicketType>(type);
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(IItemData, AttributeDatas, EffectDatas, Effect, EffectData, Attribute, ItemSetEffect,
                 ItemSet, WeaponData, BoostData, TicketRecord, BoostRecord, BoostRes, BoostResponse,
                 BoostEquippedData, WeaponRes, WeaponResponse, TicketRecordData, TicketRecordResponse,
                 TicketDetailResponse, ItemEnergyMasterData, ItemEnergyMasterDataRecord, ItemMasterDataRecord,
                 ItemMasterDataResponse, ItemShopsMasterDataResponseData, ItemShopsMasterDataResponse,
                 ItemShopRecord, ItemShopResponseData, ItemShopResponse)
