#pragma once

#include "engine/device/Storage.h"

namespace Trovenna {

/// Whom a broadcast signs in as. Its operator stores it among the secrets; it is never shown or logged.
struct BroadcastAccount {
    QString userName;
    QString password;

    bool IsComplete() const { return !userName.isEmpty() && !password.isEmpty(); }

    static BroadcastAccount Read(const engine::Secrets& secrets) {
        return {secrets.Get(UserNameKey).value_or(QString()), secrets.Get(PasswordKey).value_or(QString())};
    }
    void Store(engine::Secrets& secrets) const {
        secrets.Set(UserNameKey, userName);
        secrets.Set(PasswordKey, password);
    }

private:
    static constexpr char UserNameKey[] = "broadcast_user_name";
    static constexpr char PasswordKey[] = "broadcast_password";
};

}  // namespace Trovenna
