#include "guild/GuildController.h"

#include "api/GuildApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/Reading.h"

namespace Trovenna {

namespace {

ParameterTable FirstPage() {
    return {{"limit", 10}, {"page", 1}};
}

ParameterTable FirstPageByRank() {
    return {{"limit", 10}, {"page", 1}, {"sort", "rank-desc"}};
}

GuildController::PageSource WithoutDroppedKeys(GuildController::PageSource send) {
    return [send, last = std::make_shared<ParameterTable>()](const ParameterTable& query,
                                                             const RequestCallback& answer) {
        for (const auto& [key, value] : std::exchange(*last, query))
            if (!query.Contains(key)) GuildController::Instance()->RemoveQuery({key});
        send(query, answer);
    };
}

}  // namespace

// What is known

std::optional<GuildRecord> GuildController::GetGuildDetail(int guildId) const {
    if (!_guildRecords.contains(guildId)) return {};
    return _guildRecords.value(guildId);
}

bool GuildController::IsJoinedGuild() const {
    return GameApp::Instance()->UserInfomation.guild_id != 0;
}

bool GuildController::IsEnoughFee() const {
    return _guildMasterData && Decimal::FromDouble(GameApp::Instance()->GetResourcesAmount(FeeCurrency)) >=
                                   Decimal::FromDouble(_guildMasterData->fee);
}

bool GuildController::LocalUserIsMemberOfGuild(const QString& guildTag) const {
    return MyGuildInfo && MyGuildInfo->guild_tag == guildTag;
}

// The shared query

const ParameterTable& GuildController::SharedQuery(const ParameterTable& defaults,
                                                   const ParameterTable& param) {
    if (!_query) _query = defaults;
    for (const auto& [key, value] : param) (*_query)[key] = value;
    return *_query;
}

void GuildController::RemoveQuery(const QStringList& keys) {
    if (!_query) return;
    for (const QString& key : keys) _query->Remove(key);
}

void GuildController::ResetValue() {
    _guildRecords.clear();
    ResetQuery();
}

GuildController::PageSource GuildController::Pages(ListOfAll list) {
    return WithoutDroppedKeys([list](const ParameterTable& query, const RequestCallback& answer) {
        (Instance()->*list)(query, answer);
    });
}

GuildController::PageSource GuildController::Pages(ListOfGuild list, int guildId) {
    return WithoutDroppedKeys([list, guildId](const ParameterTable& query, const RequestCallback& answer) {
        (Instance()->*list)(guildId, query, answer);
    });
}

// Lists

void GuildController::GetGuildList(const ParameterTable& param, const RequestCallback& answer) {
    if (!_query) _guildRecords.clear();
    RequestCallback keep(
        this, [=, this, isPage = param.Contains("page")](bool, int code, const QByteArray& body) {
            if (isPage && code == 200)
                for (const GuildRecord& guild : ReadRecord<GuildListResponse>(body).data.records)
                    if (!_guildRecords.contains(guild.id)) _guildRecords.insert(guild.id, guild);
            answer.Answer(code, body);
        });
    keep.WhenEnded([answer](RequestEnd end) {
        if (end != RequestEnd::Answered) answer.End(end);
    });
    GuildApiHelper::GetGuildList(SharedQuery(FirstPage(), param), keep);
}

void GuildController::GetMyHorse(const ParameterTable& param, const RequestCallback& answer) {
    GuildApiHelper::GetGuildFarmMyHorse(SharedQuery(FirstPage(), param), answer);
}

void GuildController::GetGuildHorseFarm(int guildId, const ParameterTable& param,
                                        const RequestCallback& answer) {
    GuildApiHelper::GetGuildHorseFarm(guildId, SharedQuery(FirstPageByRank(), param), answer);
}

void GuildController::GetGuildHorseOwner(int guildId, const ParameterTable& param,
                                         const RequestCallback& answer) {
    GuildApiHelper::GetGuildHorseOwner(guildId, SharedQuery(FirstPageByRank(), param), answer);
}

void GuildController::GetGuildMember(int guildId, const ParameterTable& param,
                                     const RequestCallback& answer) {
    GuildApiHelper::GetGuildMember(guildId, SharedQuery(FirstPageByRank(), param), answer);
}

void GuildController::GetUserApplication(int guildId, const ParameterTable& param,
                                         const RequestCallback& answer) {
    GuildApiHelper::GetUserApplication(guildId, SharedQuery(FirstPage(), param), answer);
}

void GuildController::GetUserBlacklist(int guildId, const ParameterTable& param,
                                       const RequestCallback& answer) {
    GuildApiHelper::GetUserBlacklist(guildId, SharedQuery(FirstPage(), param), answer);
}

void GuildController::GetHorseBlacklist(int guildId, const ParameterTable& param,
                                        const RequestCallback& answer) {
    GuildApiHelper::GetHorseBlacklist(guildId, SharedQuery(FirstPage(), param), answer);
}

// Other look-ups

void GuildController::GetGuildHorseAvailable(const ParameterTable& param,
                                             const Got<HorseDetailListData>& callBackSuccess,
                                             const Callback<>& callBackFail) {
    GuildApiHelper::GetGuildHorseAvailable(
        param, Read<HorseDetailListDataResponse>(this, Reading::Told, callBackSuccess, callBackFail));
}

void GuildController::GetGuildMyHorseOnFarm(const ParameterTable& param,
                                            const Got<HorseDetailListData>& callBackSuccess,
                                            const Callback<>& callBackFail) {
    GuildApiHelper::GetGuildMyHorseOnFarm(
        param, Read<HorseDetailListDataResponse>(this, Reading::Told, callBackSuccess, callBackFail)
                   .Holding(ShowBusyPopup()));
}

void GuildController::GetHorseDetailInGuildFarm(int horseId, const Got<GuildHorseDetailData>& callback,
                                                const Callback<>& callBackFail) {
    GuildApiHelper::GetHorseDetailInGuildFarm(
        horseId, Read<GuildHorseDetailResponse>(this, Reading::Quiet, callback, callBackFail)
                     .Holding(ShowBusyPopup()));
}

void GuildController::GetGuildMemberDetail(int userId, int guildId, const Got<GuildMemberRecord>& callback,
                                           const Callback<>& callBackFail) {
    GuildApiHelper::GetGuildMemberDetail(
        userId, guildId, Read<GuildMemberDetailResponse>(this, Reading::Quiet, callback, callBackFail));
}

void GuildController::GetMasterData(const Got<GuildMasterData>& callBackSuccess,
                                    const Callback<>& callBackFail) {
    const auto keep = [=, this](const GuildMasterData& data) {
        _guildMasterData = data;
        callBackSuccess(data);
    };
    GuildApiHelper::GetGuildMasterData(Read<GuildMasterResponse>(this, Reading::Quiet, keep, callBackFail));
}

void GuildController::GetGuildDetailById(int guildId, const Got<GuildRecord>& callback,
                                         const Callback<>& callBackFail) {
    const auto keep = [=, this](const GuildRecord& guild) {
        callback(guild);
        if (guildId == GameApp::Instance()->UserInfomation.guild_id) MyGuildInfo = guild;
    };
    GuildApiHelper::GetGuildDetail(guildId,
                                   Read<GuildInformationResponse>(this, Reading::Quiet, keep, callBackFail));
}

}  // namespace Trovenna
