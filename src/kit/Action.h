#pragma once

#include <optional>

#include "api/RequestCallback.h"
#include "engine/controls/Selectable.h"
#include "kit/Questions.h"
#include "kit/WalletTrip.h"

namespace Trovenna {

/// Something that the player has the server do: it is confirmed, sent once and shown as busy, and ends in a
/// toast or in the server's message, with its controls free again. Until then a further Run does nothing, but
/// tells the player why when it takes long.
///
/// Where the answer is lost, the server may have done it all the same, and would do it twice. So the action
/// can't be run again until the server can be reached, and says so: then the balances are read anew, and
/// `reread` shows what else is true now. After a breakdown of the server only the balances are read.
///
///     Action m_leave{this};
///     m_leave.Run({.question = YesOrNo("LEAVE GUILD", "Are you sure?"),
///                  .send = [id](const auto& answer) { GuildApiHelper::Leave(id, answer); },
///                  .toast = "You have left the guild",
///                  .done = [this](const QByteArray&) { ReturnHome(); },
///                  .reread = [this] { ReadMembers(); }});
class Action {
public:
    /// What the player sees while the request is on its way.
    enum Waiting { BusyPopup, Nothing };

    /// Reads again, and shows, what the action may have changed. No action compiles without one.
    class Reread {
    public:
        template <std::invocable Function>
        Reread(Function function) : m_function(std::move(function)) {}
        void operator()() const { m_function(); }

    private:
        std::function<void()> m_function;
    };
    /// For an action that only asks, or that changes nothing in sight but the balances.
    static void NothingElse() {}

    /// None of the functions runs once the action's owner has gone. Let `send` capture values, not read
    /// members: what was asked is what must be sent.
    struct Steps {
        std::optional<Question> question;
        std::function<void(const RequestCallback&)> send;
        Waiting waiting = BusyPopup;
        std::optional<WalletStep> wallet;  ///< the answer is a transaction; `done` waits for its success
        QString toast;
        std::function<void(const QByteArray& answer)> done;
        std::function<void(const QByteArray& answer)> refused;  ///< in place of showing the server's message
        std::function<void()> failed;  ///< besides, whenever the request doesn't succeed or no wallet opens
        Reread reread;                 ///< after a lost answer
    };

    /// The controls are locked while the action runs.
    explicit Action(Referable* owner, std::vector<Selectable*> controls = {})
        : m_owner(owner), m_controls(std::move(controls)) {}
    Action(const Action&) = delete;

    void Run(const Steps& steps);
    bool IsRunning() const { return m_state == Running; }
    int Status() const { return m_status; }  ///< of the latest answer

private:
    enum State { Idle, Running, InDoubt };

    bool IsFree() const;
    void Send(const Steps& steps);
    void OnAnswer(const Steps& steps, int code, const QByteArray& body);
    bool GoToWallet(const Steps& steps, const QByteArray& body);
    void OnLostAnswer(const Steps& steps);
    void Enter(State state, const Steps& steps);

    Referable* m_owner;
    std::vector<Selectable*> m_controls;
    State m_state = Idle;
    int m_status = 0;
    double m_begun = 0;  ///< device time at which it began to run
};

/// A `refused` step for transactions: where an earlier one is still pending, it explains the refund.
void ShowTransactionError(const QByteArray& answer);

}  // namespace Trovenna
