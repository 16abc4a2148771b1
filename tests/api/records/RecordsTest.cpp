// What the server's answers mean to the game, on texts as the server sends them.
#include <gtest/gtest.h>

#include "api/records/AccountRecords.h"
#include "api/records/GuildRecords.h"
#include "api/records/GuildVaultRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/LendingRecords.h"
#include "api/records/MailRecords.h"
#include "api/records/NewRecordRecords.h"
#include "api/records/RaceCreationRecords.h"
#include "api/records/RaceProcessRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/RewardPackageRecords.h"
#include "api/records/TournamentRecords.h"
#include "engine/data/Record.h"

using namespace Trovenna;
using engine::ReadRecord;
using engine::WriteRecord;

// Fields that the answer lacks, and a horse that is null, must leave default values that can be
// read without a check. A gate without a horse still counts as a gate, so the list has one entry
// and IsNull() tells that it is free.
TEST(Records, AnEmptyRaceHasEverythingInIt) {
    const auto race =
        ReadRecord<RaceDetailResponse>(R"({"code":200,"data":{"gates":[{"gate":"GATE_1","horse":null}]}})");
    EXPECT_EQ(race.code, 200);
    EXPECT_EQ(race.data.course.id, 0);
    EXPECT_TRUE(race.data.race_prizes.isEmpty());
    ASSERT_EQ(race.data.gates.size(), 1);
    EXPECT_TRUE(race.data.gates[0].IsNull());
    EXPECT_EQ(race.data.gates[0].horse.career.win_count, 0);
}

TEST(Records, GatesWithoutAPlacingComeLast) {
    // The server sends 0 for a horse without a placing. Sorted by the raw number it would come
    // before the winner, so RacePosition() has to turn 0 into something greater than a real place
    // such as 12.
    const auto race = ReadRecord<RaceDetailData>(R"({"gates":[{"race_position":12},{"race_position":0}]})");
    EXPECT_LT(race.gates[0].RacePosition(), race.gates[1].RacePosition());
}

// Names are compared with their case, and one that is unknown or missing falls back to a default
// instead of failing: "rare" reads as COMMON and "Manager" as GUEST.
TEST(Records, NamesOfKindsAreReadExactly) {
    EXPECT_EQ(ReadRecord<WeaponData>(R"({"rarity_type":"EPIC","body_part":"LEG"})").RarityType(),
              RarityType::EPIC);
    // The number behind RARE is fixed here too, so reordering the enumerators would fail this line
    // even though the names still match.
    EXPECT_EQ(static_cast<int>(ReadRecord<BoostData>(R"({"rarity_type":"RARE"})").RarityType()), 2);
    EXPECT_EQ(ReadRecord<BoostData>(R"({"rarity_type":"rare"})").RarityType(), RarityType::COMMON);
    EXPECT_EQ(ReadRecord<WeaponData>(R"({"body_part":"LEG"})").BodyPart(), BodyPart::LEG);
    EXPECT_EQ(ReadRecord<BoostData>(R"({"boost_type":"ENERGY"})").BoostType(), BoostType::ENERGY);
    EXPECT_EQ(ReadRecord<TicketRecord>(R"({"type":"BRONZE"})").TicketType(), TicketType::BRONZE);
    EXPECT_EQ(ReadRecord<UserInfomation>("{}").GuildRole(), GuildRole::GUEST);
    EXPECT_EQ(ReadRecord<GuildRecord>(R"({"role_in_guild":"MASTER"})").Role(), GuildRole::MASTER);
    EXPECT_EQ(ReadRecord<GuildMemberRecord>(R"({"role":"Manager"})").Role(), GuildRole::GUEST);
}

TEST(Records, AHorseWearsWhatItWoreInTheRace) {
    // The horse starts with one blank weapon. As the list has one entry again afterwards,
    // SetWeaponEquipped() must replace what was there and not append to it.
    HorseDetailData horse{.weapon_items_equipped = {WeaponData()}, .name = "Thunder over Kyushu Bay"};
    const auto worn = ReadRecord<RaceResData>(
        R"({"horses":[{"horseEquipment":{"horseWeaponItems":[{"id":7,"active":true,"bodyPart":"HEAD","itemToken":9,)"
        R"("modelName":"storm"}]}}]})");
    // The race names its fields in another style, such as bodyPart and itemToken, so the equipment
    // is converted to WeaponData, whose own fields are body_part and item_token.
    horse.SetWeaponEquipped(worn.horses[0].horseEquipment);
    ASSERT_EQ(horse.weapon_items_equipped.size(), 1);
    const WeaponData& weapon = horse.weapon_items_equipped[0];
    EXPECT_EQ(weapon.id, 7);
    EXPECT_TRUE(weapon.active);
    EXPECT_EQ(weapon.BodyPart(), BodyPart::HEAD);
    EXPECT_EQ(weapon.item_token, 9);
    EXPECT_EQ(weapon.model_name, "storm");
    // The name has 23 characters. Name() shows the first 17 and three dots, which makes 20.
    EXPECT_EQ(horse.Name(), "Thunder over Kyus...");
}

