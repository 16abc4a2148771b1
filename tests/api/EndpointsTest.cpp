// Every endpoint is asked once, and what the server gets is compared with the texts it expects.
#include <gtest/gtest.h>

#include "api/API.h"
#include "api/GameplayApiHelper.h"
#include "api/GuildApiHelper.h"
#include "api/LoginApiHelper.h"
#include "api/LumacastApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "api/ShopAPApiHelper.h"
#include "api/SplashApiHelper.h"
#include "api/records/GuildVaultRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/LendingRecords.h"
#include "api/records/RaceCreationRecords.h"
#include "api/records/RewardPackageRecords.h"
#include "core/GameApp.h"
#include "kit/Action.h"
#include "kit/deeds/Truths.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

using Done = const DeedCallback&;

// One row of the tables: how to ask for something and what the request must look like. Ask uses
// the function, ExpectSent the two texts, so a row with a null function will do for a test that
// calls the helper itself and only wants the request compared.
struct Call {
    // A plain function pointer, which a lambda converts to only as long as it captures nothing.
    // Whatever a row needs must therefore be written inside the lambda or stand outside the
    // fixture, as kParam does. The callback comes in as the argument, so the row doesn't decide
    // who hears of the answer.
    void (*ask)(Done done);
    // Compared character by character, so the order of the query's parameters and their escapes
    // count: a space is expected as %20, not as a plus sign. The same text also names the deed in
    // Ask and marks the row in failure messages.
    const char* line;  // method, path behind the address of the API, and query
    // Left out, it expects an empty body, so such a row still fails when the helper sends one.
    // Blanks count too, and two manners occur: a ParameterTable is expected with a blank after the
    // colon, as in {"page": 2,"search": "Sea Star"}, while a record such as a race has none, as in
    // {"course":"TOKYO","distance":0.
    const char* body = "";
};

// One table for the many helpers that take parameters, with three kinds of value: a number, a text
// with a space and an empty text. As a query it is expected as page=2&search=Sea%20Star, as a body
// as {"page": 2,"search": "Sea Star"}. The number has no quotes in the body, the space is escaped
// only in the query, and region is missing from both, since an empty value is left out. Changing
// page or search means changing the expected text of each row that uses the table.
const ParameterTable kParam{{"page", 2}, {"search", "Sea Star"}, {"region", ""}};

