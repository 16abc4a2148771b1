#pragma once

#include "api/RequestCallback.h"
#include "api/records/AccountRecords.h"
#include "engine/data/ParameterTable.h"

/// Requests of the sign-in. All but ConnectVRX go out without the headers of a signed-in player.
namespace Trovenna::LoginApiHelper {

void Login(const QString& userName, const QString& userpassword, const CallbackFor<SignInResponse>& callback);
/// With the signature of a wallet.
void Login(const ParameterTable& param, const CallbackFor<SignInResponse>& callback);
void Login(const QString& address, const RequestCallback& callback);
/// Links the signed-in player to an account of the partner platform.
void ConnectVRX(const QString& userName, const QString& userpassword, const RequestCallback& callback);
void GetRandomMessage(const CallbackFor<RandomMessageResponse>& callback);
void GetVertifyCode(const QString& address, const RequestCallback& callback);
// The server has no paths of their own for these two: they ask as the sign-in by address does.
void UpdatePassword(const QString& address, const RequestCallback& callback);
void SignUpAccount(const QString& address, const RequestCallback& callback);

}  // namespace Trovenna::LoginApiHelper