// Text that was not set is written as null, while text set to "" stays "": compare password with
// race_open_at. Numbers and flags have no such state and are written as 0 and false. The fields
// keep one fixed order, since the whole text is compared.
TEST(Records, ARaceIsCreatedWithNullForWhatIsUnset) {
    const CreateRaceSettings race{.course = "TOKYO",
                                  .distance = 1800,
                                  .entry_fee = 0.5,
                                  .field_type = "DIRT",
                                  .name = "Cup \"A\"",
                                  .start_type = "DEFAULT",
                                  .race_open_at = "",
                                  .min_gate = 2,
                                  .max_gate = 12,
                                  .prize = {{{1, 60}}},
                                  .conditions_request = RaceConditionsInfo{.weather = true},
                                  .race_class = "FREE_STYLE"};
    EXPECT_EQ(
        WriteRecord(race),
        R"({"course":"TOKYO","distance":1800,"entry_fee":0.5,"field_type":"DIRT","name":"Cup \"A\"",)"
        R"("start_type":"DEFAULT","finished_at":null,"finished_after":0,"race_open_at":"","min_gate":2,)"
        R"("max_gate":12,"password":null,"prize":[{"position":1,"value":60}],"conditions_request":{"field":false,)"
        R"("distance":false,"weather":true,"characteristic":false,"attribute":false,"doping":false,"armor":false,)"
        R"("skin":false},"race_type":null,"race_class":"FREE_STYLE"})");
}

// Text missing from an answer is read as "", but text left unset in a record made by the game is
// null. So the entry with id 3 goes back with empty texts, and the appended one has null in the
// same fields.
TEST(Records, ARewardPackageIsSentBackAsItWasRead) {
    const auto package = ReadRecord<GuildRewardPackageDetailResponse>(
        R"({"data":{"rewards_package_dto_list":[{"id":3,"amount":2}]}})");
    GuildRewardPackageInfoToAdd body{.guild_id = 5,
                                     .rewards_detail_request_dtos = package.data.rewards_package_dto_list};
    body.rewards_detail_request_dtos->append({.amount = 1, .item_type = "COIN"});
    EXPECT_EQ(
        WriteRecord(body),
        R"({"guild_id":5,"package_code":null,"rewards_detail_request_dtos":[)"
        R"({"id":3,"amount":2,"designated_item":"","item_type":"","parent_sub_type":"","rarity_type":""},)"
        R"({"id":0,"amount":1,"designated_item":null,"item_type":"COIN","parent_sub_type":null,"rarity_type":null}]})");
}

TEST(Records, RevenueIsMovedByTheExactAmount) {
    // An amount made from the text 12.50 keeps its last zero when written, which a double could
    // not do. The amount made from the number 3 gets no decimals.
    const QList<GuildDepositFromGuildRevenue_Info> amounts{{engine::Decimal::FromText("12.50"), "ORVA_NEW"},
                                                           {engine::Decimal(3), "TALIN_NEW"}};
    EXPECT_EQ(WriteRecord(amounts),
              R"([{"total":12.50,"type_item":"ORVA_NEW"},{"total":3,"type_item":"TALIN_NEW"}])");
}

// The data of an answer need not be a record. It may be a number, a text, a map by name or a list,
// and the answer itself may be a bare list.
TEST(Records, AnswersMayBePlainValuesAndMaps) {
    EXPECT_EQ(ReadRecord<CreateGuildResponse>(R"({"code":200,"data":57})").data, 57);
    EXPECT_EQ(ReadRecord<FCMResponse>(R"({"data":"ok"})").data, "ok");
    EXPECT_EQ(ReadRecord<CollectionAvatarUrlResponse>(R"({"data":{"Cap":"http://x/cap.png"}})").data["Cap"],
              "http://x/cap.png");
    EXPECT_EQ(ReadRecord<ItemRewardMasterDataResponse>(R"({"data":["Cap","Boots"]})").data.size(), 2);
    EXPECT_EQ(ReadRecord<QList<AssetBundleVersion>>(R"([{"file_name":"cap","version":4}])")[0].version, 4);
    EXPECT_EQ(ReadRecord<WarningNotificationResponse>(R"({"data":[{"template":{"title":"Hi"}}]})")
                  .data[0]
                  .template_.title,
              "Hi");
}

// The outer list has one entry for each horse. A horse without steps keeps its empty list, because
// dropping it would shift the horses behind it to another index.
TEST(Records, TheStepsOfARaceComeByHorse) {
    const auto steps = ReadRecord<QList<QList<HorseStep>>>(R"([[{"p":"SPURT","t":100,"rt":0,"v":15.5}],[]])");
    ASSERT_EQ(steps.size(), 2);
    EXPECT_EQ(steps[0][0].p, "SPURT");
    EXPECT_EQ(steps[0][0].v, 15.5f);
}