// Requests that carry the player's token. Where a helper takes two ids they differ, so that
// swapped arguments show: GetJackpotRewardInfo(7, 8) must ask for /races/7/8/jackpot-detail, and
// equal ids would hide an exchange. Some texts that end up in a path hold characters with a
// meaning in addresses, to show that they are escaped: "a/b?" becomes a%2Fb%3F and "a:b" becomes
// a%3Ab. Unescaped, the slash would split the path and the question mark would begin a query.
const Call kCalls[] = {
    // Races
    {[](Done done) { MainMenuApiHelper::GetRaceList(kParam, done); },
     "GET /races/list?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetRaceById(7, done); }, "GET /races/7"},
    {[](Done done) { MainMenuApiHelper::GetNextRaceList(kParam, done); },
     "GET /races/next-race?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetRaceTypeInfo(done); }, "GET /master-data/race-type"},
    {[](Done done) { MainMenuApiHelper::GetAvailableHorseListByRace(kParam, done, false); },
     "GET /user/available-horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetAvailableHorseListID(kParam, done); },
     "GET /user/available-horse/list?page=2&search=Sea%20Star"},
    {[](Done done) {
         // Here the numbers are expected in quotes, "3" and "12", whereas the rows with kParam
         // expect page as a bare 2. The empty password is left out of the body altogether, so
         // joining a race without one sends two entries, not three. The race's id 5 goes into the
         // path alone.
         MainMenuApiHelper::GetJoinRace(5, {{"gate", 3}, {"horse_id", 12}, {"password", ""}}, done);
     },
     "POST /races/5/enter", R"({"gate": "3","horse_id": "12"})"},
    {[](Done done) { MainMenuApiHelper::CheckPassword(5, {{"password", "12\"3"}}, done); },
     "POST /races/5/check-password", R"({"password": "12\"3"})"},
    {[](Done done) { MainMenuApiHelper::GetCancelRace(7, done); }, "DELETE /races/7/cancel"},
    {[](Done done) { MainMenuApiHelper::RevealPositions(7, done); }, "GET /races/7/reveal-positions"},
    {[](Done done) { MainMenuApiHelper::GetRaceResultContract(7, done); }, "GET /races/7/result-contract"},
    {[](Done done) { MainMenuApiHelper::GetJackpotRewardInfo(7, 8, done); }, "GET /races/7/8/jackpot-detail"},
    {[](Done done) { MainMenuApiHelper::GetNewRecordRewardInfo(7, 8, done); },
     "GET /races/7/8/new-record-detail"},
    {[](Done done) { MainMenuApiHelper::ApiGetLimitRaceCanCreateEachDayByUser(done); },
     "GET /user-created/creation-limit"},
    {[](Done done) { MainMenuApiHelper::GetFeeToCreateRaceByUser(done); }, "GET /user-created/fee"},
    {[](Done done) { MainMenuApiHelper::PostUserCreateRace({.course = "TOKYO"}, done); },
     "POST /user-created/race/create",
     R"({"course":"TOKYO","distance":0,"entry_fee":0,"field_type":null,"name":null,)"
     R"("start_type":null,"finished_at":null,"finished_after":0,"race_open_at":null,)"
     R"("min_gate":0,"max_gate":0,"password":null,"prize":null,"conditions_request":null,)"
     R"("race_type":null,"race_class":null})"},
    {[](Done done) { MainMenuApiHelper::PostCancelRaceCreatedByUser(7, done); },
     "POST /user-created/race/cancel/7"},
    {[](Done done) { MainMenuApiHelper::GetListRacesCreatedByUser(kParam, done); },
     "GET /user-created/races/list?page=2&search=Sea%20Star"},

    // Horses
    {[](Done done) { MainMenuApiHelper::GetHorseById(7, done); }, "GET /horse/7"},
    {[](Done done) { MainMenuApiHelper::GetHorseByIdInRace(7, 8, done); }, "GET /horse/7/race/8"},
    {[](Done done) { MainMenuApiHelper::GetHorseRaceHistory(7, kParam, done); },
     "GET /horse/7/career?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetStats(done); }, "GET /master-data/horse/horse-stats"},
    {[](Done done) { MainMenuApiHelper::UpdateHorseStat(7, {{"SPEED", 2}, {"IQ", 1}}, done); },
     "POST /horse/7/update-stats", R"([{"stats_type":"SPEED","point":2},{"stats_type":"IQ","point":1}])"},
    {[](Done done) { MainMenuApiHelper::GetFeeToChangeHorseName(7, done); },
     "GET /master-data/horse/fee-for-changing-horse-name/7"},
    {[](Done done) { MainMenuApiHelper::ValidateHorseName(7, kParam, done); },
     "POST /horse/7/validate-horse-name", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::ChangeHorseName(7, kParam, done); }, "POST /horse/7/update-name",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::GetFeeToUpHorseLevel(7, done); },
     "GET /master-data/horse/fee-for-horse-level-up/7"},
    {[](Done done) { MainMenuApiHelper::LevelUpHorse(7, done); }, "POST /user/horse/7/level-up"},
    {[](Done done) { MainMenuApiHelper::GetFeeToResetHorseStatsPoint(done); },
     "GET /master-data/horse/fee-for-reset-point"},
    {[](Done done) { MainMenuApiHelper::PostResetHorseStatsPoint(7, done); }, "POST /horse/7/reset-stats"},
    {[](Done done) { MainMenuApiHelper::CheckHorseInRace(7, kParam, done); },
     "GET /horse/7/is-in-race?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetListHorseNewRecords(kParam, done); },
     "GET /horse/top-new-record?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetHorseNewRecordDetail(kParam, 7, done); },
     "GET /horse/7/new-records?page=2&search=Sea%20Star"},

    // Leaderboards
    {[](Done done) { MainMenuApiHelper::LoadTopHorse(kParam, done); },
     "GET /horse/top-victory-horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::LoadTopUser(true, done); },
     "GET /horse/top-victory-stables?limit=50&period=YEAR_MONTH&top=50"},
    {[](Done done) { MainMenuApiHelper::LoadUserRank(false, done); },
     "GET /user/my-top-victory-stables?period=ALL_TIME"},

    // The player
    {[](Done done) { MainMenuApiHelper::GetUserInfo(done, false); }, "GET /user/information"},
    {[](Done done) { MainMenuApiHelper::GetUserInfoById(7, done); }, "GET /user/information/7"},
    {[](Done done) { MainMenuApiHelper::GetResource(done); }, "GET /user/user-items"},
    {[](Done done) { MainMenuApiHelper::GetUserTokens(done); }, "GET /user/user-tokens"},
    {[](Done done) { MainMenuApiHelper::GetUserListHorse(kParam, done); },
     "GET /user/horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::ChangeUserInfo(kParam, done); },
     "POST /user/update-basic-information", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::SyncHorse(done, false); }, "GET /user/sync-horse?loginFlag=false"},

    // Items
    {[](Done done) { MainMenuApiHelper::GetItemMasterData(done); }, "GET /items/master-data"},
    {[](Done done) { MainMenuApiHelper::GetBoost(kParam, done); },
     "GET /items/users/boost?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetDoping(kParam, done); },
     "GET /items/users/boost/doping/selection?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetDopingForChanging(kParam, done); },
     "GET /items/users/boost/doping/selection/change?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::UseBoost(7, 8, kParam, done); }, "PUT /items/7/horses/8/boost",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::ChangeBoost(7, 8, kParam, done); },
     "PUT /items/users/boost/doping/7/horses/8", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::RemoveBoost(7, 8, done); },
     "DELETE /items/users/boost/doping/7/horses/8"},
    {[](Done done) { MainMenuApiHelper::GetAmountBoost(7, done); }, "GET /booster-shops/check/7"},
    {[](Done done) { MainMenuApiHelper::RecoverEnergy(7, kParam, done); }, "PUT /items/horses/7/energy",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::GetWeapon(kParam, done); },
     "GET /items/users/weapons?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetWeaponByHorse(7, kParam, done); },
     "GET /items/horse/7/weapons?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::UseWeapon(7, 8, done); }, "PUT /items/7/horses/8/weapons"},
    {[](Done done) { MainMenuApiHelper::RemoveWeapon(7, 8, done); }, "DELETE /items/7/horses/8/weapons"},
    {[](Done done) { MainMenuApiHelper::ChangeWeapon(7, 8, done); }, "PUT /items/7/horse/8/change-equipment"},
    {[](Done done) { MainMenuApiHelper::GetTickets(kParam, done); },
     "GET /items/users/ticket?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetDetailTickets(7, done); }, "GET /items/users/ticket/7/detail"},
    {[](Done done) { MainMenuApiHelper::GetOwningNftItems(kParam, done); },
     "GET /items/users/nft-list?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetOwningNonNftItems(kParam, done); },
     "GET /items/users/nonNft-list?page=2&search=Sea%20Star"},

    // Currencies
    {[](Done done) { MainMenuApiHelper::Exchange(0.5, done); }, "POST /exchange/swap-etoken",
     R"({"amount": 0.5})"},
    {[](Done done) { MainMenuApiHelper::ExchangeTalinToSeko(0.5, done); }, "POST /exchange/talin-to-seko",
     R"({"amount": 0.5})"},
    {[](Done done) { MainMenuApiHelper::ExchangeOrvaToSeko(0.5, done); }, "POST /exchange/orva-to-seko",
     R"({"amount": 0.5})"},
    {[](Done done) { MainMenuApiHelper::ExchangeSekoToOrva(0.5, done); }, "POST /exchange/deposit-seko",
     R"({"amount": 0.5})"},
    {[](Done done) { MainMenuApiHelper::WithdrawZOMI(0.5, done); }, "POST /exchange/claim-zomi",
     R"({"amount": 0.5})"},
    {[](Done done) { MainMenuApiHelper::WithdrawDORRA(0.5, done); }, "POST /exchange/claim-dorra",
     R"({"amount": 0.5})"},

    // Lending
    {[](Done done) { MainMenuApiHelper::GetMarket(kParam, done); },
     "GET /lending/market?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyAsset(kParam, done); },
     "GET /lending/my-asset?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyBorrow(kParam, done); },
     "GET /lending/my-borrow?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyLending(kParam, done); },
     "GET /lending/my-lending?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetLendingHorseDetailByToken(7, done); }, "GET /lending/7/details"},
    {[](Done done) { MainMenuApiHelper::OnGetProfitHistory(kParam, done); },
     "GET /lending/my-lending-profit/history?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::OnGetProfitActive(kParam, done); },
     "GET /lending/my-lending-profit/active?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::SendToMarket(5, "AVAILABLE_PRICING", {{3, 10}, {7, 20}}, "", done); },
     "POST /lending/5/send-to-market",
     R"({"lending_type": "AVAILABLE_PRICING", "price_configs": [{"day":3,"value":10},{"day":7,)"
     R"("value":20}]})"},
    {[](Done done) { MainMenuApiHelper::SendToMarket(5, "SHARE_REVENUE", {}, "0xab", done); },
     "POST /lending/5/send-to-market",
     R"({"lending_type": "SHARE_REVENUE", "price_configs": [], "target_user": "0xab"})"},
    {[](Done done) { MainMenuApiHelper::RentHorse(7, kParam, done); }, "POST /lending/7/rent",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::CancelLending(7, kParam, done); }, "POST /lending/7/back-to-farm",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::LeaseHorse(kParam, done); }, "POST /lending/chain/lease-horse",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::WithDrawHorse(kParam, done); }, "POST /lending/chain/withdraw-horse",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::CheckNone(kParam, done); }, "POST /lending/chain/check-nonce",
     R"({"page": 2,"search": "Sea Star"})"},

    // Special races
    {[](Done done) { MainMenuApiHelper::GetTournamentStatus(done); },
     "GET /tournament/current-farm/tournament-status"},
    {[](Done done) { MainMenuApiHelper::GetOldTournamentStatus(7, done); },
     "GET /tournament/old-farm/7/tournament-status"},
    {[](Done done) { MainMenuApiHelper::GetEventDayinfo(7, done); },
     "GET /tournament/old-farm/7/tournament-event-day-info"},
    {[](Done done) { MainMenuApiHelper::GetHorseCurrentFarm(kParam, done); },
     "GET /tournament/current-farm/search-horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyHorse(kParam, done); },
     "GET /tournament/current-farm/my-horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyHorseInCurrentFarm(kParam, done); },
     "GET /tournament/current-farm/my-horse-in-farm?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetCurrentFarmHorseDetail(7, 8, done); },
     "GET /tournament/current-farm/7/8/detail"},
    {[](Done done) { MainMenuApiHelper::GetHorseOldFarm(kParam, done); },
     "GET /tournament/old-farm/search-horses?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetMyHorseInOldFarm(kParam, done); },
     "GET /tournament/old-farm/my-horse-in-farm?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetOldFarmHorseDetail(7, 8, done); },
     "GET /tournament/old-farm/7/8/detail"},
    {[](Done done) { MainMenuApiHelper::AddHorseToStable({3, 8}, done); },
     "POST /tournament/current-farm/add-horse", R"({"horse_ids": [3,8]})"},
    {[](Done done) { MainMenuApiHelper::WithdrawHorseFromStable({3}, done); },
     "POST /tournament/current-farm/withdraw-horse", R"({"horse_ids": [3]})"},
    {[](Done done) { MainMenuApiHelper::WithdrawOldHorseFromStable({}, done); },
     "POST /tournament/old-farm/withdraw-horse", R"({"horse_ids": []})"},
    {[](Done done) { MainMenuApiHelper::CheckNonceCurrentFarm(kParam, done); },
     "POST /tournament/current-farm/check-nonce", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::CheckNonceOldFarm(kParam, done); },
     "POST /tournament/old-farm/check-nonce", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::GetCurrentEventList(kParam, done); },
     "GET /tournament/current-race?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetEventHistoryList(kParam, done); },
     "GET /tournament/race-history?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetEventList(kParam, done); },
     "GET /tournament/old-farm/event-history?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetRaceListInEvent(7, kParam, done); },
     "GET /tournament/old-farm/7/races-in-event?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::GetHorseOfAEvent(7, kParam, done); },
     "GET /tournament/old-farm/7/horses-in-event?page=2&search=Sea%20Star"},

    // Mail, push messages and weather
    {[](Done done) { MainMenuApiHelper::GetUserEmail(kParam, done); },
     "GET /user/notifications?page=2&search=Sea%20Star"},
    {[](Done done) { MainMenuApiHelper::ReceiveMails(done); }, "GET /user/notifications/unread"},
    {[](Done done) { MainMenuApiHelper::ReadEmail(7, done); }, "POST /user/notifications/7/read"},
    {[](Done done) { MainMenuApiHelper::ReadAllEmail(kParam, done); }, "POST /user/notifications/read-all",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { MainMenuApiHelper::DeleteEmail(7, done); }, "POST /user/notifications/7/delete"},
    {[](Done done) { MainMenuApiHelper::ClaimRewardInEmail(7, done); }, "POST /user/notifications/7/claim"},
    {[](Done done) { MainMenuApiHelper::SubscribeFCM("broadcast-dev", "a:b", done); },
     "POST /fcm/subscribe/broadcast-dev/a%3Ab"},
    {[](Done done) { MainMenuApiHelper::UnsubscribeFCM("broadcast-dev", "a:b", done); },
     "POST /fcm/unsubscribe/broadcast-dev/a%3Ab"},
    {[](Done done) { MainMenuApiHelper::TestBroadcast("broadcast-dev", done); },
     "POST /fcm/test-broadcast/broadcast-dev"},
    {[](Done done) { MainMenuApiHelper::GetWarningNotification(done); }, "GET /fcm/warning-notification"},
    {[](Done done) { MainMenuApiHelper::GetCurrentWeather(done); }, "GET /weather/current"},

    // ShopAPApiHelper
    {[](Done done) { ShopAPApiHelper::GetItemShops(kParam, done); },
     "GET /item-shops?page=2&search=Sea%20Star"},
    {[](Done done) { ShopAPApiHelper::GetItemShopsMasterData(done); }, "GET /item-shops/master-data"},
    {[](Done done) { ShopAPApiHelper::BuyItemBooster(kParam, done); }, "POST /booster-shops/buy",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { ShopAPApiHelper::BuyItemNFT(kParam, done); }, "POST /item-shops/buy",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { ShopAPApiHelper::SellItemNFT(kParam, done); }, "POST /item-shops/sell",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { ShopAPApiHelper::CancelItemNFT(kParam, done); }, "POST /item-shops/cancel",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { ShopAPApiHelper::CheckNonce(kParam, done); }, "POST /item-shops/check-nonce",
     R"({"page": 2,"search": "Sea Star"})"},

    // Guilds and their members
    {[](Done done) { GuildApiHelper::GetGuildList(kParam, done); },
     "GET /guilds/guilds-list?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildMasterData(done); }, "GET /guilds/guild-master-data"},
    {[](Done done) { GuildApiHelper::GetGuildDetail(7, done); }, "GET /guilds/information/7"},
    {[](Done done) { GuildApiHelper::GetGuildMember(7, kParam, done); },
     "GET /guilds/members/7?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildHorseOwner(7, kParam, done); },
     "GET /guilds/horse-owner/7?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildMemberDetail(7, 8, done); }, "GET /guilds/7/8/member-detail"},
    {[](Done done) { GuildApiHelper::GetUserApplication(7, kParam, done); },
     "GET /guilds/7/application?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetUserBlacklist(7, kParam, done); },
     "GET /guilds/7/user-blacklist?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetHorseBlacklist(7, kParam, done); },
     "GET /guilds/7/horse-blacklist?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::CreateGuild(kParam, done); }, "POST /guilds",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::UpdateGuildInformation(7, kParam, done); }, "PUT /guilds/7",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::JoinGuild(7, done); }, "POST /guilds/join-guilds/7"},
    {[](Done done) { GuildApiHelper::LeaveGuild(7, done); }, "PUT /guilds/7/leave-guild"},
    {[](Done done) { GuildApiHelper::UpdateUserRole(7, 8, kParam, done); }, "PUT /guilds/7/members/8/roles",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::RemoveFromGuild(7, 8, done); }, "PUT /guilds/7/members/8/kick"},
    {[](Done done) { GuildApiHelper::CedeGuildMaster(7, 8, done); }, "POST /guilds/7/cede-to/8/master-guild"},
    {[](Done done) { GuildApiHelper::ApproveUserToGuild(7, 8, done); }, "PUT /guilds/7/approve/8/join"},
    {[](Done done) { GuildApiHelper::RejectUserToGuild(7, 8, done); }, "PUT /guilds/7/reject/8/join"},
    {[](Done done) { GuildApiHelper::SendToBlacklist(7, 8, done); }, "PUT /guilds/7/add/8/user-black-list"},
    {[](Done done) { GuildApiHelper::RemoveUserFromBlacklist(7, 8, done); },
     "PUT /guilds/7/cancel/8/user-black-list"},
    {[](Done done) { GuildApiHelper::AddHorseToBlacklist(7, 8, done); },
     "PUT /guilds/7/add/8/horse-black-list"},
    {[](Done done) { GuildApiHelper::RemoveHorseFromBlacklist(7, 8, done); },
     "PUT /guilds/7/cancel/8/horse-black-list"},
    {[](Done done) { GuildApiHelper::EditIncome(7, kParam, done); }, "PUT /guilds/7/profit-percentage",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::WithdrawCurrencyByGuildMaster(kParam, done); },
     "PUT /guilds/master/withdraw", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::GetGuildUpgradingInfo(7, done); }, "GET /guilds/7/info/upgrade-guild"},
    {[](Done done) { GuildApiHelper::UpgradeGuild(7, done); }, "POST /guilds/7/upgrade-level"},
    {[](Done done) { GuildApiHelper::DisbandGuild(7, done); }, "POST /guilds/7/disband"},

    // Guild farm
    {[](Done done) { GuildApiHelper::GetGuildFarmMyHorse(kParam, done); },
     "GET /guilds/guild-farms/my-horses?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildHorseFarm(7, kParam, done); },
     "GET /guilds/guild-farms/7?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetHorseDetailInGuildFarm(7, done); },
     "GET /guilds/guild-farms/horses/7"},
    {[](Done done) { GuildApiHelper::GetHorseAvailable(kParam, done); },
     "GET /guilds/guild-farms/horses/{0}?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildHorseAvailable(kParam, done); },
     "GET /guilds/my-horses/available?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildMyHorseOnFarm(kParam, done); },
     "GET /guilds/my-horses?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::AddHorse(7, done); }, "POST /guilds/add-horse", R"({"horse_ids": [7]})"},
    {[](Done done) { GuildApiHelper::WithDrawHorse(7, done); }, "POST /guilds/withdraw-horse",
     R"({"horse_ids": [7]})"},
    {[](Done done) { GuildApiHelper::CheckNonce(kParam, done); }, "POST /guilds/check-nonce",
     R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::PutHorseToGuildFarm(7, {3, 8}, done); }, "PUT /guilds/7/to-guild-farm",
     R"({"horse_ids": [3,8]})"},
    {[](Done done) { GuildApiHelper::WithDrawFromGuild(7, done); }, "PUT /guilds/7/withdraw-from-guild"},
    {[](Done done) { GuildApiHelper::SendHorseToMarket(7, {{3, 10}, {7, 20}}, done); },
     "POST /guilds/guild-farms/horses/7/send-to-market", R"({"price_configs":[{"day":3},{"day":7}]})"},
    {[](Done done) { GuildApiHelper::RentHorse(7, {3, 10}, done); }, "POST /guilds/guild-farms/horses/7/rent",
     R"({"day":3})"},
    {[](Done done) { GuildApiHelper::WithDrawFromMarket(7, done); },
     "POST /guilds/guild-farms/horses/7/withdraw-from-market"},
    {[](Done done) { GuildApiHelper::BackToFarm(7, done); },
     "POST /guilds/guild-farms/horses/7/back-to-farm"},

    // Guild races
    {[](Done done) { GuildApiHelper::GetListGuildRaces(7, kParam, done); },
     "GET /guild/races/7/list?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetFeeToCreateRaceByGuild(done); }, "GET /guild/races/fee"},
    {[](Done done) { GuildApiHelper::GetLimitGuildRaceCanCreate(7, done); },
     "GET /guild/races/creation-limit/7"},
    {[](Done done) {
         // Built step by step, because only the rewards are set. The rest keeps the values it
         // starts with, and the expected body shows how they are written: numbers as 0, other
         // unset fields as null. An unset password is thus still there, as null, unlike an empty
         // entry of a ParameterTable.
         GuildCreateRaceSettings race;
         // One reward with nothing but its position shows the nesting: position 1 stands beside a
         // value whose four lists are empty and are written as [], neither as null nor left out.
         race.rewards = QList{RaceItemRewardInfo{.position = 1}};
         // The guild's id comes first in the call and ends the path; the body doesn't repeat it.
         GuildApiHelper::PostCreateRaceByGuild(7, race, done);
     },
     "POST /guild/races/create/7",
     R"({"course":null,"distance":0,"entry_fee":0,"field_type":null,"name":null,)"
     R"("start_type":null,"finished_at":null,"finished_after":0,"race_open_at":null,)"
     R"("min_gate":0,"max_gate":0,"password":null,"prize":null,"conditions_request":null,)"
     R"("race_type":null,"race_class":null,"rewards":[{"position":1,"value":{"boosters":[],)"
     R"("coins":[],"item_ids":[],"tickets":[]}}]})"},
    {[](Done done) { GuildApiHelper::GetConditionsToJoinGuildRace(7, done); },
     "GET /guild/races/participation/conditions/7"},
    {[](Done done) { GuildApiHelper::PostConditionsToJoinGuildRace(7, {2, 30}, done); },
     "POST /guild/races/participation/conditions/7", R"({"horses_in_guild":2,"total_race":30})"},

    // Reward packages
    {[](Done done) { GuildApiHelper::GetListItemRewardSettings(7, kParam, done); },
     "GET /guild/rewards-setting/7/list?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetRewardPackageSettingDetail(7, done); },
     "GET /guild/rewards-setting/detail/7"},
    {[](Done done) { GuildApiHelper::PostNewRewardPackage({.guild_id = 7}, done); },
     "POST /guild/rewards-setting/add",
     R"({"guild_id":7,"package_code":null,"rewards_detail_request_dtos":null})"},
    {[](Done done) { GuildApiHelper::PutEditRewardPackage(9, {.guild_id = 7}, done); },
     "PUT /guild/rewards-setting/update/9",
     R"({"guild_id":7,"package_code":null,"rewards_detail_request_dtos":null})"},
    {[](Done done) { GuildApiHelper::PostDeleteRewardPackage(7, done); },
     "POST /guild/rewards-setting/delete/7"},
    {[](Done done) { GuildApiHelper::GetRewardSettingCollection("a/b?", done); },
     "GET /guild/rewards-setting/collection/a%2Fb%3F"},
    {[](Done done) { GuildApiHelper::GetRewardSettingItemName("a/b?", done); },
     "GET /guild/rewards-setting/item-name/a%2Fb%3F"},
    {[](Done done) { GuildApiHelper::GetRewardSettingRarityType("a/b?", done); },
     "GET /guild/rewards-setting/rarity-type/a%2Fb%3F"},
    {[](Done done) { GuildApiHelper::GetRewardSettingCollectionAvatarUrl("a/b?", done); },
     "GET /guild/rewards-setting/item-name/avatar/a%2Fb%3F"},

    // Guild vault
    {[](Done done) { GuildApiHelper::GetGuildVaultCoinReward(7, kParam, done); },
     "GET /guild/vault/7/coin-rewards?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildVaultNonNftReward(7, kParam, done); },
     "GET /guild/vault/7/booster-rewards?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildVaultNftReward(7, kParam, done); },
     "GET /guild/vault/7/item-rewards?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildVaultNftTicketReward(7, kParam, done); },
     "GET /guild/vault/7/ticket-rewards?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildVaultNftDetail(7, kParam, done); },
     "GET /guild/vault/7/items?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::PostGuildVaultNftDetailExcludeIds(7, {{{3, 8}}}, kParam, done); },
     "POST /guild/vault/7/items/exclude-ids?page=2&search=Sea%20Star", R"({"ids":[3,8]})"},
    {[](Done done) { GuildApiHelper::GetGuildVaultRankingDonation(7, kParam, done); },
     "GET /guild/vault/7/ranking-donate?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::GetGuildVaultMyRankingDonation(7, kParam, done); },
     "GET /guild/vault/7/my-ranking-donate?page=2&search=Sea%20Star"},
    {[](Done done) { GuildApiHelper::PostGuildVaultNonNftDonation({7, {{{2, 5}}}}, done); },
     "POST /guild/vault/donate-boosters", R"({"guild_id":7,"donate_booster":[{"amount":2,"booster_id":5}]})"},
    {[](Done done) { GuildApiHelper::PostGuildVaultCoinDonation({7, {{0.5, "SEKO"}}}, done); },
     "POST /guild/vault/donate-coins", R"({"guild_id":7,"coin":{"amount":0.5,"coin_type":"SEKO"}})"},
    {[](Done done) { GuildApiHelper::PostGuildVaultNftDonation({7, {{3, 8}}}, done); },
     "POST /guild/vault/donate-items", R"({"guild_id":7,"item_tokens":[3,8]})"},
    {[](Done done) { GuildApiHelper::PostGuildVaultNftTicketDonation({7, {{{2, 5}}}}, done); },
     "POST /guild/vault/donate-tickets", R"({"guild_id":7,"tickets":[{"amount":2,"ticket_token":5}]})"},
    {[](Done done) {
         // The list itself is the body, an array without an object around it, in the order given:
         // first 5 of ORVA_NEW, then 2 of TALIN_NEW. It takes two entries to see that order. The
         // guild's id 7 comes after the list in the call, but is expected at the end of the path
         // and not in the body.
         GuildApiHelper::PostDepositGuildRevenueIntoGuildVault({{5, "ORVA_NEW"}, {2, "TALIN_NEW"}}, 7, done);
     },
     "POST /guild/vault/deposit-vault/guild-revenue/7",
     R"([{"total":5,"type_item":"ORVA_NEW"},{"total":2,"type_item":"TALIN_NEW"}])"},
    {[](Done done) { GuildApiHelper::PostGuildVaultCheckNonce(kParam, done); },
     "POST /guild/vault/check-nonce", R"({"page": 2,"search": "Sea Star"})"},
    {[](Done done) { GuildApiHelper::PostGuildVaultDeposit(7, 12.5, "ORVA_NEW", done); },
     "POST /guild/vault/deposit-vault/guild-revenue/7/12.5/ORVA_NEW"},

    // LoginApiHelper
    {[](Done done) { LoginApiHelper::ConnectVRX("ann", "0123", done); }, "POST /user/connect-vrx",
     R"({"username": "ann","password": "0123"})"},

    // GameplayApiHelper
    {[](Done done) { GameplayApiHelper::GetRaceProcessById("a/b?", done); }, "GET /races/a%2Fb%3F/result"},
    {[](Done done) { GameplayApiHelper::GetRaceSocketProcessDetailById("a/b?", done); },
     "GET /races/a%2Fb%3F/live"},
    {[](Done done) { GameplayApiHelper::GetRacePrizeById("a/b?", done); }, "GET /races/a%2Fb%3F/prize"},

    // LumacastApiHelper
    {[](Done done) { LumacastApiHelper::GetTrackView(done); }, "POST /lumacast/track-view"},
    {[](Done done) { LumacastApiHelper::IncrementView(done); }, "PUT /lumacast/increment-view"},
    {[](Done done) { LumacastApiHelper::GetRewardBoosters(done); }, "GET /lumacast/reward-boosters"},
    {[](Done done) { LumacastApiHelper::UpdateAdRequired(done); }, "PUT /lumacast/update-ad-required"},
};

