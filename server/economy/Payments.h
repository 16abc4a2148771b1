#pragma once

#include "server/account/Accounts.h"

namespace server {

/// Prices in SEKO are paid out of the wallet, all others in the game.
inline Accounts::Purse PurseOf(const QString& currency) {
    return currency == "SEKO" ? Accounts::Purse::Wallet : Accounts::Purse::InGame;
}

/// The amount that a player has typed; refuses one that moves nothing.
double ReadAmount(const QString& text);

bool CanPay(Accounts& accounts, int accountId, const QString& currency, double price);
/// Refuses when the player has less than the price.
void RequireBalance(Accounts& accounts, int accountId, const QString& currency, double price);
/// Takes the price away, or refuses.
void Charge(Accounts& accounts, int accountId, const QString& currency, double price);

}  // namespace server
