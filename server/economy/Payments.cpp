#include "server/economy/Payments.h"

#include "engine/data/Decimal.h"
#include "server/http/Answer.h"

namespace server {

void RequireBalance(Accounts& accounts, int accountId, const QString& currency, double price) {
    using engine::Decimal;
    if (Decimal::FromDouble(accounts.Balance(accountId, PurseOf(currency), currency)) <
        Decimal::FromDouble(price))
        throw Refusal{400, "Your balance is too low."};
}

void Charge(Accounts& accounts, int accountId, const QString& currency, double price) {
    RequireBalance(accounts, accountId, currency, price);
    accounts.Pay(accountId, PurseOf(currency), currency, -price);
}

}  // namespace server