// These stand apart because other headers are expected of them. Login is chosen by its arguments:
// two texts, a table and a single text each lead to a path of their own. With two texts the user
// name is trimmed and the password is not: " ann " is sent as "ann", while " 12" keeps its blank,
// since a blank may belong to a password.
const Call kCallsBeforeSignIn[] = {
    {[](Done done) { LoginApiHelper::Login(" ann ", " 12", done); }, "POST /auth/mobile-login/present",
     R"({"username": "ann","password": " 12"})"},
    {[](Done done) { LoginApiHelper::Login({{"address", "0xab"}, {"device_type", "MOBILE"}}, done); },
     "POST /auth/login", R"({"address": "0xab","device_type": "MOBILE"})"},
    {[](Done done) { LoginApiHelper::Login("0xab", done); }, "POST /auth/mobile-login",
     R"({"address": "0xab"})"},
    {[](Done done) { LoginApiHelper::GetVertifyCode("0xab", done); }, "GET /auth/mobile-login",
     R"({"address": "0xab"})"},
    {[](Done done) { LoginApiHelper::UpdatePassword("0xab", done); }, "POST /auth/mobile-login",
     R"({"address": "0xab"})"},
    {[](Done done) { LoginApiHelper::SignUpAccount("0xab", done); }, "POST /auth/mobile-login",
     R"({"address": "0xab"})"},
    {[](Done done) { LoginApiHelper::GetRandomMessage(done); }, "GET /auth/random-message"},
    {[](Done done) { MainMenuApiHelper::CheckAccountWhiteList("a@b.c", done); },
     "POST /user/check-white-list", R"({"email": "a@b.c"})"},
    {[](Done done) { SplashApiHelper::CheckVersion("ANDROID", "1.2.3", done); },
     "GET /app-version?type=ANDROID&version=1.2.3"},
    {[](Done done) { SplashApiHelper::GetAssetbundle("Android", done); },
     "GET /client/assetbundles-for-nft-item?os=Android"},
};

