/*
 * Turns a fixed GuildAction row and a per-call GuildRequest into one run of the underlying Action,
 * and reports the outcome to the player and the caller. A success goes through apply, the toast
 * and the caller's done, in that order. A refusal shows the server's message unless the row is
 * silent. Calls back to the caller pass through TellCaller, which drops them when the owning
 * screen is closed. GuildDeed supplies the reads that renew the player and guild records.
 */
#include "guild/actions/GuildActionRunner.h"

#include "api/GuildApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "guild/GuildController.h"
#include "ui/UIFrameManager.h"
#include "ui/frame/IUIScreenController.h"

namespace Trovenna {

namespace {

void TellCaller(const Callback<>& callback) {
    // An owner that isn't a screen controller gives a null cast, and its callback then runs
    // unconditionally.
    const auto* screen = dynamic_cast<IUIScreenController*>(callback.Owner());
    if (!screen || screen->IsOpen()) callback();
}

}  // namespace

std::function<void()> InSight(const Callback<>& callback) {
    return std::bind_front(TellCaller, callback);
}

std::function<void()> OnceInSight(const Callback<>& callback) {
    // The flag is shared because copies of a std::function must agree on it. It is set before the
    // window is checked, so a call that finds the window closed still uses up the one turn.
    return [=, hasTold = std::make_shared<bool>()] {
        if (!std::exchange(*hasTold, true)) TellCaller(callback);
    };
}

Deed GuildDeed(const QString& name, int object) {
    const auto takeGuild = [](const GuildRecord& guild) {
        GuildController::Instance()->MyGuildInfo = guild;
        Signals::Get<OnGuildRead>().Dispatch(guild);
    };
    const auto takeMembership = [takeGuild](const UserInfomation& player) -> Truth {
        GuildController* guilds = GuildController::Instance();
        GameApp::Instance()->UserInfomation = player;
        // A member needs a second read, whose id comes from the first answer. Without a guild, the
        // old record is dropped so that nothing goes on reading it.
        if (guilds->IsJoinedGuild())
            return {guilds, std::bind_front(GuildApiHelper::GetGuildDetail, player.guild_id), takeGuild};
        guilds->MyGuildInfo.reset();
        return {};
    };
    const auto ask = [](const auto& answer) { MainMenuApiHelper::GetUserInfo(answer, false); };
    return {name, object, Truth(GuildController::Instance(), ask, takeMembership)};
}

void GuildActionRunner::Run(const GuildAction& action, const GuildRequest& request) {
    const auto tellFailure = InSight(request.failed);
    // With OnOK, failed runs from the message's callback, which is why the .failed given to Action
    // below is then empty.
    const auto refused = [=, this](const QByteArray& answer) {
        if (action.failure == GuildAction::Silently) return;
        ShowMessage(action.refusalTitle, ServerMessage(answer),
                    action.failure == GuildAction::OnOK ? Callback<>(m_owner, tellFailure) : Callback<>());
    };
    m_action.Run({.deed = request.deed,
                  .question = action.question,
                  .send = request.send,
                  .ask = request.ask,
                  .waiting = action.waiting,
                  .wallet = request.wallet,
                  .done = [=, this](const QByteArray& answer) { Succeed(action, request, answer); },
                  .refused = refused,
                  .failed = action.failure == GuildAction::OnOK ? std::function<void()>() : tellFailure,
                  .known = request.known});
}

void GuildActionRunner::Succeed(const GuildAction& action, const GuildRequest& request,
                                const QByteArray& answer) {
    if (request.apply) request.apply(answer);
    if (!action.toast.isEmpty()) CloseAllAndShowMessage(action.toast, action.toastDelay);
    TellCaller(request.done);
}

void GuildActionRunner::CloseAllAndShowMessage(const QString& message, double delay) {
    UIFrameManager::Instance()->CloseAllWindow(ScreenIds::MiniPopup);
    if (delay <= 0) return ShowToast(message);
    m_owner->After(delay, [message] { ShowToast(message); }, TimeKind::Real);
}

}  // namespace Trovenna
