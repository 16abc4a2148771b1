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

/// The wallet's address, the message and its signature.
inline bool IsSignature(const QStringList& answer) {
    return answer.size() > 2 && !IsFailure(answer);
}

}  // namespace Trovenna::WalletAnswer
