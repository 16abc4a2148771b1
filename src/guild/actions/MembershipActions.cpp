// The actions of GuildController that change who and what belongs to a guild.
#include "api/GuildApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "api/WebRequestManager.h"
#include "base/FunctionUtils.h"
#include "base/RaceStatus.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/controls/RichText.h"
#include "engine/data/Record.h"
#include "guild/GuildController.h"
#include "guild/actions/MembershipTable.h"
#include "guild/actions/SendGuildInformation.h"
#include "kit/race/RaceCheck.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

namespace {

// Prefers the loaded guild record. Until that is there, the id in the player's own record serves,
// which is 0 after ForgetMembership.
int OwnGuildId() {
    const std::optional<GuildRecord>& guild = GuildController::Instance()->MyGuildInfo;
    return guild ? guild->id : GameApp::Instance()->UserInfomation.guild_id;
}

// Both records must be cleared together: with only the guild record gone, OwnGuildId would fall
// back to the player's guild_id and still name the old guild.
void ForgetMembership() {
    GuildController::Instance()->MyGuildInfo.reset();
    UserInfomation& player = GameApp::Instance()->UserInfomation;
    player.guild_id = 0;
    player.guild_tag.clear();
}

void LeaveDisbanded() {
    // Membership is forgotten first, so that whatever reacts to the closing and opening of windows
    // already finds the player without a guild.
    ForgetMembership();
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
    OpenMenuWindow(ScreenIds::SelectOptionGuildWindow, std::make_shared<SelectOptionGuildWindowProperties>());
}

// Works on a copy of the row, so the table keeps its placeholders for the next time. The row must
// have a question, since the optional is dereferenced unchecked. With the amount "500", Withdraw's
// text becomes "You are withdrawing 500", then the currency's icon in place of %2, then "from your
// guild."
GuildAction AskingAbout(GuildAction action, const QString& amount, const QString& currency) {
    action.question->message = action.question->message.arg(amount, FunctionUtils::GetIconCurrency(currency));
    return action;
}

/// Most requests name a guild and one of its players or horses.
GuildRequest RequestAbout(const QString& deed, void (*endpoint)(int, int, const RequestCallback&),
                          int guildId, int id, const Callback<>& done, const Callback<>& failed) {
    // After a lost answer the caller gets failed, not done, because known carries no result that
    // would tell whether the deed went through. The id, a player's or a horse's, serves both as
    // the deed's object and as the endpoint's second argument.
    return {.deed = GuildDeed(deed, id),
            .send = std::bind_front(endpoint, guildId, id),
            .done = done,
            .failed = failed,
            .known = InSight(failed)};
}

/// After a lost answer: the caller goes on, once, where the player is now in this guild, or in none for 0.
std::function<void()> IfMemberOf(int guildId, const Callback<>& done) {
    // The player's guild_id is read when the function is called, not when it is made. For guild
    // 42, a call while the record still says 0 does nothing and leaves the flag unset; a later
    // call that finds 42 goes on, and further ones are ignored. The flag is shared so that copies
    // of the function count as one.
    return [=, goOn = InSight(done), hasGoneOn = std::make_shared<bool>()] {
        const bool isSo = GameApp::Instance()->UserInfomation.guild_id == guildId;
        if (isSo && !std::exchange(*hasGoneOn, true)) goOn();
    };
}

/// Whether one of the guild's own windows is open.
bool IsGuildInSight() {
    // Popups don't count, and the id has to begin with "Guild": SelectOptionGuildWindow, which
    // only contains the word, is no match.
    return std::ranges::any_of(World::Current().FindAll<IWindowController>(), [](const auto* window) {
        return window->IsOpen() && !window->IsPopup() && window->ScreenId().startsWith("Guild");
    });
}

}  // namespace

void GuildController::CloseAllAndShowMessage(const QString& message, double durationDelayShow) {
    m_actions.CloseAllAndShowMessage(message, durationDelayShow);
}

// The guild itself

