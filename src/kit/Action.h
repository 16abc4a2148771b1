#pragma once

#include <optional>

#include "api/RequestCallback.h"
#include "engine/controls/Selectable.h"
#include "kit/Questions.h"
#include "kit/WalletTrip.h"

namespace Trovenna {

/// Something that the player has the server do: it is confirmed, sent once and shown as busy, and ends in a
/// toast or in the server's message, with its controls free again. Until then a further Run does nothing.
///
/// Where the answer is lost, the server may have done it all the same, and would do it twice. So the action
/// goes on until the server can be reached: then the balances are read anew, and `reread` reads what else it
/// changes. After a breakdown of the server only the balances are read.
///
///     Action m_leave{this};
///     m_leave.Run({.question = YesOrNo("LEAVE GUILD", "Are you sure?"),
///                  .send = [id](const auto& answer) { GuildApiHelper::Leave(id, answer); },
///                  .toast = "You have left the guild",
///                  .done = [this](const QByteArray&) { ReturnHome(); }});
class Action {
public:
    /// What the player sees while the request is on its way.
    enum Waiting { BusyPopup, Overlay, Nothing };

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
        std::function<void()> reread;  ///< shows what is true now, see above
    };

    /// The controls are locked while the action runs.
    explicit Action(Referable* owner, std::vector<Selectable*> controls = {})
        : m_owner(owner), m_controls(std::move(controls)) {}
    Action(const Action&) = delete;

    void Run(const Steps& steps);
    bool IsRunning() const { return m_isRunning; }
    int Status() const { return m_status; }  ///< of the latest answer

private:
    void Send(const Steps& steps);
    void OnAnswer(const Steps& steps, int code, const QByteArray& body);
    bool GoToWallet(const Steps& steps, const QByteArray& body);
    void OnLostAnswer(const Steps& steps);
    void SetRunning(const Steps& steps, bool running);

    Referable* m_owner;
    std::vector<Selectable*> m_controls;
    bool m_isRunning = false;
    int m_status = 0;
};

/// A `refused` step for transactions: where an earlier one is still pending, it explains the refund.
void ShowTransactionError(const QByteArray& answer);

}  // namespace Trovenna
