/*
 * Keeps sign-in data on the device under fixed keys, in two stores: protected secrets for the
 * sign-in record and the password, plain preferences for the rest. Secrets are read through
 * ReadSecret, which first moves an old plain copy over; saving and deleting clear that copy too.
 * DeleteAll leaves the account's email and password in place, so the login panel can still fill
 * them in after signing out.
 */
#include "core/LoginInfoLoader.h"

#include "engine/Log.h"
#include "engine/World.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Record.h"

namespace Trovenna::LoginInfoLoader {

using namespace engine;

namespace {

// Values on players' devices lie under these strings. Changing one leaves what was saved before
// unread.
const QString LoginInfo = "tn_login_info";
const QString IsLoginByWallet = "is_login_by_wallet";
const QString LoginWalletType = "login_wallet_type";
const QString Email = "Address";
const QString Password = "Password";

/// Earlier builds kept secrets among the plain preferences.
QString ReadSecret(const QString& key) {
    Services& device = Device();
    if (device.preferences->Has(key)) {
        // A secret that is already there wins over the plain copy, which is deleted either way.
        if (!device.secrets->Get(key)) device.secrets->Set(key, device.preferences->GetText(key));
        device.preferences->Delete(key);
    }
    return device.secrets->Get(key).value_or(QString());
}

void DeleteSecret(const QString& key) {
    // Both stores must be cleared: a plain copy left behind would be turned into a secret again by
    // the next ReadSecret.
    Device().secrets->Delete(key);
    Device().preferences->Delete(key);
}

void SaveSecret(const QString& key, const QString& value) {
    Device().secrets->Set(key, value);
    Device().preferences->Delete(key);
}

}  // namespace

void SaveLoginInfo(const SigninInfo& info) {
    SaveSecret(LoginInfo, QString::fromUtf8(WriteRecord(info)));
}

bool TryGetSavedLoginInfo(SigninInfo& info) {
    const QString saved = ReadSecret(LoginInfo);
    if (saved.isEmpty()) return false;
    QString error;
    // A record that can't be read counts as no saved sign-in. It stays stored until it is
    // overwritten or deleted.
    if (TryReadRecord(saved.toUtf8(), info, &error)) return true;
    Log::Error("[LoginInfoManager] TryGetSavedLoginInfo Failed to parse data: " + error);
    return false;
}

void DeleteSavedLoginInfo() {
    DeleteSecret(LoginInfo);
}

void SaveIsLoginByWallet(bool byWallet) {
    Device().preferences->Set(IsLoginByWallet, byWallet ? 1 : 0);
}

bool TryGetIsLoginByWallet(bool& byWallet) {
    byWallet = Device().preferences->GetInt(IsLoginByWallet) == 1;
    return byWallet;
}

void DeleteIsLoginByWallet() {
    Device().preferences->Delete(IsLoginByWallet);
}

void SaveLoginWalletType(Wallet wallet) {
    Device().preferences->Set(LoginWalletType, EnumName(wallet));
}

bool TryGetLoginWalletType(Wallet& wallet) {
    const QString saved = Device().preferences->GetText(LoginWalletType);
    wallet = EnumFromName<Wallet>(saved);
    // Turning the result back into a name shows whether the saved text really names a Wallet,
    // whatever EnumFromName makes of an unknown one. On false, the argument has been overwritten
    // all the same.
    return EnumName(wallet) == saved;
}

void DeleteLoginWalletType() {
    Device().preferences->Delete(LoginWalletType);
}

void DeleteAll() {
    DeleteIsLoginByWallet();
    DeleteSavedLoginInfo();
    DeleteLoginWalletType();
}

void SaveAccount(const QString& email, const QString& password) {
    Device().preferences->Set(Email, email);
    SaveSecret(Password, password);
}

QString SavedEmail() {
    return Device().preferences->GetText(Email);
}

QString SavedPassword() {
    return ReadSecret(Password);
}

}  // namespace Trovenna::LoginInfoLoader