// Gives each test a new game with a player signed in; googletest builds the fixture anew for every
// TEST_F, so the requests of one test don't reach the next. A test asks, either through Ask or by
// calling a helper directly, and then looks at the last request that game.http holds. Nothing
// waits in between, so the request must have been sent by the time the call returns.
class Endpoints : public testing::Test {
protected:
    // Runs after the members below are set up, so network can be used here although it is declared
    // further down.
    Endpoints() {
        game.Add<WebRequestManager>();
        // The token's text turns up again in the expected header "Bearer token", so the two must
        // change together. It is set for the requests before the sign-in as well: their test thus
        // shows that the helpers leave the token out by themselves, not that there was none to
        // send.
        network.InitSignInfo({.access_token = "token"});
    }

    /// As one of the player's deeds, for those that cost something.
    void Ask(const Call& call) {
        // The new action joins the list before the arguments are worked out, so the count includes
        // it: the first deed of a test gets 1, the second 2. That keeps deeds apart even where two
        // rows share a line, as those of SendToMarket do. The row's function is handed over
        // uncalled and gets its callback from the action, which is why a row with a null function
        // can't be asked this way.
        deeds.emplace_back(&app).Run({.deed = {call.line, int(deeds.size()), Truths::OfBalances()},
                                      .send = call.ask,
                                      .waiting = Action::Nothing});
    }
    // Looks at the last request alone, so it must come right after the call it belongs to. Headers
    // are left to the tests, because they differ between the groups of endpoints.
    void ExpectSent(const Call& call) {
        const auto sent = game.http->Last();
        // Fatal, unlike the checks below: they read through sent, and without a request there is
        // nothing to read. The line names the row, since the condition alone would only say that
        // something was false.
        ASSERT_TRUE(sent) << call.line;
        // The prefix is asked for rather than written down, so the tests hold for whatever address
        // the network manager uses. An endpoint with a path wouldn't do: the path would count in
        // the length cut off below, and the compared text would lack its beginning.
        const QString api = network.GetURL(API::VideoStream);  // the one endpoint without a path
        // The next step cuts by length and doesn't look at what it cuts, so a wrong prefix of the
        // same length would pass there. Here the cut part is compared as well.
        EXPECT_TRUE(sent->address.startsWith(api));
        // With the prefix cut off, a request for race 7 leaves /races/7; the method and a space in
        // front make it "GET /races/7", as the rows write it. EXPECT_STREQ compares the
        // characters, where EXPECT_EQ would compare two pointers.
        EXPECT_STREQ((sent->method + ' ' + sent->address.mid(api.size()).toUtf8()).constData(), call.line);
        // An empty expected text is compared like any other, so a request that suddenly carries a
        // body fails here. Many rows share the same body, so the message needs the line to tell
        // which one failed.
        EXPECT_STREQ(sent->body.constData(), call.body) << call.line;
    }