void GuildController::CreateGuild(const ParameterTable& param, const Callback<int>& callbackSuccess,
                                  const Callback<>& callbackFail) {
    // Without master data the amount in the question stays blank, but the question is still asked.
    // The fee is for display only; the request sends param as it was given.
    const QString fee = _guildMasterData
                            ? StringUtils::GetNumberFormatWithoutThousandComma(_guildMasterData->fee)
                            : QString();
    // The new guild's id is read from the answer, and done takes no argument, so the caller's
    // success callback runs from apply instead.
    const auto tellId = [=](const QByteArray& answer) {
        callbackSuccess(ReadRecord<CreateGuildResponse>(answer).data);
    };
    // After a lost answer there is no response to read the id from. The player's record stands in
    // for it, and if it shows no guild, the form stays as it is.
    const auto enterOwn = [=, this] {
        if (IsJoinedGuild()) callbackSuccess(GameApp::Instance()->UserInfomation.guild_id);
    };
    // Wrapped with the owner of callbackSuccess, so that InSight can tell whether that window is
    // still open. A bare lambda would not carry the form as its owner.
    const Callback<> enterFromForm{callbackSuccess.Owner(), enterOwn};
    m_actions.Run(AskingAbout(MembershipTable::Create, fee, FeeCurrency),
                  {.deed = GuildDeed("found guild", 0),
                   .send = std::bind_front(GuildApiHelper::CreateGuild, param),
                   .apply = tellId,
                   .failed = callbackFail,
                   .known = InSight(enterFromForm)});
}

void GuildController::UpdateGuildInformation(const QString& name, const QString& avatar,
                                             const QImage& texture, const QString& textureExtension,
                                             const QString& description, bool needApproval,
                                             const QString& tag, int totalRace,
                                             const Callback<>& callbackSuccess,
                                             const Callback<>& callbackFail) {
    const WebRequestManager::GuildInfo guild{name, avatar, description, needApproval, tag, totalRace};
    // Binds everything but the answer's callback. bind_front keeps its own copies, so the form's
    // fields and picture may change or go away while the question is open.
    const auto send = std::bind_front(SendGuildInformation, OwnGuildId(), guild, texture, textureExtension);
    m_actions.Run(MembershipTable::Edit, {.deed = GuildDeed("edit guild", OwnGuildId()),
                                          .send = send,
                                          .done = callbackSuccess,
                                          .failed = callbackFail,
                                          .known = InSight(callbackFail)});
}

void GuildController::EditIncome(int guildIncome, int ownerIncome, int memberIncome,
                                 const Callback<>& callback) {
    // The member's share goes under the key "profit_renter", and is kept below in the field of the
    // same name.
    const ParameterTable shares{
        {"profit_guild", guildIncome}, {"profit_owner", ownerIncome}, {"profit_renter", memberIncome}};
    const auto keep = [=, this](const QByteArray&) {
        // The guild record may have been reset between the question and the answer, so it is
        // checked here rather than before the run. When it is there, the three shares are updated
        // at once, and done already sees the new values.
        if (!MyGuildInfo) return;
        MyGuildInfo->profit_guild = guildIncome;
        MyGuildInfo->profit_owner = ownerIncome;
        MyGuildInfo->profit_renter = memberIncome;
    };
    // The same callback serves as done and as known, so it also runs when the outcome is unclear.
    // It must therefore not take its call as proof that the shares were changed.
    m_actions.Run(MembershipTable::EditIncome,
                  {.deed = GuildDeed("edit income", OwnGuildId()),
                   .send = std::bind_front(GuildApiHelper::EditIncome, OwnGuildId(), shares),
                   .apply = keep,
                   .done = callback,
                   .known = InSight(callback)});
}

void GuildController::WithdrawCurrencyByGuildMaster(const QString& currencyKind, double inputAmount,
                                                    const Callback<>& callbackSuccess) {
    // The amount is sent as the plain number; only the question gets the formatted text.
    const ParameterTable body{{"amount", inputAmount}, {"item_type", currencyKind}};
    // known tells the caller at most once here. A callback that closes the window or clears the
    // amount would otherwise disturb a player who has come back to it and begun another
    // withdrawal.
    m_actions.Run(
        AskingAbout(MembershipTable::Withdraw, StringUtils::GetNumberFormat(inputAmount), currencyKind),
        {.deed = GuildDeed("withdraw " + currencyKind, OwnGuildId()).CostingEachTime(),
         .send = std::bind_front(GuildApiHelper::WithdrawCurrencyByGuildMaster, body),
         .done = callbackSuccess,
         .known = OnceInSight(callbackSuccess)});
}

