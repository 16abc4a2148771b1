#pragma once

#include "api/RequestCallback.h"
#include "engine/data/ParameterTable.h"

/// Requests of the sign-in. All but ConnectVRX go out without the headers of a signed-in player.
namespace Trovenna::LoginApiHelper {

/// SignInResponse
void Login(const QString& userName, const QString& userpassword, const RequestCallback& callback);
/// SignInResponse. With the signature of a wallet.
void Login(const ParameterTable& param, const RequestCallback& callback);
void Login(const QString& address, const RequestCallback& callback);
/// Links the signed-in player to an account of the partner platform.
void ConnectVRX(const QString& userName, const QString& userpassword, const RequestCallback& callback);
/// RandomMessageResponse
void GetRandomMessage(const RequestCallback& callback);
void GetVertifyCode(const QString& address, const RequestCallback& callback);
// The server has no paths of their own for these two: they ask as the sign-in by address does.
void UpdatePassword(const QString& address, const RequestCallback& callback);
void SignUpAccount(const QString& address, const RequestCallback& callback);

}  // namespace Trovenna::LoginApiHelper
