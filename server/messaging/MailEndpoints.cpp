/*
 * Serves the mailbox: listing, counting, reading, deleting and claiming the rewards in a mail.
 * Handlers for a single mail look it up under the asking account first and refuse the request if
 * it isn't there. Registering the endpoints also hooks into the calendar, so that each settled
 * race sends its result to the owners of the horses in it.
 */
#include "server/messaging/MailEndpoints.h"

#include "api/records/CommonRecords.h"
#include "server/http/Fields.h"
#include "server/http/Paging.h"

namespace server {

using namespace Trovenna;

namespace {

Answer ListMails(Mails& mails, const Request& request) {
    Mails::Filter filter{request.account.id, request.Query("type")};
    // Without "seen" the filter stays unset and lets both through. With it, "true" lists the read
    // mails and any other value the unread ones.
    if (request.query.hasQueryItem("seen")) filter.seen = request.Query("seen") == "true";
    const Paging paging(request);
    // Page 3 with a limit of 20 skips 20 * 2 = 40 mails. The cast comes before the multiplication
    // so that a high page number can't overflow an int.
    MailBoxData page{mails.List(filter, paging.limit, qint64(paging.limit) * (paging.page - 1))};
    paging.Number(page, mails.Count(filter));
    return Accept(MailBoxResponse{200, page});
}

// Somebody else's mail and one that doesn't exist get the same refusal, so the answer doesn't tell
// them apart.
EmailRecord FindMail(Mails& mails, const Request& request) {
    if (const auto mail = mails.Find(request.account.id, request.Id(0))) return *mail;
    throw Refusal{400, "There is no such mail."};
}

Answer Claim(State& state, const Request& request) {
    const EmailRecord mail = FindMail(state.mails, request);
    // The claimed flag set at the end is what stops a second claim from paying again.
    if (mail.claimed || mail.items.isEmpty()) throw Refusal{400, "There is nothing to claim."};
    for (const Reward& reward : mail.items) {
        // The purse is paid in the "_NEW" currencies: "COIN" becomes "COIN_NEW", while "COIN_NEW"
        // stays as it is.
        const QString currency =
            reward.item_type.endsWith("_NEW") ? reward.item_type : reward.item_type + "_NEW";
        state.accounts.Pay(request.account.id, Accounts::Purse::InGame, currency, reward.amount);
    }
    state.mails.MarkClaimed(request.account.id, mail.id);
    return Done();
}

Answer Delete(Mails& mails, const Request& request) {
    const EmailRecord mail = FindMail(mails, request);
    // Rewards would be lost with the mail, so they must be claimed first. A mail without any can
    // go at once.
    if (!mail.claimed && !mail.items.isEmpty()) throw Refusal{400, "Please claim reward before delete"};
    mails.Delete(request.account.id, mail.id);
    return Done();
}

/// Players name races and horses, and a mail must not carry their markup or their links.
QString Plain(QString name) {
    // "://" is replaced last, because taking out a "<" or a backslash can first bring its parts
    // together: ":<//" turns into "://" and then into a blank.
    return name.remove(u'<').remove(u'\\').replace("://", " ");
}

}  // namespace

void MailEntrants(Game& game, const Race& race, qint64 now) {
    const QList<Entry> entries = game.state.races.Entries(race.id);
    for (const Entry& entry : entries) {
        // Bots get no mail but still count in the "of %3" below, which is the whole field.
        if (game.state.accounts.Find(entry.ownerId)->isBot) continue;
        // The four texts go into one arg call, which fills all places in a single pass. With
        // chained calls a horse named "%2" would have its name replaced by the place.
        const QString content =
            QString("%1 came in at place %2 of %3 in the race of [[%4]].")
                .arg(Plain(game.state.horses.Find(entry.horseId)->name), QString::number(entry.place),
                     QString::number(entries.size()), QString::number(race.GatesOpenAt() / 1000));
        game.state.mails.Send(entry.ownerId, {EmailType::RACE, "Result: " + Plain(race.name), content, now});
    }
}

void AddMailEndpoints(Router& router, Game& game) {
    // Call this once per game: every further call adds another listener, and players would get
    // each result once more.
    game.calendar.onSettled.push_back(
        [&game](const Race& race) { MailEntrants(game, race, game.clock.Now()); });

    // The handlers hold references to the game and its mails, so the game must outlive the router.
    Mails& mails = game.state.mails;
    router.Add({
        {"GET", "/user/notifications", [&](const Request& request) { return ListMails(mails, request); }},
        {"GET", "/user/notifications/unread",
         [&](const Request& request) {
             return Accept(MailBoxUnread{200, mails.UnreadOf(request.account.id)});
         }},
        {"POST", "/user/notifications/{0}/read",
         [&](const Request& request) {
             mails.MarkRead(request.account.id, FindMail(mails, request).id);
             return Done();
         }},
        {"POST", "/user/notifications/read-all",
         [&](const Request& request) {
             mails.MarkAllRead(request.account.id, ReadFields(request.body)["type"]);
             return Done();
         }},
        {"POST", "/user/notifications/{0}/delete",
         [&](const Request& request) { return Delete(mails, request); }},
        {"POST", "/user/notifications/{0}/claim",
         [&](const Request& request) { return Claim(game.state, request); }},
    });
}

}  // namespace server
