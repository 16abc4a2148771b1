/*
 * Sends the guild look-ups to the server and keeps some of what comes back: guilds seen in list
 * pages, the master data and the player's own guild. The list calls fill in missing paging
 * parameters and leave the answer to the caller. The other look-ups go through a Reading that
 * takes a success and a failure callback. The checks on fee and guild tag use the kept data, so
 * they are false until it is there.
 */
#include "guild/GuildController.h"

#include "api/GuildApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/Reading.h"

namespace Trovenna {

namespace {

// The caller's entries overwrite the defaults: {page: 3} gives limit 10 and page 3, and a `sort`
// of the caller's replaces the one by rank. `query` is taken by value, so the caller's table stays
// as it was.
ParameterTable FirstPage(const ParameterTable& param, ParameterTable query = {{"limit", 10}, {"page", 1}}) {
    for (const auto& [key, value] : param) query[key] = value;
    return query;
}

ParameterTable FirstPageByRank(const ParameterTable& param) {
    return FirstPage(param, {{"limit", 10}, {"page", 1}, {"sort", "rank-desc"}});
}

/// For look-ups whose refusal is told without a title.
Reading Untitled(GuildController* owner) {
    Reading reading(owner);
    reading.title.clear();
    return reading;
}

}  // namespace

// What is known

std::optional<GuildRecord> GuildController::GetGuildDetail(int guildId) const {
    if (!_guildRecords.contains(guildId)) return {};
    return _guildRecords.value(guildId);
}

bool GuildController::IsJoinedGuild() const {
    // This goes by the user's record, where 0 means no guild, so it can be true while MyGuildInfo
    // is still empty.
    return GameApp::Instance()->UserInfomation.guild_id != 0;
}

bool GuildController::IsEnoughFee() const {
    // Without master data this is false whatever the player owns. Both amounts are compared as
    // Decimal, and an amount equal to the fee is enough.
    return _guildMasterData && Decimal::FromDouble(GameApp::Instance()->GetResourcesAmount(FeeCurrency)) >=
                                   Decimal::FromDouble(_guildMasterData->fee);
}

bool GuildController::LocalUserIsMemberOfGuild(const QString& guildTag) const {
    return MyGuildInfo && MyGuildInfo->guild_tag == guildTag;
}

// Lists

void GuildController::GetGuildList(const ParameterTable& param,
                                   const CallbackFor<GuildListResponse>& answer) {
    RequestCallback keep(
        this, [=, this, isPage = param.Contains("page")](bool, int code, const QByteArray& body) {
            // isPage looks at the caller's own parameters, not at the page that FirstPage adds, so
            // a call without a page leaves the store alone. A guild already stored keeps its first
            // copy, even if a later page brings newer figures, until ResetValue clears it.
            if (isPage && code == 200)
                for (const GuildRecord& guild : ReadRecord<GuildListResponse>(body).data.records)
                    if (!_guildRecords.contains(guild.id)) _guildRecords.insert(guild.id, guild);
            // The caller is answered after the guilds are stored, so its handler can already find
            // them with GetGuildDetail. Codes other than 200 are passed on as well.
            answer.Answer(code, body);
        });
    // `keep` stands between the request and `answer`, so a request that ends unanswered has to be
    // passed on here. One that was answered has already been handed over above and is left out.
    keep.WhenEnded([answer](RequestEnd end) {
        if (end != RequestEnd::Answered) answer.End(end);
    });
    GuildApiHelper::GetGuildList(FirstPage(param), keep);
}

void GuildController::GetMyHorse(const ParameterTable& param,
                                 const CallbackFor<GuildFarmMyHorseResponse>& answer) {
    GuildApiHelper::GetGuildFarmMyHorse(FirstPage(param), answer);
}

void GuildController::GetGuildHorseFarm(int guildId, const ParameterTable& param,
                                        const CallbackFor<GuildFarmMyHorseResponse>& answer) {
    GuildApiHelper::GetGuildHorseFarm(guildId, FirstPageByRank(param), answer);
}

void GuildController::GetGuildHorseOwner(int guildId, const ParameterTable& param,
                                         const CallbackFor<GuildMemberResponse>& answer) {
    GuildApiHelper::GetGuildHorseOwner(guildId, FirstPageByRank(param), answer);
}

void GuildController::GetGuildMember(int guildId, const ParameterTable& param,
                                     const CallbackFor<GuildMemberResponse>& answer) {
    GuildApiHelper::GetGuildMember(guildId, FirstPageByRank(param), answer);
}

void GuildController::GetUserApplication(int guildId, const ParameterTable& param,
                                         const CallbackFor<GuildMemberResponse>& answer) {
    GuildApiHelper::GetUserApplication(guildId, FirstPage(param), answer);
}

void GuildController::GetUserBlacklist(int guildId, const ParameterTable& param,
                                       const CallbackFor<GuildMemberResponse>& answer) {
    GuildApiHelper::GetUserBlacklist(guildId, FirstPage(param), answer);
}

void GuildController::GetHorseBlacklist(int guildId, const ParameterTable& param,
                                        const CallbackFor<GuildHorseBlacklistResponse>& answer) {
    GuildApiHelper::GetHorseBlacklist(guildId, FirstPage(param), answer);
}

// Other look-ups

void GuildController::GetGuildHorseAvailable(const ParameterTable& param,
                                             const Got<HorseDetailListData>& callBackSuccess,
                                             const Callback<>& callBackFail) {
    // The parameters go out as they are, with no default page or limit, unlike those of the lists
    // above.
    GuildApiHelper::GetGuildHorseAvailable(param,
                                           Untitled(this).Into(Reading::Told, callBackSuccess, callBackFail));
}

void GuildController::GetGuildMyHorseOnFarm(const ParameterTable& param,
                                            const Got<HorseDetailListData>& callBackSuccess,
                                            const Callback<>& callBackFail) {
    GuildApiHelper::GetGuildMyHorseOnFarm(
        param, Untitled(this).Into(Reading::Told, callBackSuccess, callBackFail).Holding(ShowBusyPopup()));
}

void GuildController::GetHorseDetailInGuildFarm(int horseId, const Got<GuildHorseDetailData>& callback,
                                                const Callback<>& callBackFail) {
    GuildApiHelper::GetHorseDetailInGuildFarm(
        horseId, Read(this, Reading::Quiet, callback, callBackFail).Holding(ShowBusyPopup()));
}

void GuildController::GetGuildMemberDetail(int userId, int guildId, const Got<GuildMemberRecord>& callback,
                                           const Callback<>& callBackFail) {
    GuildApiHelper::GetGuildMemberDetail(userId, guildId, Read(this, Reading::Quiet, callback, callBackFail));
}

void GuildController::GetMasterData(const Got<GuildMasterData>& callBackSuccess,
                                    const Callback<>& callBackFail) {
    // The data is stored before the callback runs, so IsEnoughFee already reckons with the new fee
    // inside it.
    const auto keep = [=, this](const GuildMasterData& data) {
        _guildMasterData = data;
        callBackSuccess(data);
    };
    GuildApiHelper::GetGuildMasterData(Read(this, Reading::Quiet, keep, callBackFail));
}

void GuildController::GetGuildDetailById(int guildId, const Got<GuildRecord>& callback,
                                         const Callback<>& callBackFail) {
    // The guild id is compared when the answer arrives, not when it was asked for. If guild 7 was
    // requested and the player's id is 0 by then, MyGuildInfo stays unchanged. As `callback` runs
    // first, it still sees the previous MyGuildInfo and must use its argument for the new figures.
    const auto keep = [=, this](const GuildRecord& guild) {
        callback(guild);
        if (guildId == GameApp::Instance()->UserInfomation.guild_id) MyGuildInfo = guild;
    };
    GuildApiHelper::GetGuildDetail(guildId, Read(this, Reading::Quiet, keep, callBackFail));
}

}  // namespace Trovenna
