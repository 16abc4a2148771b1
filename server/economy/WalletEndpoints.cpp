/*
 * Serves a wallet page on which a player approves or refuses an order: a text to sign, or a
 * transaction that the server has prepared. ShowOrder reads the order from the query, finds the
 * payer through the transaction's nonce, and shows the accounts and the price, as a page or as
 * JSON. The form posts the order back to the free function Decide, which hands it to
 * Wallet::Decide and returns the resulting text for the player to carry into the game. No order is
 * stored between the two requests here; it travels in hidden form fields.
 */
#include "server/economy/WalletEndpoints.h"

#include <QCryptographicHash>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "engine/data/Decimal.h"
#include "server/http/Fields.h"
#include "server/http/FormData.h"

namespace server {

namespace {

// Html puts the body in at %1. No other percent sign in this text may be followed by a digit,
// since QString::arg would take the two for a marker.
constexpr auto Page = R"(<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Wallet</title>
<style>
body { font: 18px/1.5 sans-serif; max-width: 30em; margin: 3em auto; padding: 0 1em; color: #20303c }
pre, textarea { background: #eef3f6; border: 0; border-radius: 8px; padding: 1em; width: 100%; box-sizing: border-box;
                white-space: pre-wrap; overflow-wrap: anywhere; font: 14px monospace }
select, button { font: inherit; padding: .6em 1em; border-radius: 8px; border: 1px solid #9ab; background: #fff }
button[value=approve] { background: #1d7a54; border-color: #1d7a54; color: #fff }
</style>
%1
</html>)";

/// What the game asks the wallet for.
struct WalletOrder {
    QString action;
    QString data;  // of "sign": the text to sign; of all others: the transaction as JSON

    bool IsSignature() const { return action == "sign"; }
    // The lookup of the owner, the trial for the price and the decision all start from this nonce.
    QString Nonce() const { return ReadFields(data.toUtf8())["nonce"]; }
};

class Wallet {
public:
    explicit Wallet(Game& game) : m_game(game) {}

    /// The accounts to choose from; the first is the one that the order is meant for.
    QStringList Accounts(const WalletOrder& order) const {
        QStringList addresses = m_game.state.wallets.Addresses();
        const auto owner = m_game.state.accounts.Find(m_game.state.transactions.OwnerOf(order.Nonce()));
        // The owner's address moves to the front only if this wallet holds it; otherwise the list
        // keeps its order. The page shows the first option as the chosen one.
        if (owner && addresses.removeOne(owner->address)) addresses.prepend(owner->address);
        return addresses;
    }

    /// What the owner would pay, such as "2.5 SEKO"; nothing where only things change hands. To find out, the
    /// transaction is tried and dropped.
    QString PriceOf(const WalletOrder& order) const {
        using engine::Decimal;
        using Purse = server::Accounts::Purse;
        auto& accounts = m_game.state.accounts;
        auto& transactions = m_game.state.transactions;
        const int payer = transactions.OwnerOf(order.Nonce());
        // Both purses must be read before the trial starts, because these are the balances that
        // the later ones are compared with.
        const QList purses{std::pair(Purse::InGame, accounts.Balances(payer, Purse::InGame)),
                           std::pair(Purse::Wallet, accounts.Balances(payer, Purse::Wallet))};

        // The trial has to be open before Decide runs and stay open while the balances are read
        // again. It ends with the method, on each way out.
        const Database::Transaction trial(m_game.state.database);
        transactions.Decide(order.Nonce(), true);
        QStringList prices;
        for (const auto& [purse, balances] : purses) {
            for (const auto& [currency, before] : balances) {
                const Decimal after = Decimal::FromDouble(accounts.Balance(payer, purse, currency));
                // With 10 before and 7.5 after, 2.5 is paid and shown as "2.5 SEKO". A balance
                // that stays or grows gives no positive difference and is left out. Of a
                // currency's name, only the part before the first underscore is shown.
                const Decimal paid = Decimal::FromDouble(before) - after;
                if (paid > Decimal(0)) prices << paid.Trimmed().ToText() + ' ' + currency.section('_', 0, 0);
            }
        }
        return prices.join(" and ");
    }

    /// The text that the wallet puts on the clipboard.
    QString Decide(const WalletOrder& order, const QString& address, bool approved) const {
        // This check comes first, so that each answer below carries an address from the wallet's
        // own list.
        if (!m_game.state.wallets.Addresses().contains(address))
            throw Refusal{400, "This wallet has no such account."};
        // An approved signature gives the address, the text and the signature, parted by bars. A
        // refusal gives 400 and the address, in the same form as for a transaction.
        if (order.IsSignature())
            return approved ? QStringList{address, order.data, m_game.state.wallets.Sign(address, order.data)}
                                  .join('|')
                            : "400|" + address;

        const QString nonce = order.Nonce();
        const auto owner = m_game.state.accounts.Find(m_game.state.transactions.OwnerOf(nonce));
        // Nobody else can spend what the transaction moves; it stays open for its owner.
        if (!owner || owner->address != address) return "400|" + address;
        m_game.state.transactions.Decide(nonce, approved);
        if (!approved) return "400|" + address;
        // The hash comes from the nonce alone, so one transaction always gives the same 64 hex
        // digits.
        const QByteArray hash = QCryptographicHash::hash(nonce.toUtf8(), QCryptographicHash::Sha256).toHex();
        return "200|" + address + "|0x" + QString::fromLatin1(hash);
    }

private:
    Game& m_game;
};

// The wallet can hold an address that no account has yet.
QString Name(Game& game, const QString& address) {
    const auto account = game.state.accounts.FindByAddress(address);
    return account ? account->name : QString("Somebody new");
}

Answer Html(const QString& content) {
    return {200, QString(Page).arg(content).toUtf8(), "text/html; charset=utf-8"};
}

// The price is worked out before the form of the reply is chosen, so a request for JSON runs the
// trial as well.
Answer ShowOrder(Game& game, const Request& request) {
    const WalletOrder order{request.Query("action"), request.Query("data")};
    const QStringList accounts = Wallet(game).Accounts(order);
    const QString price = Wallet(game).PriceOf(order);
    if (request.headers.value("accept").contains("application/json")) {
        QJsonArray list;
        for (const QString& address : accounts)
            list.append(QJsonObject{{"address", address}, {"name", Name(game, address)}});
        const QJsonObject reply{
            {"action", order.action}, {"data", order.data}, {"price", price}, {"accounts", list}};
        return {200, QJsonDocument(reply).toJson(QJsonDocument::Compact)};
    }

    QString choices;
    for (const QString& address : accounts)
        choices +=
            QString("<option value=\"%1\">%2, %1</option>").arg(address, Name(game, address).toHtmlEscaped());
    // All five values go in through one arg call, which fills the markers in a single pass: a "%1"
    // inside the order's text stays as it is. Escaping keeps quotes and angle brackets in that
    // text from ending the hidden field early.
    return Html(QString("<h1>%1</h1>%5<pre>%2</pre><form method=\"post\" action=\"/wallet/decide\">"
                        "<input type=\"hidden\" name=\"action\" value=\"%3\">"
                        "<input type=\"hidden\" name=\"data\" value=\"%2\">"
                        "<p><label>Account<br><select name=\"address\">%4</select></label></p>"
                        "<button name=\"decision\" value=\"approve\">Approve</button> "
                        "<button name=\"decision\" value=\"refuse\">Refuse</button></form>")
                    .arg(order.IsSignature() ? "Sign this message?" : "Confirm this transaction?",
                         order.data.toHtmlEscaped(), order.action.toHtmlEscaped(), choices,
                         price.isEmpty() ? QString() : "<p>You pay " + price + ".</p>"));
}

// A JSON body is answered with JSON, a form with a page to copy from. Any decision other than
// "approve" counts as a refusal.
Answer Decide(Game& game, const Request& request) {
    const bool isJson = request.headers.value("content-type").contains("json");
    const auto fields = isJson ? ReadFields(request.body)
                               : FormData::Read(request.headers.value("content-type"), request.body).fields;
    const QString text = Wallet(game).Decide({fields["action"], fields["data"]}, fields["address"],
                                             fields["decision"] == "approve");
    if (isJson) return {200, QJsonDocument(QJsonObject{{"answer", text}}).toJson(QJsonDocument::Compact)};
    return Html(
        QString("<h1>Back to the game</h1><p>Copy this answer and return to the game.</p>"
                "<textarea id=\"answer\" rows=\"6\" readonly>%1</textarea>"
                "<p><button onclick=\"navigator.clipboard.writeText(answer.value)\">Copy</button></p>")
            .arg(text.toHtmlEscaped()));
}

}  // namespace

void AddWalletEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/wallet", With(game, ShowOrder), Access::Anyone},
        {"POST", "/wallet/decide", With(game, Decide), Access::Anyone},
    });
}

}  // namespace server
