#pragma once

#include <optional>

#include "api/DeedCallback.h"
#include "engine/controls/Selectable.h"
#include "kit/Questions.h"
#include "kit/WalletTrip.h"
#include "kit/deeds/Deed.h"

namespace Trovenna {

/// Something that the player has the server do: it is confirmed, sent once and shown as busy, and ends in a
/// toast or in the server's message, with its controls free again.
///
/// Where the answer is lost, or the server breaks down over it, the server may have done it all the same, and
/// would do it twice. So the deed stays open, whatever screen is in sight, until the server has told what is
/// true: see Doubt.
///
///     Action m_leave{this};
///     m_leave.Run({.deed = {"leave guild", id, Truths::OfPlayer()},
///                  .question = YesOrNo("LEAVE GUILD", "Are you sure?"),
///                  .send = [id](const auto& answer) { GuildApiHelper::Leave(id, answer); },
///                  .toast = "You have left the guild",
///                  .done = [this](const QByteArray&) { ReturnHome(); }});
///
/// | how it ends                                        | what runs                            |
/// |----------------------------------------------------|--------------------------------------|
/// | with 200; for the wallet, when the chain has it    | `done`, and the toast                |
/// | with 200, but the wallet or the chain refuses      | `failed`                             |
/// | with 200, but nobody knows what the chain does     | nothing                              |
/// | with 500                                           | `failed`, `refused`, later `known`   |
/// | with any other status                              | `failed`, `refused`                  |
/// | without an answer                                  | `failed`, later `known`              |
/// | without having left the device                     | `failed`                             |
class Action {
public:
    /// What the player sees while the request is on its way.
    enum Waiting { BusyPopup, Nothing };

    /// None of the functions runs once the action's owner has gone. Let `send` capture values, not read
    /// members: what was asked is what must be sent.
    struct Steps {
        Deed deed;
        std::optional<Question> question;
        std::function<void(const DeedCallback&)> send;
        std::function<void(const RequestCallback&)> ask;  ///< in place of `send`, for a Deed::Asking
        Waiting waiting = BusyPopup;
        std::optional<WalletStep> wallet;  ///< the answer is a transaction; `done` waits for its success
        QString toast;
        std::function<void(const QByteArray& answer)> done;
        std::function<void(const QByteArray& answer)> refused;  ///< in place of showing the server's message
        std::function<void()> failed;
        std::function<void()> known;  ///< when its truth is told, and at each change until it is begun again
    };

    /// The controls are locked while the action runs.
    explicit Action(Referable* owner, std::vector<Selectable*> controls = {})
        : m_owner(owner), m_controls(std::move(controls)) {}
    Action(const Action&) = delete;

    void Run(const Steps& steps);
    /// Whether nothing stands in its way. Otherwise the player is told, or the truth is asked for. Run sees
    /// to it by itself; this is for a question that comes before.
    bool MayBegin(const DeedName& deed) const;
    bool IsRunning() const;
    int Status() const { return m_status; }  ///< of the latest answer

private:
    bool MayRun(const Steps& steps) const;
    void Send(const Steps& steps);
    void OnAnswer(const Steps& steps, int code, const QByteArray& body);
    void OnLostAnswer(const Steps& steps, bool isTold);
    bool GoToWallet(const Steps& steps, const QByteArray& body);
    void Lock(const Steps& steps, bool isLocked);

    Referable* m_owner;
    std::vector<Selectable*> m_controls;
    QString m_deed;  ///< the latest
    int m_status = 0;
};

/// A `refused` step for transactions: where an earlier one is still pending, it explains the refund.
void ShowTransactionError(const QByteArray& answer);

}  // namespace Trovenna
