#pragma once

#include "api/RequestCallback.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "race/broadcast/BroadcastAccount.h"

namespace Trovenna {

/// Signs a broadcast in with its stored account. When that fails it says so and stays: somebody has to come.
/// Only the renewal of a session, which nobody is there for, keeps trying until the server answers.
class LoginStreamingController : public Component {
public:
    explicit LoginStreamingController(bool isRenewal) : m_isRenewal(isRenewal) {}

    void ShowMessageLoginError(const QString& reason);

    void OnCreated() override { messagePopup.SetShown(false); }
    void OnStarted() override;

private:
    Routine Begin();
    void CheckWhiteList();
    void SignIn();
    void Enter(const QByteArray& signInAnswer);
    void OnNoAnswer();
    RequestCallback Expect(const QString& otherwise, std::function<void(const QByteArray&)> accepted);

    Control messagePopup{this, "messagePopup"};
    Text txtReason{this, "txtReason"};

    BroadcastAccount m_account;
    bool m_isRenewal;
};

}  // namespace Trovenna