    // The order of these members matters. They are set up from top to bottom, and network and app
    // refer to what game.Add returns, so game has to come first. They are destroyed from bottom to
    // top, so the actions, which were given the address of app, go before the game does.
    TestGame game;
    NetworkManager& network = game.Add<NetworkManager>();
    GameApp& app = game.Add<GameApp>();
    // A list leaves its elements where they are when another is added, while a vector would move
    // them as it grows. The tests that go through a table add an action for each row, and the
    // actions stay until the fixture ends.
    std::list<Action> deeds;
};

}  // namespace

// Goes through the whole table in one game. The checks of the headers don't stop at a failure, so
// one run can report several wrong rows, told apart by their lines.
TEST_F(Endpoints, AreAskedForTheSignedInPlayer) {
    for (const Call& call : kCalls) {
        // Without this, a helper that sends nothing would have the previous row's request
        // compared, and the failure would speak of a wrong address instead of a missing request.
        // Only the requests are cleared; the actions stay in deeds.
        game.http->sent.clear();
        Ask(call);
        ExpectSent(call);
        const auto sent = game.http->Last();
        // The scheme and a space, then the access token from the fixture's constructor. A helper
        // that builds its request without the token is found here by its line.
        EXPECT_EQ(sent->Header("Authorization"), "Bearer token") << call.line;
        // Expected of the GET requests too, though they have no body to describe.
        EXPECT_EQ(sent->Header("Content-Type"), "application/json") << call.line;
        EXPECT_EQ(sent->Header("X-CLIENT-NAME"), "TNAPP") << call.line;
        EXPECT_EQ(sent->Header("Access-Control-Allow-Origin"), "*") << call.line;
    }
}

