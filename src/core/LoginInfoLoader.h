#pragma once

#include <QString>

#include "api/records/AccountRecords.h"
#include "core/TNWeb3Wallet.h"

namespace Trovenna {

/// What the game keeps on the device so that players stay signed in. Deleting it is how they sign out. The
/// sign-in itself and the password lie in protected storage.
namespace LoginInfoLoader {

void SaveLoginInfo(const SigninInfo& info);
bool TryGetSavedLoginInfo(SigninInfo& info);
void DeleteSavedLoginInfo();

void SaveIsLoginByWallet(bool byWallet);
bool TryGetIsLoginByWallet(bool& byWallet);  ///< both are true only for a sign-in by wallet
void DeleteIsLoginByWallet();

void SaveLoginWalletType(Wallet wallet);
bool TryGetLoginWalletType(Wallet& wallet);
void DeleteLoginWalletType();

/// All three of the above.
void DeleteAll();

// What the login panel fills in for the next time.
void SaveAccount(const QString& email, const QString& password);
QString SavedEmail();
QString SavedPassword();  ///< empty when it wasn't to be remembered

}  // namespace LoginInfoLoader
}  // namespace Trovenna
