/*
 * Reads typed amounts and takes prices from accounts. The currency picks the purse through
 * PurseOf, and Charge checks the balance before it pays, so a refusal moves nothing.
 */
#include "server/economy/Payments.h"

#include "engine/data/Decimal.h"
#include "server/http/Answer.h"

namespace server {

double ReadAmount(const QString& text) {
    // Text that is no number reads as 0.
    const double amount = CoinsOf(text.toDouble());  // what isn't finite gives 0
    if (amount <= 0) throw Refusal{400, "The amount must be above 0."};
    return amount;
}

bool CanPay(Accounts& accounts, int accountId, const QString& currency, double price) {
    using engine::Decimal;
    // Compared as decimals; a balance that equals the price is enough.
    return Decimal::FromDouble(accounts.Balance(accountId, PurseOf(currency), currency)) >=
           Decimal::FromDouble(price);
}

void RequireBalance(Accounts& accounts, int accountId, const QString& currency, double price) {
    if (!CanPay(accounts, accountId, currency, price)) throw Refusal{400, "Your balance is too low."};
}

void Charge(Accounts& accounts, int accountId, const QString& currency, double price) {
    RequireBalance(accounts, accountId, currency, price);
    accounts.Pay(accountId, PurseOf(currency), currency, -price);
}

}  // namespace server