// The counterpart of the test above, run with a token at hand. Address, method and body are
// compared in the same manner, but the two headers below must be empty.
TEST_F(Endpoints, BeforeTheSignInCarryNoToken) {
    for (const Call& call : kCallsBeforeSignIn) {
        game.http->sent.clear();
        Ask(call);
        ExpectSent(call);
        EXPECT_EQ(game.http->Last()->Header("Authorization"), "") << call.line;
        // The client's name goes together with the token: the other table expects both, this one
        // neither.
        EXPECT_EQ(game.http->Last()->Header("X-CLIENT-NAME"), "") << call.line;
    }
}

// Makes the same request twice, first with no key configured and then with one. The file is added
// halfway, so the parts can't change places. That order also shows that a missing key isn't
// remembered: the second call finds the file though the first one didn't.
TEST_F(Endpoints, BroadcastsHaveAKeyOfTheirOwn) {
    // Collects the ends instead of keeping the last one, so that a request that ends twice is
    // noticed.
    std::vector<RequestEnd> ends;
    // Two things are listened for. The callback for the answer must not run, since nothing was
    // asked, and FAIL reports it if it does. The one given to WhenEnded must run and tells how the
    // request ended.
    GameplayApiHelper::GetDataRaceLive("30", RequestCallback(&game.owner, [](bool, int, const QByteArray&) {
                                                 FAIL();
                                             }).WhenEnded([&](RequestEnd end) { ends.push_back(end); }));
    // Compares number and value at once: exactly one end, and it is Unnoticed. This is checked
    // right after the call, so the end has to be told before GetDataRaceLive returns, and a caller
    // that waits for it isn't left waiting.
    EXPECT_EQ(ends, std::vector{RequestEnd::Unnoticed});
    EXPECT_FALSE(game.http->Last()) << "without a key nothing is sent";

    // The text ends in a line break, as text files often do, and the header below is expected
    // without it. In HTTP a line break ends the header, so a value that kept it would spoil the
    // request.
    game.files->configuration["api_key.txt"] = "secret\r\n";
    GameplayApiHelper::GetDataRaceLive("30", {});
    // No function is needed, because the helper has been called directly, and no body is given, so
    // an empty one is expected. The address must begin with the API's prefix like those of the
    // tables.
    ExpectSent({nullptr, "GET /internal/race/30/race-data"});
    EXPECT_EQ(game.http->Last()->Header("x-api-key"), "secret");
    // Covers both calls, since the log is from the whole test, and joining its lines lets one
    // search do. A message that merely contains this word would fail as well, so the key's text
    // must be one that no log line uses.
    EXPECT_FALSE(game.log.join("").contains("secret"));
}

