#pragma once

#include <QHash>
#include <QImage>
#include <optional>

#include "api/RequestCallback.h"
#include "api/records/GuildRecords.h"
#include "base/DSingleton.h"
#include "engine/data/ParameterTable.h"
#include "guild/actions/GuildActionRunner.h"

namespace Trovenna {

/// This is how the player's guild stands by now.
struct OnGuildRead : Signal<const GuildRecord&> {};

/// Through it all guild windows talk to the server. It knows the player's own guild, looks things up, and
/// does what changes a guild: it asks the player first, and tells them what came of it.
///
/// Every callback may be left out. What an action changes here it changes even if its window has gone.
class GuildController : public DSingleton<GuildController> {
public:
    static constexpr auto FeeCurrency = "ORVA_NEW";

    // What is known

    std::optional<GuildRecord> MyGuildInfo;

    GuildRole MyRole() const { return MyGuildInfo ? MyGuildInfo->Role() : GuildRole::GUEST; }
    const std::optional<GuildMasterData>& GetGuildMasterData() const { return _guildMasterData; }
    /// As a page of the guild list showed it.
    std::optional<GuildRecord> GetGuildDetail(int guildId) const;
    bool IsJoinedGuild() const;
    bool IsEnoughFee() const;
    bool LocalUserIsMemberOfGuild(const QString& guildTag) const;

    void ResetValue() { _guildRecords.clear(); }  ///< forgets the guilds that the list has shown

    // Lists: the first page, and the best first, unless `param` says otherwise

    void GetGuildList(const ParameterTable& param, const CallbackFor<GuildListResponse>& answer);
    void GetMyHorse(const ParameterTable& param, const CallbackFor<GuildFarmMyHorseResponse>& answer);
    void GetGuildHorseFarm(int guildId, const ParameterTable& param,
                           const CallbackFor<GuildFarmMyHorseResponse>& answer);
    void GetGuildHorseOwner(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildMemberResponse>& answer);
    void GetGuildMember(int guildId, const ParameterTable& param,
                        const CallbackFor<GuildMemberResponse>& answer);
    void GetUserApplication(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildMemberResponse>& answer);
    void GetUserBlacklist(int guildId, const ParameterTable& param,
                          const CallbackFor<GuildMemberResponse>& answer);
    void GetHorseBlacklist(int guildId, const ParameterTable& param,
                           const CallbackFor<GuildHorseBlacklistResponse>& answer);

    /// One of these lists as the source of a PagedList.
    ///
    ///     members.From(GuildController::Pages(&GuildController::GetGuildMember, id));
    template <class Response>
    using ListOfGuild = void (GuildController::*)(int, const ParameterTable&, const CallbackFor<Response>&);
    template <class Response>
    static auto Pages(ListOfGuild<Response> list, int guildId) {
        return [=](const ParameterTable& query, const CallbackFor<Response>& answer) {
            (Instance()->*list)(guildId, query, answer);
        };
    }

    // Other look-ups. Only the two lists of horses tell the player of a failure.

    template <class Record>
    using Got = Callback<const Record&>;

    void GetGuildHorseAvailable(const ParameterTable& param, const Got<HorseDetailListData>& callBackSuccess,
                                const Callback<>& callBackFail = {});
    void GetGuildMyHorseOnFarm(const ParameterTable& param, const Got<HorseDetailListData>& callBackSuccess,
                               const Callback<>& callBackFail = {});
    void GetHorseDetailInGuildFarm(int horseId, const Got<GuildHorseDetailData>& callback,
                                   const Callback<>& callBackFail = {});
    void GetGuildMemberDetail(int userId, int guildId, const Got<GuildMemberRecord>& callback,
                              const Callback<>& callBackFail = {});
    void GetMasterData(const Got<GuildMasterData>& callBackSuccess = {}, const Callback<>& callBackFail = {});
    /// The player's own guild becomes MyGuildInfo, after `callback` has run.
    void GetGuildDetailById(int guildId, const Got<GuildRecord>& callback = {},
                            const Callback<>& callBackFail = {});