void GuildController::DisbandGuild(const Callback<>& callback) {
    const auto leaveIfInSight = [] {
        if (IsGuildInSight()) LeaveDisbanded();  // else the player is busy with something else by now
    };
    // A success goes to LeaveDisbanded directly from apply. After a lost answer, a guild_id of 0
    // is the sign that the guild is gone, and only then is the sight of the guild's windows
    // considered.
    m_actions.Run(MembershipTable::Disband,
                  {.deed = GuildDeed("disband", OwnGuildId()),
                   .send = std::bind_front(GuildApiHelper::DisbandGuild, OwnGuildId()),
                   .apply = [](const QByteArray&) { LeaveDisbanded(); },
                   .done = callback,
                   .known = IfMemberOf(0, leaveIfInSight)});
}

// Its people

void GuildController::JoinGuild(int guildId, const Callback<>& callbackSuccess,
                                const Callback<>& callbackFail) {
    // Sets just the id, so that done already finds the player in the guild. The guild's full
    // record is not filled in here; it comes with the reads of GuildDeed.
    const auto belong = [=](const QByteArray&) { GameApp::Instance()->UserInfomation.guild_id = guildId; };
    m_actions.Run(MembershipTable::Join, {.deed = GuildDeed("join", guildId),
                                          .send = std::bind_front(GuildApiHelper::JoinGuild, guildId),
                                          .apply = belong,
                                          .done = callbackSuccess,
                                          .failed = callbackFail,
                                          .known = IfMemberOf(guildId, callbackSuccess)});
}

// Sends the same request as JoinGuild but changes no local record, for an applicant is not yet a
// member. For the same reason a lost answer can't be settled by looking at guild_id, and the
// caller's failure callback is used instead.
void GuildController::ApplyToGuild(int guildId, const Callback<>& callback, const Callback<>& callbackFail) {
    m_actions.Run(MembershipTable::Apply, {.deed = GuildDeed("apply", guildId),
                                           .send = std::bind_front(GuildApiHelper::JoinGuild, guildId),
                                           .done = callback,
                                           .failed = callbackFail,
                                           .known = InSight(callbackFail)});
}

void GuildController::LeaveGuild(int guildId, const Callback<>& callback) {
    // Runs before the toast and done, so the callback already sees a player without a guild.
    // IfMemberOf(0, ...) looks for the same state after a lost answer, as 0 is what
    // ForgetMembership stores.
    const auto forget = [](const QByteArray&) { ForgetMembership(); };
    m_actions.Run(MembershipTable::Leave, {.deed = GuildDeed("leave", guildId),
                                           .send = std::bind_front(GuildApiHelper::LeaveGuild, guildId),
                                           .apply = forget,
                                           .done = callback,
                                           .known = IfMemberOf(0, callback)});
}

// Changes nothing in the local records: a window that lists applicants has to bring itself up to
// date in its callbacks. RejectUserToGuild works the same way.
void GuildController::ApproveUserToGuild(int guildId, int userId, const Callback<>& callback,
                                         const Callback<>& callbackFail) {
    m_actions.Run(MembershipTable::Approve, RequestAbout("approve", GuildApiHelper::ApproveUserToGuild,
                                                         guildId, userId, callback, callbackFail));
}

void GuildController::RejectUserToGuild(int guildId, int userId, const Callback<>& callback,
                                        const Callback<>& callbackFail) {
    m_actions.Run(MembershipTable::Reject, RequestAbout("reject", GuildApiHelper::RejectUserToGuild, guildId,
                                                        userId, callback, callbackFail));
}

void GuildController::UpdateUserRole(int guildId, int userId, GuildRole newRole, const Callback<>& callback,
                                     const Callback<>& callbackFail) {
    const ParameterTable body{{"role", newRole}};
    // MANAGER is worded as a promotion and any other role as a demotion. Both directions use the
    // deed name "role" with the same user id, so they count as one kind of deed on that player.
    // The endpoint takes a body as third argument, which is why RequestAbout doesn't fit.
    m_actions.Run(newRole == GuildRole::MANAGER ? MembershipTable::Promote : MembershipTable::Demote,
                  {.deed = GuildDeed("role", userId),
                   .send = std::bind_front(GuildApiHelper::UpdateUserRole, guildId, userId, body),
                   .done = callback,
                   .failed = callbackFail,
                   .known = InSight(callbackFail)});
}

