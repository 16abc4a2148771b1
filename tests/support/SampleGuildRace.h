#pragma once

#include "api/records/GuildVaultRecords.h"
#include "api/records/RewardPackageRecords.h"
#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "guildvault/rewards/GuildCreateRaceItemRewardSettingPanel.h"
#include "support/Player.h"
#include "support/SampleItems.h"
#include "support/TestDevice.h"

/// The guild 3 as the windows of its races get to know it.
namespace Trovenna::SampleGuildRace {

inline void TakeRole(const QString& role, int guildId = 3) {
    GameApp::Instance()->UserInfomation.guild_id = guildId;
    // Starts from a fresh record: whatever an earlier call or test left in the guild is dropped,
    // and only id and role are set.
    GuildRecord& guild = GuildController::Instance()->MyGuildInfo.emplace();
    guild.id = guildId;
    guild.role_in_guild = role;
}

/// NFT items with ids from `first` on.
inline QByteArray Pieces(int first, int count, int pages = 1) {
    QList<GuildVaultNftDetailRecord> records;
    for (int id = first; id < first + count; ++id) {
        const WeaponData piece = SamplePiece(id);
        records.append({.id = id,
                        .body_part = "HEAD",
                        .img = piece.img,
                        .name = piece.name,
                        .rarity_type = piece.rarity_type});
    }
    // The ids run from first without a gap, so Pieces(5, 4) holds 5 to 8 and can serve as the page
    // after Pieces(1, 4).
    return PageOf<GuildVaultNftDetailResponse>(records, pages);
}

/// Free are 100.3 ORVA, 5 TALIN, 10 "Speed Tonic", 3 "Oat Mash" and 4 GOLD tickets.
inline void ServeVault(TestHttp& http) {
    // Takes the quantity before the amount in use, but the record wants them the other way round.
    // Swapping them would turn 12 with 2 in use into 2 with 12 in use.
    const auto booster = [](int id, const BoostData& kind, int quantity, int inUse) {
        return GuildVaultNonNftRewardRecord{id, inUse, kind.name, quantity, 0, {}, kind.img};
    };
    const GuildRewardPackageSettingRecord cup{
        .id = 8,
        .package_code = "Champion Pack",
        .rewards_package_dto_list = {{0, 1, {}, "HEAD", "Storm Guard", "EPIC"},
                                     {0, 1, {}, "LEG", "", "RARE"},
                                     {0, 12, "Speed Tonic", "BOOSTER", "DOPING"},
                                     {0, 2, {}, "TICKET", "GOLD"},
                                     {0, 30.1, {}, "COIN", "ORVA_NEW"}}};
    // What is free is the stock less what is in use: 100.6 - 0.3 = 100.3 ORVA, 5 - 1 = 4 GOLD
    // tickets, 12 - 2 = 10 of the first booster. The second booster has 5 with 5 in use, so none
    // is left to give away.
    const std::pair<const char*, QByteArray> answers[] = {
        {"/3/items", Pieces(1, 4)},
        {"/3/booster-rewards",
         PageOf<GuildVaultNonNftRewardResponse>({booster(21, SampleStack(1).boost, 12, 2),
                                                 booster(22, SampleStack(2).boost, 5, 5),
                                                 booster(23, SampleStack(3, "FULL").boost, 3, 0)})},
        {"/3/ticket-rewards", PageOf<GuildVaultNftTicketRewardResponse>({{1, "GOLD", 5, 0, 0, 31}})},
        {"/3/coin-rewards",
         PageOf<GuildVaultCoinRewardResponse>({{0.3, "ORVA_NEW", 100.6}, {0, "TALIN_NEW", 5}})},
        {"/rewards-setting/3/list", PageOf<GuildRewardPackageSettingResponse>({cup})},
        {"/rewards-setting/detail/8", WriteRecord(GuildRewardPackageDetailResponse{200, cup})},
        {"/creation-limit/3", WriteRecord(GuildCreateRaceLimitResponse{200, {{5, "TOKYO"}, {3, "SEOUL"}}})},
        {"/guild/races/fee", WriteRecord(FeeCreeateRaceResponse{
                                 {{{{"ORVA_NEW", 40}, {"ORVA_NEW", 70.2}, {"ORVA_NEW", 80}, "TOKYO"},
                                   {{"ORVA_NEW", 30}, {"ORVA_NEW", 15}, {"TALIN_NEW", 25}, "SEOUL"}}}})}};
    for (const auto& [path, answer] : answers) http.Always(path, 200, answer);
}

// Throws when the panel isn't on an active screen, so the functions below fail at once if the
// window was not opened.
inline GuildCreateRaceItemRewardSettingPanel& Editor() {
    return Player::On<GuildCreateRaceItemRewardSettingPanel>("_itemRewardInfoPanel");
}

/// The rows in sight.
inline std::vector<GuildRewardPackageDetailElement*> Lines() {
    // This is a copy of the list, so erasing from it leaves the panel's own rows alone. Inactive
    // rows are dropped and the order is kept.
    auto rows = Editor().rows.All();
    std::erase_if(rows, [](const auto* row) { return !row->IsActive(); });
    return rows;
}

inline GuildRewardPackageDetailElement& AddLine(GuildVaultItemType type) {
    Editor()._btnAdd.Press();
    // Relies on the new row being the last in sight. The type is chosen through the dropdown, so
    // the row reacts as it does to a player's choice.
    Lines().back()->_dropdownItemType.Choose(RewardTypeChoice::IndexOf(type));
    // The rows are read again after the choice, so the caller gets the row that is last by then.
    return *Lines().back();
}

}  // namespace Trovenna::SampleGuildRace
