/*
 * Sits between the game and its network and spoils API requests the way a bad line would. Strike
 * starts a spell of trouble, FailureFor picks what befalls each request, and Send carries that
 * out: through Deliver, through FinishLate, or with a made-up answer while the request goes
 * nowhere. Work that was put off runs from Pump, which therefore has to be called again and again.
 * Along the way payments is told what was sent, done and heard.
 */
#include "restless/BadLine.h"

#include <QUrl>
#include <cmath>

using engine::HttpAnswer;

namespace {

/// A transaction that nobody has signed yet has changed nothing.
bool HasDone(const QString& deed, const HttpAnswer& answer) {
    // An answer such as "nonce": "a1" is an offer still to be signed. An empty nonce doesn't match
    // and so doesn't count as one.
    static const QRegularExpression offer("\"nonce\": *\"[^\"]");
    return PaymentWatch::Changes(deed) && answer.status == 200 &&
           !QString::fromUtf8(answer.body).contains(offer);
}

HttpAnswer GatewaysAnswer(int status) {
    // Status 0 stands for no answer at all. A 200 is the odd case: a success with an HTML page
    // where the caller expects the server's data.
    if (status == 0) return {};
    const QByteArray page =
        status == 200 ? "<html>Sign in to Free WiFi</html>" : "<html>Try again later</html>";
    return {status == 200 ? HttpAnswer::Success : HttpAnswer::ProtocolError, status, page, {}, {}};
}

}  // namespace

void BadLine::Strike() {
    // Each entry pairs what becomes of the request with the status that the caller hears. Own and
    // OwnButLate stand for the server's real answer. Each entry is equally likely, so repeated
    // ones weigh more: 5 of the 20 let the server finish after the caller has been told of a
    // failure.
    static constexpr Failure failures[] = {{Failure::Never, 0},
                                           {Failure::AtOnce, 0},
                                           {Failure::AtOnce, 0},
                                           {Failure::AtOnce, OwnButLate},
                                           {Failure::Late, Own},
                                           {Failure::Never, 502},
                                           {Failure::AtOnce, 502},
                                           {Failure::AtOnce, 504},
                                           {Failure::Never, 504},
                                           {Failure::AtOnce, 500},
                                           {Failure::Never, 500},
                                           {Failure::Never, 429},
                                           {Failure::Never, 200},
                                           {Failure::AtOnce, 200},
                                           {Failure::InTheDevice, 0},
                                           {Failure::AfterTheFailure, 0},
                                           {Failure::AfterTheFailure, 0},
                                           {Failure::AfterTheFailure, 500},
                                           {Failure::AfterTheFailure, 502},
                                           {Failure::AfterTheFailure, 504}};
    // An empty pattern matches every request, which makes 3 of the 7 spells general. The others
    // are matched against the method and path, as in "GET /user/user-".
    static const QStringList scopes{"", "", "", "^(?!GET)", "^GET", "/user/user-", "^GET(?!.*/user/user-)"};
    static constexpr int lengths[] = {2, 5, 12, 20, 20, 40, 60};  // seconds
    m_until = m_now() + lengths[m_chance.bounded(int(std::size(lengths)))];
    m_scope.setPattern(scopes[m_chance.bounded(int(scopes.size()))]);
    for (Failure& failure : m_failures) failure = failures[m_chance.bounded(int(std::size(failures)))];
    // Each request that is hit draws one of the first two failures. In half of the spells they are
    // made equal, so that everything hit fails the same way.
    if (m_chance.bounded(2)) m_failures[1] = m_failures[0];
    note(QString("-- the line is bad for %1 s, on '%2'").arg(m_until - m_now()).arg(m_scope.pattern()));
}

void BadLine::Pump() {
    // The list is emptied before the loop, so whatever a callback puts off goes into a new list
    // and can't disturb this one. Entries that aren't due yet are put back.
    for (auto& [at, run] : std::exchange(m_due, {}))
        m_now() >= at ? run() : void(m_due.emplace_back(at, run));
}

BadLine::Failure BadLine::FailureFor(const QString& deed) {
    const bool isPayment = PaymentWatch::Changes(deed);
    // While armed and on a good line, a payment has a 60 % chance of starting a spell itself. It
    // is then hit for certain, and the arming is used up.
    if (isPayment && isArmed && !IsBad() && m_chance.bounded(100) < 60) {
        Strike();
        isArmed = false;
    }
    // The scope limits only the other requests: a payment is hit in any spell.
    const bool isHit = IsBad() && (isPayment || deed.contains(m_scope));
    return isHit ? m_failures[m_chance.bounded(2)] : Failure{Failure::AtOnce, Own};
}

