#pragma once

#include <QStringList>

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

    /// Asks for a signature; see WalletAnswer for what comes back.
    static Async<QStringList> Sign(QString message);

    /// Asks for a transaction that the server has prepared, see TransactionData. The answer is empty when the
    /// wait was ended.
    static Async<QStringList> SendTransaction(QString action, QString data);

    /// The prepared transaction in a server's answer, every member as it came, ready for a link.
    static QString TransactionData(const QByteArray& answer);

    /// Ends the wait for an answer.
    static void StopAwait() { ++s_request; }

    /// A link for a signature was opened, and no wallet app has come to the front yet.
    static inline bool OpenUrl = false;

private:
    static void Open(const QString& action, const QString& data);
    static Async<QStringList> WaitForAnswer();

    static inline QString s_link;
    static inline QString s_page;
    static inline int s_request = 0;  ///< number of the request that is waited for
};

}  // namespace Trovenna
