#pragma once

#include <QStringList>

/// What the wallet's page leaves on the clipboard: texts joined by '|', some of them empty.
namespace Trovenna::WalletAnswer {

inline QStringList Read(const QString& clipboard) {
    return clipboard.split('|');
}

/// The player refused, or the wallet couldn't do it. The wallet's address follows.
inline bool IsFailure(const QStringList& answer) {
    return answer.value(0) == "400";
}

/// The wallet's address, the message that it was asked to sign, and the signature. Anything else that the
/// player may have copied meanwhile isn't the game's business.
inline bool IsSignature(const QStringList& answer, const QString& message) {
    return answer.size() > 2 && !IsFailure(answer) && !answer[0].isEmpty() && answer[1] == message;
}

}  // namespace Trovenna::WalletAnswer
