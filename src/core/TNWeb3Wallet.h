#pragma once

#include <QStringList>
#include <functional>
#include <optional>

#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

enum class Wallet { METAMASK, TOKEN_POCKET };

/// Hands signatures and transactions to the player's wallet app. The game never holds a key.
///
/// It opens a page inside the wallet app and then watches the clipboard, where the page leaves its answer:
/// texts joined by '|'. One request is waited for at a time; a new one ends the wait for the old. Neither
/// links nor answers are logged.
class TNWeb3Wallet {
public:
    static inline Trovenna::Wallet Wallet = Trovenna::Wallet::METAMASK;

    /// `link` opens a page inside MetaMask; `page` is the game's wallet page, without its scheme.
    static void Init(const QString& link, const QString& page);

    /// Asks for a signature. It ends in what WalletAnswer knows as this message's signature, or in a failure;
    /// other texts on the clipboard are passed over.
    static Async<QStringList> Sign(QString message);

    /// Asks for a transaction that the server has prepared, see TransactionData. The answer is empty when the
    /// wait was ended.
    static Async<QStringList> SendTransaction(QString action, QString data);

    /// The prepared transaction in a server's answer, every member as it came, ready for a link.
    static QString TransactionData(const QByteArray& answer);

    /// Ends the wait for an answer.
    static void StopAwait();

    /// The player is back from the wallet. A phone shows the clipboard only to the app in front, so its
    /// answer is found now or never.
    static void StopAwaitSoon();

    /// A link for a signature was opened, and no wallet app has come to the front yet.
    static inline bool OpenUrl = false;

private:
    static void Open(const QString& action, const QString& data);
    static Async<QStringList> WaitForAnswer(std::function<bool(const QStringList&)> isWanted);

    static inline QString s_link;
    static inline QString s_page;
    static inline int s_request = 0;                 ///< number of the request that is waited for
    static inline std::optional<double> s_lastLook;  ///< when its wait ends, in seconds since the start
};

}  // namespace Trovenna
