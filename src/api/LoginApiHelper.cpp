/*
 * Sends the requests of the sign-in and hands each answer to the caller's callback. The three
 * Login overloads are told apart by their argument types alone. Nothing is kept between calls, so
 * what an answer brings is the callback's to store.
 */
#include "api/LoginApiHelper.h"

#include "api/ServerRequest.h"

namespace Trovenna::LoginApiHelper {

void Login(const QString& userName, const QString& userpassword,
           const CallbackFor<SignInResponse>& callback) {
    // Only the name is trimmed: " ann " goes out as "ann", while blanks in a password may belong
    // to it and stay.
    ServerRequest(METHODE::POST, API::Login)
        .WithoutHeaders()
        .Body({{"username", userName.trimmed()}, {"password", userpassword}})
        .Send(callback);
}

void Login(const ParameterTable& param, const CallbackFor<SignInResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiLogin).WithoutHeaders().Body(param).Send(callback);
}

void Login(const QString& address, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::LoginAddress)
        .WithoutHeaders()
        .Body({{"address", address}})
        .Send(callback);
}

void ConnectVRX(const QString& userName, const QString& userpassword, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiConnectVRX)
        .Body({{"username", userName.trimmed()}, {"password", userpassword}})
        .Send(callback);
}

void GetRandomMessage(const CallbackFor<RandomMessageResponse>& callback) {
    ServerRequest(METHODE::GET, API::LoginRandomMessage).WithoutHeaders().Send(callback);
}

void GetVertifyCode(const QString& address, const RequestCallback& callback) {
    // Uses the same path as Login by address; GET instead of POST tells the two apart.
    ServerRequest(METHODE::GET, API::LoginAddress)
        .WithoutHeaders()
        .Body({{"address", address}})
        .Send(callback);
}

void UpdatePassword(const QString& address, const RequestCallback& callback) {
    Login(address, callback);
}

void SignUpAccount(const QString& address, const RequestCallback& callback) {
    Login(address, callback);
}

}  // namespace Trovenna::LoginApiHelper
