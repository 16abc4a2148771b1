#include "server/account/AuthEndpoints.h"

#include <QSet>
#include <QUuid>
#include <memory>

#include "api/records/AccountRecords.h"
#include "server/http/Fields.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

Answer SignIn(Game& game, const Account& account) {
    if (account.disabled) throw Refusal{401, "User account is disabled"};
    const qint64 now = game.clock.Now();
    const QString token = game.state.sessions.Open(account.id, now);
    return Accept(Trovenna::SignInResponse{200, {account.id, token, {}, now + Sessions::Lifetime}});
}

/// The player behind a wallet. Somebody new gets an account without a partner-platform account.
Account AccountOf(Game& game, const QString& address) {
    if (const auto known = game.state.accounts.FindByAddress(address)) return *known;
    Account account{.name = address, .address = address, .firstWebLogin = true, .joinedAt = game.clock.Now()};
    account.id = game.state.accounts.Add(account);
    return account;
}

/// Texts that wallets were asked to sign. Each is good for one sign-in.
class Messages {
public:
    QString Issue() {
        const QString message =
            "Sign in to Trovenna with " + QUuid::createUuid().toString(QUuid::WithoutBraces);
        m_issued.insert(message);
        return message;
    }
    bool Take(const QString& message) { return m_issued.remove(message); }

private:
    QSet<QString> m_issued;
};

}  // namespace

void AddAuthEndpoints(Router& router, Game& game) {
    const auto messages = std::make_shared<Messages>();

    router.Add({
        {"POST", "/auth/mobile-login/present",
         [&game](const Request& request) {
             const auto fields = ReadFields(request.body);
             const auto account = game.state.accounts.FindByPassword(fields["username"], fields["password"]);
             if (!account) throw Refusal{400, "Your email or password is incorrect."};
             return SignIn(game, *account);
         },
         Access::Anyone},

        {"GET", "/auth/random-message",
         [messages](const Request&) {
             return Accept(Trovenna::RandomMessageResponse{200, {messages->Issue()}});
         },
         Access::Anyone},

        {"POST", "/auth/login",
         [&game, messages](const Request& request) {
             const auto fields = ReadFields(request.body);
             const QString address = fields["address"], message = fields["message"];
             if (!messages->Take(message) || !game.state.wallets.Verify(address, message, fields["sign"]))
                 throw Refusal{400, "The signature is invalid."};
             return SignIn(game, AccountOf(game, address));
         },
         Access::Anyone},

        {"POST", "/user/check-white-list",
         [](const Request& request) {
             if (ReadFields(request.body)["email"] != SampleData::BroadcastEmail)
                 throw Refusal{400, "This account isn't on the list."};
             return Done();
         },
         Access::Anyone},
    });
}

}  // namespace server