std::shared_ptr<engine::HttpCall> BadLine::Send(const engine::HttpRequest& request, Callback callback) {
    if (!request.address.contains("/api/v1")) return m_network->Send(request, std::move(callback));
    // Leaves what follows the prefix, without the query: ".../api/v1/user/x?y=1" becomes
    // "/user/x".
    const QString path = QUrl(request.address).path().section("/api/v1", 1);
    const QString deed = QString::fromLatin1(request.method) + ' ' + path;
    const Failure failure = FailureFor(deed);
    const double sent = m_now();
    if (PaymentWatch::Changes(deed)) payments.OnSent(deed, sent);
    if (PaymentWatch::Changes(deed) || failure.status != Own)
        note(QString("   %1 %2: %3 %4")
                 .arg(deed, request.body.left(60))
                 .arg(failure.arrival)
                 .arg(failure.status));
    // Everything is captured by value, because this may run long after Send has returned.
    const auto deliver = [=, this] { Deliver(request, deed, failure, sent, callback); };
    // Only a payment is finished behind the caller's back. Any other request with this failure
    // takes the next branch and never reaches the network.
    if (failure.arrival == Failure::AfterTheFailure && PaymentWatch::Changes(deed))
        FinishLate(request, deed, failure.status, callback);
    else if (failure.arrival != Failure::AtOnce && failure.arrival != Failure::Late)
        Later(m_chance.bounded(3.), [=, this] {
            payments.OnEnded(deed);
            HttpAnswer answer = GatewaysAnswer(failure.status);
            // hasLeft is false only for a request with a body that failed in the device. Without a
            // body it counts as sent even then.
            answer.hasLeft = failure.arrival != Failure::InTheDevice || request.body.isEmpty();
            callback(answer);
        });
    else if (failure.arrival == Failure::Late)
        Later(1 + m_chance.bounded(39.), deliver);
    else
        deliver();
    return {};
}

void BadLine::FinishLate(const engine::HttpRequest& request, const QString& deed, int status,
                         const Callback& callback) {
    const double heard = status == 504 ? 30 : m_chance.bounded(3.);  // that gateway is a patient one
    Later(heard, [=, this] {
        payments.OnGivenUp(deed);
        callback(GatewaysAnswer(status));
    });
    // The delay counts from the moment the caller hears of the failure, so the server always acts
    // after that. A draw of 0 gives 0.2 s, 0.5 gives about 2.4 s, and values near 1 give almost 28
    // s.
    Later(heard + 0.2 * std::pow(140, m_chance.bounded(1.)), [=, this] {  // mostly soon, up to 28 s
        m_network->Send(request, [=, this](const HttpAnswer& real) {
            note("   the server finishes " + deed);
            payments.OnFinished(deed, HasDone(deed, real), m_now());
        });
    });
}

// Called only for real answers with status 200. A check-nonce that is still undecided counts as an
// ordinary read.
void BadLine::Hear(const QString& deed, const HttpAnswer& answer, double sent) {
    static const QRegularExpression decided("SUCCESS|EXPIRED");
    if (PaymentWatch::Changes(deed))
        payments.OnHeard(deed);
    else if (deed.endsWith("check-nonce") && QString::fromUtf8(answer.body).contains(decided))
        payments.OnTransactionDecided();
    else
        payments.OnRead(deed, sent);
}

void BadLine::Deliver(const engine::HttpRequest& request, const QString& deed, Failure failure, double sent,
                      const Callback& callback) {
    // For OwnButLate the server acts at once and just the answer is held back, for 1 to 40 s. With
    // Late it is the request itself that waits.
    const double wait = failure.status == OwnButLate ? 1 + m_chance.bounded(39.) : 0;
    m_network->Send(request, [=, this](const HttpAnswer& real) {
        // Noted as soon as the server has answered, even if the caller is about to get a gateway's
        // page instead.
        if (HasDone(deed, real)) payments.OnDone(deed, m_now());
        const auto hand = [=, this] {
            payments.OnEnded(deed);
            // Made-up statuses start at 0, while Own and OwnButLate lie below it and let the real
            // answer through.
            if (failure.status >= 0) return callback(GatewaysAnswer(failure.status));
            // The watch is told before the callback runs, since the callback may send the next
            // request straight away.
            if (real.status == 200) Hear(deed, real, sent);
            callback(real);
        };
        wait > 0 ? Later(wait, hand) : hand();
    });
}
