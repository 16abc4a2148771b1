/*
 * Changes one currency into another at a rate of one to one. The routes made by AddConfirmed only
 * prepare a transaction and return its nonce; the money moves in the callback that they register
 * for that kind of transaction. /exchange/swap-etoken moves it at once. The check-nonce routes
 * share one handler that reports how a transaction stands.
 */
#include "server/economy/ExchangeEndpoints.h"

#include "api/records/AccountRecords.h"
#include "server/economy/Payments.h"
#include "server/http/Fields.h"

namespace server {

namespace {

/// One way to change money; every currency is worth the same.
struct Exchange {
    const char* from;
    const char* to;

    void Apply(Game& game, int accountId, double amount) const {
        Accounts& accounts = game.state.accounts;
        // The charge comes first, so that a refusal there ends the exchange before anything is
        // paid out.
        Charge(accounts, accountId, from, amount);
        accounts.Pay(accountId, PurseOf(to), to, amount);
    }
};

/// An exchange that the player's wallet has to confirm.
void AddConfirmed(Router& router, Game& game, const QString& path, const Exchange& exchange) {
    // Captures the exchange by value, because the parameter refers to a temporary of the caller
    // that is gone when the callback runs. The path doubles as the name of the transaction kind,
    // so AddKind and Prepare must get the same one.
    game.state.transactions.AddKind(path, [&game, exchange](int accountId, const QByteArray& amount) {
        exchange.Apply(game, accountId, amount.toDouble());
    });
    router.Add({{"POST", path, [&game, path, exchange](const Request& request) {
                     const double amount = ReadAmount(ReadFields(request.body)["amount"]);
                     const int accountId = request.account.id;
                     // This only looks at the balance and sets nothing aside. The charge follows
                     // in the callback, against whatever the balance is then.
                     RequireBalance(game.state.accounts, accountId, exchange.from, amount);
                     Trovenna::TransactionData data;
                     data.nonce = game.state.transactions.Prepare(accountId, path,
                                                                  QByteArray::number(amount, 'g', 17));
                     // The whole number drops the fraction, while blockchain_amount keeps it by
                     // scaling: 2.5 gives 2 here and 2500000000000000000 there.
                     data.amount = int(amount);
                     data.blockchain_amount = QString::number(amount * 1e18, 'f', 0);
                     data.owner = request.account.address;
                     data.token = exchange.from;
                     return Accept(Trovenna::TransactionRespone{200, data});
                 }}});
}

Answer CheckNonce(Game& game, const Request& request) {
    using Status = Transactions::Status;
    const Status status =
        game.state.transactions.Check(request.account.id, ReadFields(request.body)["nonce"]);
    // Every status besides Done and Failed is reported as PENDING, so one added to the enum would
    // show up as that too.
    return Accept(Trovenna::CheckNonceResponse{200,
                                               {status == Status::Done     ? "SUCCESS"
                                                : status == Status::Failed ? "EXPIRED"
                                                                           : "PENDING"}});
}

}  // namespace

void AddExchangeEndpoints(Router& router, Game& game) {
    AddConfirmed(router, game, "/exchange/orva-to-seko", {"ORVA_NEW", "SEKO"});
    AddConfirmed(router, game, "/exchange/talin-to-seko", {"TALIN_NEW", "SEKO"});
    AddConfirmed(router, game, "/exchange/deposit-seko", {"SEKO", "ORVA_NEW"});

    router.Add({{"POST", "/exchange/swap-etoken", [&game](const Request& request) {
                     const Exchange exchange{"TALIN_NEW", "ORVA_NEW"};
                     exchange.Apply(game, request.account.id, ReadAmount(ReadFields(request.body)["amount"]));
                     return Done();
                 }}});

    // Check gets the account and the nonce but not the path, so it makes no difference to the
    // answer which of these routes is asked.
    for (const char* path : {"/lending/chain/check-nonce", "/tournament/current-farm/check-nonce",
                             "/tournament/old-farm/check-nonce", "/item-shops/check-nonce",
                             "/guilds/check-nonce", "/guild/vault/check-nonce"})
        router.Add({{"POST", path, With(game, CheckNonce)}});
}

}  // namespace server