TEST_F(Endpoints, OfPicturesGetAForm) {
    // A tiny picture is enough: QImage leaves the pixels of a new image unset, and none of the
    // checks looks at them. The empty braces stand for a callback that isn't needed, since only
    // the request is looked at.
    MainMenuApiHelper::UpdateAva("ID5_12_31_2024", QImage(2, 2, QImage::Format_RGB32), "Ana", {});
    // This also demands an empty body: the picture must travel in the form, which the request
    // keeps apart from the body. A helper that wrote its values as JSON into the body would fail
    // here.
    ExpectSent({nullptr, "POST /user/update-information"});
    EXPECT_FALSE(game.http->Last()->form.empty());
    // The content type of a form names the boundary between its parts, which is known only where
    // the form is put together. The application/json of the other requests would make the server
    // read the parts wrongly.
    EXPECT_EQ(game.http->Last()->Header("Content-Type"), "") << "the form has its own";
    // Leaving out one header mustn't cost the other: the request still belongs to the signed-in
    // player.
    EXPECT_EQ(game.http->Last()->Header("Authorization"), "Bearer token");
}

// Neither request goes through ExpectSent, which wants an address that begins with the API's
// prefix. Here the address is compared whole, with nothing cut off.
TEST_F(Endpoints, OfPlainTextsGetTheirWholeAddress) {
    SplashApiHelper::GetAssetBundleVersion({});
    // The expected address is asked for, so the test holds wherever the file lies, and it shows
    // that the helper adds neither a path nor a query.
    EXPECT_EQ(game.http->Last()->address, network.GetAssetBundleVersionUrl());

    GameplayApiHelper::GetRaceProcessByUrl("http://files.example/steps.json", {});
    // An address given by the caller is used as it is, without a prefix and without escapes: its
    // slashes stay, unlike those of an id that goes into a path. Had the helper sent nothing, the
    // last request would still be the one above, and its address would be compared.
    EXPECT_EQ(game.http->Last()->address, "http://files.example/steps.json");
    // Empty as a whole, which is stricter than looking for single headers. Such an address may
    // belong to another server, so neither the player's token nor the client's name may go along.
    EXPECT_TRUE(game.http->Last()->headers.empty());
}