void GuildController::CedeGuildMaster(int guildId, int userId, const Callback<>& callback,
                                      const Callback<>& callbackFail) {
    // The player gives up their own rank, so the local role must change before done, or windows
    // that refresh there would still read the master's role. The role is stored as text, hence
    // EnumName.
    const auto stepDown = [this](const QByteArray&) {
        if (MyGuildInfo) MyGuildInfo->role_in_guild = EnumName(GuildRole::MEMBER);
    };
    GuildRequest request =
        RequestAbout("cede", GuildApiHelper::CedeGuildMaster, guildId, userId, callback, callbackFail);
    // RequestAbout leaves apply empty, so it is added afterwards.
    request.apply = stepDown;
    m_actions.Run(MembershipTable::Cede, request);
}

void GuildController::RemoveFromGuild(int guildId, int userId, const Callback<>& callback,
                                      const Callback<>& callbackFail) {
    // The guild id comes from the caller here, not from OwnGuildId, and must be the guild the
    // player is to be removed from.
    m_actions.Run(MembershipTable::Kick, RequestAbout("kick", GuildApiHelper::RemoveFromGuild, guildId,
                                                      userId, callback, callbackFail));
}

void GuildController::SendToBlacklist(int guildId, int userId, const Callback<>& callback,
                                      const Callback<>& callbackFail) {
    m_actions.Run(MembershipTable::BlockUser, RequestAbout("block player", GuildApiHelper::SendToBlacklist,
                                                           guildId, userId, callback, callbackFail));
}

void GuildController::RemoveUserFromBlacklist(int guildId, int userId, const Callback<>& callback,
                                              const Callback<>& callbackFail) {
    m_actions.Run(MembershipTable::UnblockUser,
                  RequestAbout("unblock player", GuildApiHelper::RemoveUserFromBlacklist, guildId, userId,
                               callback, callbackFail));
}

// Its horses

void GuildController::SendHorseToBlacklist(int guildId, int horseId, const QString& horseName,
                                           const Callback<>& callback, const Callback<>& callbackFail) {
    // A copy, so that %1 in the shared row survives for the next horse. The name is escaped before
    // it goes in, so that a name such as "<b>Star" is shown as written instead of being taken for
    // markup.
    GuildAction action = MembershipTable::BlockHorse;
    action.toast = action.toast.arg(RichText::Escape(horseName));
    m_actions.Run(action, RequestAbout("block horse", GuildApiHelper::AddHorseToBlacklist, guildId, horseId,
                                       callback, callbackFail));
}

void GuildController::RemoveHorseFromBlacklist(int horseId, const Callback<>& callback,
                                               const Callback<>& callbackFail) {
    // The caller passes no guild, so the player's own is used, looked up at the time of the call.
    m_actions.Run(MembershipTable::UnblockHorse,
                  RequestAbout("unblock horse", GuildApiHelper::RemoveHorseFromBlacklist, OwnGuildId(),
                               horseId, callback, callbackFail));
}

void GuildController::RemoveHorseFromGuild(int horseId, const Callback<>& callback,
                                           const Callback<>& callbackFail) {
    // Second step, started from the first one's apply. CheckHorse has no toast and its request has
    // no done, so nothing follows in the first action that could close what this one opens.
    const auto remove = [=, this](const QByteArray& answer) {
        const std::optional<bool> isInRace = IsInRace(answer);
        // An empty optional means that the answer didn't tell whether the horse is racing. That
        // counts as a refusal, never as a no.
        if (!isInRace) return ShowRefusal({}, callbackFail);
        // A horse in a race ends the matter with this message; neither of the caller's callbacks
        // runs.
        if (*isInRace) return ShowMessage({}, "This horse is joining in the race.");
        // RemoveHorse has no question, since the player already agreed before the check. The
        // callbacks are handed on to this step, so done means that the horse was removed, not
        // merely checked.
        m_actions.Run(MembershipTable::RemoveHorse,
                      {.deed = GuildDeed("remove horse", horseId),
                       .send = std::bind_front(GuildApiHelper::WithDrawFromGuild, horseId),
                       .done = callback,
                       .failed = callbackFail,
                       .known = InSight(callbackFail)});
    };
    // Limits the check to races with the status OPEN.
    const ParameterTable open{{"statuses", RaceStatus::OPEN}};
    // Passed as ask instead of send, because the check only reads. CheckHorse is silent, so a
    // refusal calls callbackFail without showing the server's message.
    m_actions.Run(MembershipTable::CheckHorse,
                  {.deed = Deed::Asking("race check", horseId),
                   .ask = std::bind_front(MainMenuApiHelper::CheckHorseInRace, horseId, open),
                   .apply = remove,
                   .failed = callbackFail});
}

}  // namespace Trovenna