    // The guild itself

    void CreateGuild(const ParameterTable& param, const Callback<int>& callbackSuccess,
                     const Callback<>& callbackFail = {});
    /// The logo is `texture`, else the standard one at `avatar`, else it stays.
    void UpdateGuildInformation(const QString& name, const QString& avatar, const QImage& texture,
                                const QString& textureExtension, const QString& description,
                                bool needApproval, const QString& tag, int totalRace,
                                const Callback<>& callbackSuccess, const Callback<>& callbackFail = {});
    void EditIncome(int guildIncome, int ownerIncome, int memberIncome, const Callback<>& callback = {});
    void WithdrawCurrencyByGuildMaster(const QString& currencyKind, double inputAmount,
                                       const Callback<>& callbackSuccess = {});
    void DisbandGuild(const Callback<>& callback = {});

    // Its people

    void JoinGuild(int guildId, const Callback<>& callbackSuccess = {}, const Callback<>& callbackFail = {});
    void ApplyToGuild(int guildId, const Callback<>& callback = {}, const Callback<>& callbackFail = {});
    void LeaveGuild(int guildId, const Callback<>& callback = {});
    void ApproveUserToGuild(int guildId, int userId, const Callback<>& callback = {},
                            const Callback<>& callbackFail = {});
    void RejectUserToGuild(int guildId, int userId, const Callback<>& callback = {},
                           const Callback<>& callbackFail = {});
    void UpdateUserRole(int guildId, int userId, GuildRole newRole, const Callback<>& callback = {},
                        const Callback<>& callbackFail = {});
    void CedeGuildMaster(int guildId, int userId, const Callback<>& callback = {},
                         const Callback<>& callbackFail = {});
    void RemoveFromGuild(int guildId, int userId, const Callback<>& callback = {},
                         const Callback<>& callbackFail = {});
    void SendToBlacklist(int guildId, int userId, const Callback<>& callback = {},
                         const Callback<>& callbackFail = {});
    void RemoveUserFromBlacklist(int guildId, int userId, const Callback<>& callback = {},
                                 const Callback<>& callbackFail = {});

    // Its horses

    void SendHorseToBlacklist(int guildId, int horseId, const QString& horseName,
                              const Callback<>& callback = {}, const Callback<>& callbackFail = {});
    void RemoveHorseFromBlacklist(int horseId, const Callback<>& callback = {},
                                  const Callback<>& callbackFail = {});
    void RemoveHorseFromGuild(int horseId, const Callback<>& callback = {},
                              const Callback<>& callbackFail = {});
    void PutHorseToGuildFarm(int guidId, const QList<int>& horseIds, const Callback<>& callBackSuccess = {},
                             const Callback<>& callBackFail = {});
    void WithDrawFromGuild(int horseId, const QString& lendingStatus, const Callback<>& callbackSuccess = {},
                           const Callback<>& callbackFail = {});
    void SendHorseToMarket(int horseId, const QList<PriceConfig>& priceConfigs,
                           const Callback<>& callbackSuccess = {});
    void CancelLending(int horseId, const Callback<>& callbackSuccess = {},
                       const Callback<>& callbackFail = {});
    void RentHorse(int horseId, bool isMsp, const QString& mspExpiredDate, const PriceConfig& priceConfig,
                   const Callback<>& callbackSuccess = {});
    void CancelRenting(int horseId, const Callback<>& callbackSuccess = {},
                       const Callback<>& callbackFail = {});
    /// These two go by the wallet.
    void AddHorse(int horseId, const Callback<>& callBackSuccess = {}, const Callback<>& callBackFail = {});
    void WithDrawToWallet(int horseId, const Callback<>& callbackSuccess = {},
                          const Callback<>& callbackFail = {});

    /// Closes the popups, and shows the toast after so many seconds.
    void CloseAllAndShowMessage(const QString& message, double durationDelayShow);

private:
    QHash<int, GuildRecord> _guildRecords;
    std::optional<GuildMasterData> _guildMasterData;
    GuildActionRunner m_actions{this};
};

}  // namespace Trovenna
