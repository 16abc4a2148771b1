#pragma once

#include "engine/objects/Component.h"
#include "kit/Action.h"

namespace Trovenna {

/// What is fixed about one of the guild's actions: a row of a table.
struct GuildAction {
    /// When the caller hears that the server has refused.
    enum Failure {
        OnOK,     ///< once the player has read the server's message
        AtOnce,   ///< while they read it
        Silently  ///< in place of the message
    };

    std::optional<Question> question;
    QString toast = {};  ///< with one, a success also closes all popups
    Failure failure = OnOK;
    Action::Waiting waiting = Action::BusyPopup;
    double toastDelay = 0.25;   ///< seconds
    QString refusalTitle = {};  ///< "Notification" when empty
};

/// What differs each time it is taken.
struct GuildRequest {
    Deed deed;
    std::function<void(const DeedCallback&)> send = {};
    std::function<void(const RequestCallback&)> ask = {};  ///< as in Action
    /// What a success changes in the game. It comes before the toast, whichever window is open by then.
    std::function<void(const QByteArray& answer)> apply = {};
    /// The caller's. A window that is no longer in sight isn't called.
    Callback<> done = {};
    Callback<> failed = {};
    std::optional<WalletStep> wallet = {};  ///< the answer is a transaction, whose end decides
    std::function<void()> known = {};       ///< as in Action
};

/// For `known`: the same callback of the caller.
std::function<void()> InSight(const Callback<>& callback);
/// One that closes a window or clears a field: when more is known, the player may be there again.
std::function<void()> OnceInSight(const Callback<>& callback);

/// Something done to a guild, or to one of its players or horses. It may change the guild, and whether the
/// player is in one.
Deed GuildDeed(const QString& name, int object);

/// Takes the guild's actions, one at a time: it asks, sends, and tells the player how it went.
///
///     const GuildAction Kick{Question{"REMOVE FROM GUILD", "Are you sure?", "Yes", "No"}, "Kicked"};
///     m_actions.Run(Kick, {.deed = GuildDeed("kick", userId),
///                          .send = std::bind_front(GuildApiHelper::RemoveFromGuild, guildId, userId),
///                          .done = callback});
class GuildActionRunner {
public:
    explicit GuildActionRunner(Component* owner) : m_owner(owner), m_action(owner) {}

    void Run(const GuildAction& action, const GuildRequest& request);

    /// Closes all popups, and shows the toast after so many seconds.
    void CloseAllAndShowMessage(const QString& message, double delay);

private:
    void Succeed(const GuildAction& action, const GuildRequest& request, const QByteArray& answer);

    Component* m_owner;
    Action m_action;
};

}  // namespace Trovenna
