/*
 * Gives the fake server an answer with status 200 for the usual requests of a game in which
 * nothing goes wrong. A rule goes by the end of the path and holds only for requests sent after it
 * was made, so a test calls this before the game begins to ask.
 */
#pragma once

#include "api/ServerSettings.h"
#include "support/TestDevice.h"

/// Where the server keeps its list of bundle versions; a path that nobody asks for where it has none.
inline QString BundleVersions() {
    using namespace Trovenna;
    const QUrl list(ServerSettings::For(GameBuildConfig::instance().serverMode).assetBundleVersion);
    // An empty text is the end of any path, so a rule made with it would fit requests that have
    // nothing to do with the list.
    return list.isEmpty() ? "no list" : list.path();
}

/// A server on which everything goes well for a player called Ana.
inline void AnswerAsUsual(TestHttp& http) {
    // The server's time is the same number as the device's `unixAtStart`, so both agree at the
    // start; this answer then stays fixed while the device's clock runs on. The second race lacks
    // most fields and has markup in its name, so lists meet both cases.
    const std::pair<const char*, const char*> answers[] = {
        {"/app-version",
         R"({"code":200,"data":{"url":"https://store.example/game","has_new_version":false}})"},
        {"/currentTime", R"({"current_time":1700000000000})"},
        {"/assetbundles-for-nft-item", R"({"code":200,"data":[]})"},
        {"/auth/mobile-login/present", R"({"code":200,"data":{"user_id":7,"access_token":"token-7"}})"},
        {"/user/information",
         R"({"code":200,"data":{"id":7,"name":"Ana","public_address":"0xAna","vrx_id":"v7"}})"},
        {"/user/user-items",
         R"({"code":200,"data":{"items":[{"item_type":"ORVA_NEW","amount":1250},{"item_type":"TALIN_NEW","amount":80}]}})"},
        {"/user/user-tokens", R"({"code":200,"data":{"tokens":[{"token_type":"SEKO","amount":3.5}]}})"},
        {"/user/sync-horse", R"({"code":200})"},
        {"/user/notifications/unread", R"({"code":200,"data":[]})"},
        {"/weather/current", R"({"code":200,"data":{"name":"CLEAR"}})"},
        {"/master-data/race-type", R"({"code":200,"data":[]})"},
        {"/items/master-data",
         R"({"code":200,"data":{"energy_items":{"FULL":{"boost":{"price":80,"currency":"TALIN_NEW"}},)"
         R"("NOT_FULL":{"boost":{"price":2.5,"currency":"ORVA_NEW"}}}}})"},
        {"/item-shops/master-data", R"({"code":200,"data":{"fee_percent":5}})"},
        {"/races/next-race", R"({"code":200,"data":{"records":[]}})"},
        {"/races/list",
         R"({"code":200,"data":{"records":[{"id":5,"name":"Tokyo Cup","distance":1800,"field_type":"TURF",)"
         R"("racing_class_name":"Class 3","registered":4,"max_gate":12,"entry_fee":25,"total_prize":1250.5,)"
         R"("course":{"name":"TOKYO"}},{"id":6,"name":"<b>Night</b> Sprint","max_gate":8}]}})"},
    };
    for (const auto& [path, answer] : answers) http.Always(path, 200, answer);
    http.Always(BundleVersions(), 200, "[]");
}
